using System.Numerics;
using Engine;
using ServerData;

namespace Client;

// The lesson about ranks shows whom to give away.
public sealed partial class CHeroesCollection
{
    private static readonly ETutorialTaskId[] sacrificeTasks = [ETutorialTaskId.RankUpSacrificeHero1, ETutorialTaskId.RankUpSacrificeHero2];

    private Button? sacrificeButton;

    private void TryShowTutorial()
    {
        if (!showHeroUpgradeCurrencies)
            return;

        if (tutorial.IsActive && tutorial.ActiveSequenceId == ETutorialSequenceId.RankUp && rankToSort != -1)
        {
            ScrollToTutorialHero();
            SetSacrificeButton(PoolableItemsPool.Where(row => !row.IsPooled).OrderBy(row => row.ActualIndex)
                .SelectMany(row => row.HeroCards).FirstOrDefault(card => card.Object.ActiveSelf && card.Hero is { } hero && IsForTutorial(hero))?.Button);
        }
        tutorial.TryActivateTutorial(ETutorialSequenceId.RankUp, ETutorialTaskId.RankUpSacrificeHero2);
        tutorial.TryActivateTutorial(ETutorialSequenceId.RankUp, ETutorialTaskId.RankUpUseXpNectar);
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

    private void SetSacrificeButton(Button? button)
    {
        foreach (var task in sacrificeTasks)
        {
            if (sacrificeButton != null)
                tutorial.RemoveDynamicTargetButton(task, sacrificeButton);
            if (button != null)
                tutorial.AddDynamicTargetButton(task, button);
        }
        sacrificeButton = button;
    }
}
