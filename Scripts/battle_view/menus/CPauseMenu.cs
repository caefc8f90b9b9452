using Engine;

namespace Client;

/// <summary>Stops the fight and shows everybody who takes part in it, with all that is on them.</summary>
public sealed class CPauseMenu : CMenu
{
    [Authored] private Image fakeBackground = null!;
    [Authored] private Label missionInformationText = null!;
    [Authored] private Button continueButton = null!;
    [Authored] private Button backToMenuButton = null!;
    [Authored] private Button stopMultiBattleButton = null!;

    /// <summary>One for each place of the largest formation.</summary>
    [Authored] private CPauseHeroCard[] playerCards = [];

    [Authored] private CPauseHeroCard[] enemyCards = [];

    private CTimeController timeController = null!;
    private CFightController fightController = null!;
    private CPlayer player = null!;
    private CQrMenuManager menuManager = null!;
    private Texture? backgroundTexture;

    /// <summary>The fight has been left, and time stands still until its place is gone.</summary>
    private bool processingExit;

    private CFightInfo FightInfo => player.CurrentFightInfo;

    /// <summary>Takes the picture that lies behind the menu. Call it while the fight can still be seen.</summary>
    public void Initialize() => menuManager.MakeScreenshotBackground(SetFakeBackground);

    public void SetFakeBackground(Sprite sprite)
    {
        Objects.Destroy(backgroundTexture);
        fakeBackground.Sprite = sprite;
        backgroundTexture = sprite.Texture;
        // The player may pull the window into another shape.
        fakeBackground.Object.Get<AspectFitter>()!.Ratio = (float)backgroundTexture.Width / backgroundTexture.Height;
    }

    public void CloseMenu() => menuManager.CloseCurrentMenu();

    /// <summary>The fight goes on, and no other one follows.</summary>
    public void StopMultiBattle()
    {
        FightInfo.MultiBattleSettings?.Stop();
        stopMultiBattleButton.Object.SetActive(false);
        CloseMenu();
    }

    public void BackToMenu()
    {
        if (processingExit)
            return;

        processingExit = true;
        FightInfo.MultiBattleSettings?.Stop();
        fightController.LeaveStage();
    }

    protected override void MenuOpenStart()
    {
        timeController.SetPaused(true);
        missionInformationText.Text = FightInfo.Description;
        Show(playerCards, fightController.RoundInfo.PlayerGroup);
        Show(enemyCards, fightController.RoundInfo.EnemyGroup);
        backToMenuButton.Object.SetActive(!player.BaseInfo.IsNewPlayer);
        base.MenuOpenStart();
    }

    protected override void MenuCloseStart()
    {
        if (!processingExit)
            timeController.SetPaused(false);
        base.MenuCloseStart();
    }

    protected override void MenuCloseEnd()
    {
        base.MenuCloseEnd();
        ReleaseBackground();
    }

    protected override void OnDestroy()
    {
        ReleaseBackground();
        base.OnDestroy();
    }

    private void Ctor(CTimeController timeController, CFightController fightController, CPlayer player, CQrMenuManager menuManager)
    {
        this.timeController = timeController;
        this.fightController = fightController;
        this.player = player;
        this.menuManager = menuManager;
        continueButton.Click.Add(CloseMenu);
        backToMenuButton.Click.Add(BackToMenu);
        stopMultiBattleButton.Click.Add(StopMultiBattle);
        stopMultiBattleButton.Object.SetActive(FightInfo.MultiBattleSettings != null);
    }

    private static void Show(CPauseHeroCard[] cards, CGameAgent?[] group)
    {
        for (var i = 0; i < cards.Length; i++)
            cards[i].Setup(i < group.Length ? group[i] : null);
    }

    private void ReleaseBackground()
    {
        fakeBackground.Sprite = null;
        Objects.Destroy(backgroundTexture);
        backgroundTexture = null;
    }
}
