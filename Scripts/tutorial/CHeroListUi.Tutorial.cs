/*
 * Helps lessons that need a certain hero in the list, by scrolling near that hero and by
 * registering hero cards as targets of tutorial steps.
 */
using ServerData;

namespace Client;

public sealed partial class CHeroListUi
{
    /// <summary>Brings the neighbour of a hero into the middle.</summary>
    public void ScrollBesideHero(int uid)
    {
        var index = ContentItems.FindLastIndex(hero => hero.Uid == uid);
        // Index 5 scrolls to 4. The first hero has nobody before it, so 0 gives 1, and so does -1
        // for a uid not found.
        ScrollToIndex(index <= 0 ? 1 : index - 1);
    }

    /// <summary>Some lessons ask for a certain hero.</summary>
    private void AddToTutorial(CHeroCardButton card)
    {
        // Cards are registered only while a lesson runs; a card passed in earlier is not
        // remembered.
        if (!player.Tutorial.IsActive)
            return;

        if (card.Hero.Id == EHeroId.WarHound)
        {
            player.Tutorial.AddHeroCard(ETutorialTaskId.SecondHeroLevelUpSelectNewHero, card);
        }
        else if (card.Hero.Id == EHeroId.Witch)
        {
            // One card serves steps of two different lessons, so it is registered under both.
            player.Tutorial.AddHeroCard(ETutorialTaskId.SecondHeroLevelUpSelectNewHero2, card);
            player.Tutorial.AddHeroCard(ETutorialTaskId.RankUpSelectHero, card);
        }
    }
}
