using System.Numerics;
using Engine;
using ServerData;

namespace Client;

// The lesson about ranks shows whom to give away.
public sealed partial class CHeroesCollection
{
    /// <summary>
    /// The place for the beginners' arrow: the first thing or hero in view that can be given, or else what can be bought, or else
    /// the whole grid.
    /// </summary>
    public RectTransform GetTutorialArrowTarget()
    {
        var window = GetCurrentVisibleContentItemsWindow();
        for (var index = window.MinIndex; index <= window.MaxIndex; index++)
            if (GetPoolableItemByActualIndex(index)?.GetFood() is { } food && scrollRectTransform.WorldArea.Contains(food.WorldArea.Center))
                return food;
        return GetPoolableItemByActualIndex(0)?.GetBuyCard() ?? (RectTransform)Transform;
    }

    private void TryShowTutorial()
    {
        if (!showHeroUpgradeCurrencies)
            return;

        var tutorial = player.Tutorial;
        if (tutorial.IsActive && tutorial.ActiveSequenceId == ETutorialSequenceId.RankUp && rankToSort != -1)
        {
            ScrollToTutorialHero();
            var sacrifice = PoolableItemsPool.Where(row => !row.IsPooled).OrderBy(row => row.ActualIndex)
                .SelectMany(row => row.HeroCards).FirstOrDefault(card => card.Object.ActiveSelf && card.Hero is { } hero && IsForTutorial(hero))?.Button;
            tutorial.SetDynamicTargetButton(ETutorialTaskId.RankUpSacrificeHero1, sacrifice);
            tutorial.SetDynamicTargetButton(ETutorialTaskId.RankUpSacrificeHero2, sacrifice);
        }
        tutorial.TryActivateTutorial(ETutorialSequenceId.RankUp, ETutorialTaskId.RankUpSacrificeHero2);
    }

    /// <summary>A yeti who has not learned anything in its rank and does not defend the player.</summary>
    private bool IsForTutorial(CHero hero) =>
        hero.Id == EHeroId.Yeti && hero.Level == CGameValuesConfig.Heroes.GetStartLevelByRank(hero.Rank) && !player.GameModes.Arena.Defense.IsExistsHeroInDefence(hero);

    /// <summary>The view never goes beyond the last row.</summary>
    private void ScrollToTutorialHero()
    {
        var row = ContentItems.FindIndex(row => Array.Exists(row.Heroes, IsForTutorial));
        var hidden = MathF.Max(0, ScrollRectContent.Rect.Height - scrollRectTransform.Rect.Height);
        ScrollRectContent.AnchoredPosition = new Vector2(0, Math.Clamp(row * PoolableItemSizeWithSpacing, 0, hidden));
        ForceRefresh();
    }
}
