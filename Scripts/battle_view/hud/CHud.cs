/*
 * Holds the parts of the fight screen and ties them to the course of the fight. Ctor stores its
 * services and attaches the listeners, while the parts are set up in Init, when OnBegin fires.
 * Each new round leads to ShowRound, which tells the combat order. The login button has its own
 * path: Login starts the sign-in, and RefreshLoginButton decides whether the button is still
 * needed.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>What the player sees of a fight on the screen, and what he works with.</summary>
public sealed class CHud : Component
{
    [Authored] private Button pauseButton = null!;

    /// <summary>New players may have played before, elsewhere.</summary>
    [Authored] private Button loginButton = null!;

    [Authored] private CHudPlayerSkills skills = null!;
    [Authored] private CHudSkillHint skillHint = null!;
    [Authored] private CHudGameplayControls gameplayControlls = null!;
    [Authored] private CHudCombatOrder combatOrder = null!;
    [Authored] private CBossBar bossBar = null!;
    [Authored] private CHudPreregistrationNotification preregistrationNotification = null!;
    [Authored] private CHudRoleDescriptions roleDescriptions = null!;

    private CFightController fight = null!;
    private CPlayer player = null!;
    private CFirebaseAuth auth = null!;
    private CQrFirebaseMigrationHandler migrationHandler = null!;
    private CGameMenuManager gameMenuManager = null!;

    public CHudPlayerSkills Skills => skills;
    public CHudSkillHint SkillHint => skillHint;
    public CHudGameplayControls GameplayControls => gameplayControlls;
    public CHudCombatOrder CombatOrder => combatOrder;
    public CBossBar BossBar => bossBar;
    public CHudRoleDescriptions RoleDescriptions => roleDescriptions;

    /// <summary>Nobody pauses a fight that is over.</summary>
    public bool CanPause => pauseButton.Interactable && pauseButton.Object.ActiveInHierarchy;

    public void SetPauseButtonVisible(bool isVisible) => pauseButton.Object.SetActive(isVisible);

    /// <summary>Shows or hides it with all the bars and texts above the fighters.</summary>
    public void SetVisible(bool isVisible) => this.GetRootCanvas().Enabled = isVisible;

    public void Pause() => gameMenuManager.OpenPauseMenu();

    private void Ctor(
        CFightController fight, CPlayerController playerController, CTimeController timeController, CGameMenuManager gameMenuManager, CTooltipManager tooltipManager,
        CQrTranslation translation, CPlayer player, CFirebaseAuth auth, CQrFirebaseMigrationHandler migrationHandler)
    {
        this.fight = fight;
        this.gameMenuManager = gameMenuManager;
        this.player = player;
        this.auth = auth;
        this.migrationHandler = migrationHandler;
        pauseButton.Click.Add(Pause);
        loginButton.Click.Add(Login);
        Listen(fight.OnBegin, Init);
        Listen(fight.OnNewRound, ShowRound);
        // CanPause reads Interactable, so this also answers those who ask there before they call
        // Pause.
        Listen(fight.OnStageFightEnd, _ => pauseButton.Interactable = false);

        // A local function, so that it can still use parameters that no field keeps, such as
        // playerController and tooltipManager, when the fight begins.
        void Init()
        {
            RefreshLoginButton();
            skills.Init(playerController, tooltipManager);
            gameplayControlls.Init(playerController, timeController, fight.FightProvider, translation, tooltipManager);
            combatOrder.Init(fight.FightProvider, timeController);
            bossBar.Init(translation);
            preregistrationNotification.Init();
        }
    }

    private void ShowRound()
    {
        // The descriptions are set up from the player's group in the first round that finds them
        // unset; later rounds leave them as they are.
        if (!roleDescriptions.IsSet)
            roleDescriptions.Setup(fight.FightProvider.FightLayout.PlayerGroup);
        combatOrder.NewCombat();
    }

    private void Login()
    {
        // Prevents a second click while the sign-in is running. RefreshLoginButton makes the
        // button clickable again.
        loginButton.Interactable = false;
        migrationHandler.SignIn(() =>
        {
            // The answer may come when the HUD has already been destroyed, and its button can no
            // longer be used then.
            if (this.Exists())
                RefreshLoginButton();
        });
    }

    /// <summary>
    /// Runs when the fight begins and after a sign-in. The button shows only for a new player whose
    /// account is anonymous, so it disappears once he has a real one; if he is still anonymous, he
    /// can click again.
    /// </summary>
    private void RefreshLoginButton()
    {
        loginButton.Interactable = true;
        loginButton.Object.SetActive(player.BaseInfo.IsNewPlayer && auth.IsAnonymous);
    }
}
