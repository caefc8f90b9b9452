/*
 * Fills the summary shown when a run of several fights completes or stops early.
 * ShowCompleteInformation is the only way in: it activates the object, switches battery saving
 * off, writes the counts and times from the run's settings, then makes the reward cards and sends
 * the analytics event. The figures come from the run that is passed in, but the report also reads
 * the player's current fight, which must therefore still be the last one of that run.
 */
using System.Globalization;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Sums up a run of fights: how many, how long, and all that was won.</summary>
public sealed class CMultiBattleCompleteSubMenu : Component
{
    private CPlayer player = null!;
    private CQrTranslation translation = null!;
    private CSettings settings = null!;
    private CAnalytics analytics = null!;
    private IReward.Factory rewardFactory = null!;
    private CRewardView.Factory rewardViewFactory = null!;

    [Authored] private Transform rewardsRoot = null!;
    [Authored] private Label wonText = null!;
    [Authored] private Label headerMultiBattleText = null!;
    [Authored] private Label multiBattleStoppedText = null!;
    [Authored] private Label countBattlesCompleteText = null!;
    [Authored] private Label countUsedEnergyText = null!;
    [Authored] private Label totalTimeText = null!;
    [Authored] private Label averageTimeText = null!;
    [Authored] private Label countWinBattlesText = null!;
    [Authored] private Button exitToMenuButton = null!;
    [Authored] private Color stoppedColorText;
    [Authored] private Color completeColorText;

    /// <summary>The player has seen enough.</summary>
    public Signal Closed => exitToMenuButton.Click;

    public void ShowCompleteInformation(CMultiBattleSettings run, EMultiBattleStoppedId stoppedId, EFightFinishType lastResult)
    {
        Object.SetActive(true);
        settings.BatterySavingModeEnabled.Value = false;
        Device.Vibrate();
        var isComplete = stoppedId == EMultiBattleStoppedId.SuccessComplete;
        headerMultiBattleText.Text = translation.GetText(isComplete ? "MultiBattle.Completed" : "MultiBattle.Stopped");
        // The name of the id is part of the key: SuccessComplete looks up
        // "MultiBattle.SuccessComplete". A new value of the enum needs a text of its own, and it
        // counts as stopped, in title and colour, unless isComplete is widened.
        multiBattleStoppedText.Text = translation.GetText($"MultiBattle.{stoppedId}");
        multiBattleStoppedText.Color = isComplete ? completeColorText : stoppedColorText;

        countBattlesCompleteText.Text = $"{CNumbers.Get(run.CurrentCountFights)}/{CNumbers.Get(run.MaxCountFights)}";
        // Wins are measured against the fights fought, not those planned. With 10 planned, 6
        // fought and 4 won, the line above shows 6 of 10 and this one 4 of 6.
        countWinBattlesText.Text = $"{CNumbers.Get(run.CountWinBattles)}/{CNumbers.Get(run.CurrentCountFights)}";
        countUsedEnergyText.Text = $"{CTextIcons.Tag("EnergyIcon")} {CNumbers.Get(run.CountEnergyUsed)}";
        totalTimeText.Text = Write(run.TotalPlayTimeSeconds);
        averageTimeText.Text = Write(run.GetAverageTimeSeconds());
        ShowRewards(run);
        Report(run, lastResult);
    }

    /// <summary>
    /// The "g" format leaves out days when there are none and does not pad the hours: 3725 seconds
    /// become 1:02:05.
    /// </summary>
    private static string Write(long seconds) => TimeSpan.FromSeconds(seconds).ToString("g", CultureInfo.InvariantCulture);

    private void ShowRewards(CMultiBattleSettings run)
    {
        var rewards = run.GetTotalRewards().ToList();
        // The run counts the heroes' experience apart, so it is wrapped as a currency to get a
        // card like the rest. This comes before the heading is chosen, so that a run which earned
        // only experience still counts as won.
        if (run.CountEarnedHeroXp > 0)
            rewards.Add(rewardFactory.Create(new ServerData.CCurrencyReward(new SCurrency(ECurrencyId.HeroXp, run.CountEarnedHeroXp))));
        wonText.Text = translation.GetText(rewards.Count > 0 ? "MultiBattle.Won" : "MultiBattle.WonNothing");
        foreach (var reward in rewards)
            rewardViewFactory.Create(reward, rewardsRoot, CRewardView.ELocation.Quests);
    }

    private void Report(CMultiBattleSettings run, EFightFinishType lastResult)
    {
        var fight = player.CurrentFightInfo;
        // A fight without a difficulty is reported with the default id.
        analytics.MultiBattleEnd(
            fight.PlayerGameMode, fight.GetDifficulty()?.Id ?? default, fight.GetDungeon()!, fight.StageIndex, run.CurrentCountFights, run.UseCrystalsToAutoRefillEnergy,
            run.StopMultiBattleWhenYouLoseFight, run.StopMultiBattleWhenAllHeroesReachMaxLevel, run.CountQueuePlayedHeroes, lastResult, run.PercentDeathEnemiesOfLastFight);
    }

    private void Ctor(
        CPlayer player, CQrTranslation translation, CSettings settings, CAnalytics analytics, IReward.Factory rewardFactory, CRewardView.Factory rewardViewFactory)
    {
        this.player = player;
        this.translation = translation;
        this.settings = settings;
        this.analytics = analytics;
        this.rewardFactory = rewardFactory;
        this.rewardViewFactory = rewardViewFactory;
    }
}
