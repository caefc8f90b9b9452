/*
 * Shows the track of one pass, chosen by an authored id, and keeps it current by polling. OnUpdate
 * compares a fresh snapshot from Look with the one stored by the last RefreshContent and redraws
 * on any difference, so code that changes the pass need not call in. Open is reached from OnStart,
 * OnEnable and the opening of the menu; it makes the cards if there are none, redraws and scrolls
 * to the active tier. The cards read PassRewards and RespectGoal from here.
 */
using System.Collections;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>The track of a pass: its tiers in a row, the season's end and the way to the premium rewards. It follows the pass by itself.</summary>
public sealed class CPassRewardsContent : Component, IMenuPartOpenStart
{
    private const float PaleWhenOver = 0.4f;
    private const float AttentionSize = 1.15f;
    private const float AttentionSeconds = 0.12f;

    private readonly List<CPassRewardsCard> cards = [];
    private CPlayer player = null!;
    private CQrTranslation translation = null!;
    private CHorizontalLayoutMover horizontalLayoutMover = null!;
    private IObjectInstatiator instantiator = null!;
    /// <summary>
    /// The state at the last redraw. A value that is missing here does not cause a redraw by
    /// changing, so anything new on the track that can change has to be added both here and in
    /// Look.
    /// </summary>
    private (CPassRewards Pass, bool IsRunning, int Tier, int Points, int ToClaim, bool HasDefault, bool HasExtra, bool CanPay) shown;
    private long shownSeconds;
    private Tween? attention;

    [Authored] private EPassRewardId passRewardId;

    /// <summary>Says when the season ends.</summary>
    [Authored] private string seasonText = "";

    /// <summary>Where respect flies to, if not into the currency bar.</summary>
    [Authored] private Transform? respectGoal;

    /// <summary>A template.</summary>
    [Authored] private CPassRewardsCard rewardsCard = null!;

    [Authored] private CInfinityPassRewardCard infinityPassRewardCard = null!;
    [Authored] private RectTransform contentRectTransform = null!;
    [Authored] private RectTransform viewRectTransform = null!;
    [Authored] private CanvasGroup canvasGroup = null!;
    [Authored] private Label remainingTimeText = null!;
    [Authored] private Label pointsText = null!;
    [Authored] private Button activatePremiumButton = null!;
    [Authored] private SceneObject activePremiumContentRoot = null!;

    public CPassRewards PassRewards => passRewardId == EPassRewardId.HeroPass ? player.BattlePass.HeroPassRewards : player.LeaguePassRewards;

    public Transform? RespectGoal => respectGoal;

    public void OnMenuOpenStart()
    {
        // The menu can open while this track is hidden; OnEnable then opens it once it is shown.
        if (Object.ActiveInHierarchy)
            Open();
    }

    /// <summary>Shows everything as it is now.</summary>
    public void RefreshContent()
    {
        var pass = PassRewards;
        // The snapshot is renewed on direct calls too, so OnUpdate does not draw the same change a
        // second time.
        shown = Look();
        foreach (var card in cards)
            card.Refresh(pass);
        infinityPassRewardCard.Refresh(pass);
        activatePremiumButton.Object.SetActive(pass.CanBePurchased && pass.IsRunning);
        activePremiumContentRoot.SetActive(pass.HasAnyPremium);
        canvasGroup.Alpha = pass.IsRunning ? 1 : PaleWhenOver;
        // Adds the slots already filled to the points in the current one. With 100 per slot, index
        // 3 and 20 points give 320. After the last of ten tiers the index stays at 9, so one more
        // slot is added: 1020 instead of 920.
        pointsText.Text = CFormatter.GetNumberShort((pass.CurrentActiveRewardIndex + (pass.IsLastRewardCompleted ? 1 : 0)) * pass.CountPointsPerSlot + pass.CountPoints);
    }

    /// <summary>Points to the way to premium rewards.</summary>
    public void DoublePulseActivePremiumButton()
    {
        // Finishing the running pulse first keeps the new one from starting at a half-grown size.
        // Four yoyo loops make two pulses there and back, about 0.48 seconds, and an even number
        // ends at the normal size.
        attention?.Kill(complete: true);
        attention = Tweens.Scale(activatePremiumButton.Transform, new(AttentionSize), AttentionSeconds).Ease(Ease.InOutSine).Loops(4, Loop.Yoyo);
    }

