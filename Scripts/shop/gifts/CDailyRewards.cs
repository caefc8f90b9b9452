using System.Numerics;
using Engine;
using VornEngine;

namespace Client;

/// <summary>
/// A gift for each day of coming back, over the main menu. It opens by itself while today's gift waits, and then stays until that
/// is taken.
/// </summary>
public sealed class CDailyRewards : Component
{
    private const float Dimness = 0.8f;

    /// <summary>The window has flown back into its button.</summary>
    public readonly CEvent OnMenuClosed = new();

    private CPlayer player = null!;
    private CTooltipManager tooltipManager = null!;
    private CInputController inputController = null!;
    private CDailyRewardsMenuButton menuButton = null!;
    private Vector3 basePosition;
    private bool isClosing;

    /// <summary>As long as today's gift waits.</summary>
    private bool holdsPlayer;

    [Authored] private RectTransform root = null!;
    [Authored] private float fadeAnimationDuration = 0.25f;
    [Authored] private Button closeButton = null!;
    [Authored] private Button bgButton = null!;
    [Authored] private CBackgroundFader backgroundFader = null!;
    [Authored] private CDailyRewardsListUi dailyRewardsList = null!;
    [Authored] private CDailyRewardsFinalView finalReward = null!;

    /// <summary>They lie over the window, and must not lead away from it.</summary>
    [Authored] private CanvasGroup? currencies;

    /// <summary>Asks the player to take the gift.</summary>
    [Authored] private SceneObject hint = null!;

    public bool IsActive => Object.ActiveSelf;

    private CPlayerDailyRewards Days => player.DailyRewards;

    private bool IsGiftWaiting => !Days.HasClaimedDailyRewardToday && Days.TryGetNextClaimableDailyReward(out _);

    public void SetDependencies(CDailyRewardsMenuButton button) => menuButton = button;

    /// <summary>Called once, when the main menu is there.</summary>
    public void Initialize()
    {
        basePosition = root.LocalPosition;
        backgroundFader.Init();
        Object.SetActive(false);
    }

    /// <returns>False if there is nothing to take today.</returns>
    public bool TryAutoShow()
    {
        if (!IsGiftWaiting)
            return false;

        // A new day may begin while the player still looks at the old one.
        if (IsActive)
            ShowRewards();
        else
            Open();
        holdsPlayer = true;
        return true;
    }

    /// <summary>The player wants to see it.</summary>
    public void Show()
    {
        if (IsActive)
            return;

        Open();
        holdsPlayer = false;
    }

    public void TryClose()
    {
        if (isClosing)
            return;

        if (holdsPlayer && IsGiftWaiting)
        {
            ShowRewards();      // today's may be out of sight by now
            tooltipManager.GeneralTooltips.ClaimDailyRewardsFirst();
            return;
        }

        Leave();
    }

    /// <summary>Also without the gift, which greets the player again as soon as he is back.</summary>
    public void Leave()
    {
        if (!IsActive || isClosing)
            return;

        isClosing = true;
        backgroundFader.Hide(fadeAnimationDuration);
        Tweens.Move(root, menuButton.RectTransform.Position, fadeAnimationDuration);
        Tweens.Scale(root, new Vector3(0.1f), fadeAnimationDuration).OnComplete(Close);
    }

    protected override void OnDestroy()
    {
        if (IsActive)
            inputController.EnableAllActions();
    }

    private void Open()
    {
        isClosing = false;
        Object.SetActive(true);
        currencies?.BlocksRaycasts = false;
        inputController.DisableAllActionsExcept(inputController.InputActions.Player.Click, inputController.InputActions.Menu.Cancel);
        ShowRewards();
        backgroundFader.Show(Dimness, fadeAnimationDuration);
        root.Position = menuButton.RectTransform.Position;
        root.LocalScale = new Vector3(0.2f);
        Tweens.MoveLocal(root, basePosition, fadeAnimationDuration);
        Tweens.Scale(root, Vector3.One, fadeAnimationDuration).Ease(Ease.InOutSine);
    }

    private void ShowRewards()
    {
        var sequence = Days.CurrentSequence;
        dailyRewardsList.Show(sequence, Days.LastDailyRewardClaimed + 1);
        finalReward.Show(sequence).OnClaimed.AddListener(Refresh);
        hint.SetActive(!Days.HasClaimedDailyRewardToday);
    }

    /// <summary>Today's gift has been taken.</summary>
    private void Refresh()
    {
        dailyRewardsList.Refresh();
        finalReward.Refresh();
        hint.SetActive(false);
    }

    private void Close()
    {
        inputController.EnableAllActions();
        currencies?.BlocksRaycasts = true;
        Object.SetActive(false);
        menuButton.PulseButton();
        OnMenuClosed.Invoke();
    }

    private void Ctor(CPlayer player, CTooltipManager tooltipManager, CInputController inputController)
    {
        this.player = player;
        this.tooltipManager = tooltipManager;
        this.inputController = inputController;
        Listen(closeButton.Click, TryClose);
        Listen(bgButton.Click, TryClose);
        Listen(dailyRewardsList.OnDailyRewardClaimed, Refresh);
    }
}
