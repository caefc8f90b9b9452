/*
 * Lists the day's quests as pooled cards and counts down to the next ones. The menu calls
 * RefreshQuests, which takes all cards back and deals them out again in the order of PlaceOf. The
 * cards call back: ShowLockInfo raises LockedQuestChosen for the menu, and PulseGotoButtons points
 * to the quests still open.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>The day's quests of the hero pass. Those that wait for the player come first.</summary>
public sealed class CHeroPassQuestsContent : Component
{
    private const float PulseSize = 1.4f;
    private const float PulseSeconds = 0.1f;

    private CPlayer player = null!;
    private CQrTranslation translation = null!;
    private IObjectInstatiator instantiator = null!;
    private CQrSimplePool<CHeroPassQuestCard>? cardsPool;
    private Sequence? gotoSequence;
    private long shownSeconds;

    [Authored] private ScrollView scroll = null!;
    [Authored] private RectTransform questsRoot = null!;

    /// <summary>A template.</summary>
    [Authored] private CHeroPassQuestCard questCard = null!;

    /// <summary>When the next quests come.</summary>
    [Authored] private Label remainingTimeToRefreshQuests = null!;

    /// <summary>The player wants a quest that only owners of the premium pass can do.</summary>
    public Signal LockedQuestChosen { get; } = new();

    /// <param name="heroPassRewardsTabButton">Points for the pass fly there.</param>
    public void RefreshQuests(Transform heroPassRewardsTabButton)
    {
        // Ends a running pulse before the cards go back to the pool, or it would go on scaling
        // buttons that now belong to other quests.
        gotoSequence?.Kill(complete: true);
        // Made at the first refresh, which must come before PulseGotoButtons, as that relies on
        // the pool being there.
        cardsPool ??= new CQrSimplePool<CHeroPassQuestCard>(questCard, 0, instantiator, questsRoot);
        cardsPool.ReturnAllRunningInstances();
        foreach (var quest in player.BattlePass.HeroPassQuests.Quests.OrderBy(PlaceOf))
        {
            var card = cardsPool.Get().item;
            // A pooled card keeps its old place among its siblings. Moving each one to the end in
            // turn gives the sorted order.
            card.Transform.SetLast();
            card.Setup(this, quest, heroPassRewardsTabButton);
        }
        scroll.NormalizedPosition = new(0, 1);
    }

    public void ShowLockInfo() => LockedQuestChosen.Raise();

    /// <summary>Lets the buttons of all open quests pulse, one after the other.</summary>
    public void PulseGotoButtons()
    {
        // Presses during a pulse are ignored, so two sequences never scale the same button.
        if (gotoSequence is { IsActive: true })
            return;

        gotoSequence = Tweens.Sequence();
        // Two yoyo loops take a button to 1.4 and back in 0.2 s. Appended one after another, three
        // open quests take 0.6 s.
        foreach (var card in cardsPool!.usedItems.Where(card => !card.Quest.IsComplete && !player.BattlePass.HeroPassQuests.IsLocked(card.Quest)))
            gotoSequence.Append(Tweens.Scale(card.GoToTransformButton, new(PulseSize), PulseSeconds).Ease(Ease.InOutSine).Loops(2, Loop.Yoyo));
    }

    protected override void OnUpdate()
    {
        var seconds = Math.Max(0, CTime.GetSecondsToMidnight(0) - CTime.UnixTimestamp());
        // OnUpdate runs far more often than the second changes, so the text is only built for a
        // new value.
        if (seconds == shownSeconds)
            return;

        shownSeconds = seconds;
        remainingTimeToRefreshQuests.Text = translation.GetText("DailyQuest.LeaveTime.Description", CFormatter.FormatTime(seconds, alwaysIncludeHours: true));
    }

    /// <summary>
    /// Smaller comes first: finished 0, open 1, locked 2, claimed 3. The order of the tests
    /// matters: a finished quest that is locked gets 2, and a claimed one gets 3 whatever else
    /// holds. OrderBy is stable, so equals keep the order of the player's list.
    /// </summary>
    private int PlaceOf(CBaseHeroPassQuest quest) =>
        quest.Claimed ? 3 : player.BattlePass.HeroPassQuests.IsLocked(quest) ? 2 : quest.IsComplete ? 0 : 1;

    private void Ctor(CPlayer player, CQrTranslation translation, IObjectInstatiator instantiator)
    {
        this.player = player;
        this.translation = translation;
        this.instantiator = instantiator;
    }
}
