/*
 * Finds the party remembered for the current mode and puts it back into the cells. Init stores the
 * mode and ids before GetLastPlayedHeroes reads them; TryToShowLastHeroes also takes the arena's
 * defenders.
 */
using ServerData;

namespace Client;

// The party that fought here last.
public sealed partial class CHeroesCollection
{
    /// <returns>Nobody for modes that remember no party.</returns>
    public CDungeonHero[] GetLastPlayedHeroes(bool isMultiBattle)
    {
        // The arena keeps one attack party, so isMultiBattle plays no part.
        if (playerGameMode == EGameMode.Arena)
            return player.GameModes.Arena.AttackHeroes;

        CDungeon? dungeon = playerGameMode switch
        {
            EGameMode.ItemDungeons => player.GameModes.ItemDungeons.Dungeons.Get(itemDungeonId),
            EGameMode.Campaign => player.GameModes.Campaign.GetDifficulty(difficultyId)?.Chapters.Get(chapterId),
            _ => null,
        };
        return (isMultiBattle ? dungeon?.MultiBattleHeroes : dungeon?.Heroes) ?? [];
    }

    /// <summary>Heroes that the player no longer owns leave their cell empty.</summary>
    public void TryToShowLastHeroes(CDungeonHero[] lastPlayedHeroes)
    {
        // TakePlace adds each hero's power to this, so it has to start from zero.
        heroesPower = 0;
        foreach (var cell in HeroCells)
        {
            // Queue cells are left empty; only places in the party are restored.
            var slot = cell.CellType == ECellType.None ? null : Array.Find(lastPlayedHeroes, slot => slot.Cell == cell.CellType);
            if (slot == null || player.Heroes.HeroesList.Find(hero => hero.Uid == slot.HeroUid) is not { } hero)
                continue;

            // Noted before ShowHeroes below, which leaves selected heroes out of the grid.
            selectedCards.Add(hero);
            cell.ShowHero(hero);
            TakePlace(hero, cell.CellType);
        }
        showHeroUpgradeCurrencies = false;
        ShowHeroes(sortMode, scrollToBegin: true);
        ShowHeroesPower(translation);
    }
}