    protected override void OnStart() => Open();

    protected override void OnEnable()
    {
        // Without cards the track has not been opened yet, and OnStart sees to that.
        if (cards.Count > 0)
            Open();
    }

    protected override void OnUpdate()
    {
        // The time comes first because it can end the league pass; the comparison below then sees
        // the change in the same frame.
        ShowTime();
        if (shown == Look())
            return;

        // RefreshContent overwrites the snapshot, so the old tier is kept for the comparison. The
        // track scrolls only when the tier changes, not whenever points come in.
        var tier = shown.Tier;
        RefreshContent();
        if (tier != shown.Tier)
            Run(MoveToActiveTier());
    }

    private (CPassRewards, bool, int, int, int, bool, bool, bool) Look()
    {
        var pass = PassRewards;
        var price = pass.GetUnlockPrice();
        // Whether the player can pay is part of the snapshot because the balance changes outside
        // the pass, yet it decides the colour of the unlock price.
        return (pass, pass.IsRunning, pass.CurrentActiveRewardIndex, pass.CountPoints, pass.GetCountRewardsToClaim(), pass.HasDefaultPremium, pass.HasExtraPremium,
            player.PlayerCurrencies.GetValueCurrencyById(price.Id) >= price.Value);
    }

    private void Open()
    {
        if (cards.Count == 0)
            MakeCards();
        shownSeconds = -1;
        ShowTime();
        RefreshContent();
        Run(MoveToActiveTier());
    }

    private void MakeCards()
    {
        horizontalLayoutMover = new CHorizontalLayoutMover(contentRectTransform, viewRectTransform, moveToCenter: true);
        for (var i = 0; i < PassRewards.Count; i++)
        {
            var card = instantiator.Instantiate(rewardsCard, contentRectTransform);
            card.Setup(this, i);
            cards.Add(card);
        }
        // The new cards are added behind the children already there, so the infinity card has to
        // be moved to the end again.
        infinityPassRewardCard.Transform.SetLast();
    }

    /// <summary>The layout needs a frame before anything has its place.</summary>
    private IEnumerator MoveToActiveTier()
    {
        yield return null;
        // Once the last tier is complete no tier is active, so the track moves to the infinity
        // card.
        var card = (RectTransform)(PassRewards.IsLastRewardCompleted ? infinityPassRewardCard.Transform : cards[PassRewards.CurrentActiveRewardIndex].Transform);
        horizontalLayoutMover.SetMoveTo(card.LocalPosition.X, card.Rect.Width);
    }

    private void ShowTime()
    {
        var isHeroPass = passRewardId == EPassRewardId.HeroPass;
        // Zero or less means that the season is over, and the text below changes accordingly.
        var seconds = isHeroPass ? player.HeroPassSeason.GetRemainingTimeToRefreshIsSeconds() : player.LeaguePassRewards.EndTime - CTime.UnixTimestamp();
        if (seconds == shownSeconds)
            return;

        shownSeconds = seconds;
        // Reached only when the number of seconds has changed, so the league pass is not asked to
        // end in each frame.
        if (!isHeroPass)
            player.LeaguePassRewards.TryEnd();
        object season = isHeroPass ? player.HeroPassSeason.ActualSeason : player.League.GetLeagueSeason();
        remainingTimeText.Text = seconds > 0
            ? translation.GetText(seasonText, new SVornTimeSpan(seconds, SVornTimeSpan.DefaultFormatTwoParts).GetTime(), season)
            : translation.GetText("HeroPassMenu.SeasonOver", season);
    }

    private void Ctor(CPlayer player, CQrTranslation translation, IObjectInstatiator instantiator, CMainMenuManager menuManager)
    {
        this.player = player;
        this.translation = translation;
        this.instantiator = instantiator;
        Listen(activatePremiumButton.Click, () => menuManager.OpenPurchasePremiumPassMenu(passRewardId));
    }
}
