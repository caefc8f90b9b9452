using System.Collections;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>
/// Lets experience fly to the player's level, which follows as it arrives, and has each new level celebrated. Over a screen
/// that hides the player a bar of its own comes for as long as something flies.
/// </summary>
public sealed class CPlayerProgressViewer : CParticleCurrencyEmitter
{
    /// <summary>Seconds for which the bar over a screen stays after a flight.</summary>
    private const float ShowTimeDuration = 1;

    /// <summary>The player has reached a level, and sees it.</summary>
    public readonly CEvent<int> OnLevelUp = new();

    private CPlayer player = null!;
    private CMainMenuManager mainMenuManager = null!;
    private CCurrencyFieldsManager currencyFieldsManager = null!;
    private CCurrencyConfigManager currencyConfigManager = null!;
    private CParticlesManager particlesManager = null!;
    private Routine? hideRoutine;
    private float xpValue;
    private int flights;

    [Authored] private CPlayerLevelBar barOverScreens = null!;

    /// <summary>That of the main menu itself.</summary>
    private CPlayerLevelBar HomeBar => mainMenuManager.Hud.LevelBar;

    /// <summary>Lags behind the player's real one while experience flies.</summary>
    public int LastPlayerLevel { get; private set; }

    /// <summary>Shows the bar over whatever is open.</summary>
    public void Show()
    {
        Stop(hideRoutine);
        barOverScreens.Object.SetActive(!mainMenuManager.Hud.IsPlayerInfoShown);
        hideRoutine = Run(Hide());
    }

    private static int MaxXp(int level) => CGameValuesConfig.PlayerLevelConfig.GetMaxCountXpPerLevel(level);

    private void Ctor(
        CPlayer player, CMainMenuManager mainMenuManager, CCurrencyFieldsManager currencyFieldsManager, CCurrencyConfigManager currencyConfigManager,
        CParticlesManager particlesManager)
    {
        (this.player, this.mainMenuManager) = (player, mainMenuManager);
        (this.currencyFieldsManager, this.currencyConfigManager, this.particlesManager) = (currencyFieldsManager, currencyConfigManager, particlesManager);
        Listen(player.LevelProgress.OnRefresh, AddXp);
        (LastPlayerLevel, xpValue) = (player.LevelProgress.Level, player.LevelProgress.Xp);
    }

    protected override void OnStart() => ShowProgress();

    private void AddXp(SCurrencySourceData data)
    {
        flights++;
        Show();
        Run(DoEmitParticles(data.Currency, data.StartPosition, null, EmitVariableParticles));
    }

    private void EmitVariableParticles(SCurrency currency, int countParticles, Transform? start, Transform? end)
    {
        var target = (barOverScreens.Object.ActiveInHierarchy ? barOverScreens : HomeBar).Transform;
        if (countParticles == 0 || particlesManager[EParticleModule.Currencies] is not CUiSheetParticleCurrenciesPooled module)
        {
            EndFlight();
            return;
        }

        module.SetSprite(currencyConfigManager.GetConfig(ECurrencyId.PlayerXp)!.Icon, pIncludeRunning: true, pSetNativeSize: false);
        module.Emit(countParticles, 0, (start.Exists() ? start : target).GetCenter(), target, _ => Arrive(target, (float)currency.Value / countParticles), _ =>
        {
            particlesManager.ReturnModule(EParticleModule.Currencies, module);
            EndFlight();
        });
    }

    private void Arrive(Transform target, float xp)
    {
        Punch(target);
        xpValue += xp;
        if (xpValue >= MaxXp(LastPlayerLevel))
            PassLevel();
        ShowProgress();
    }

    private void PassLevel()
    {
        xpValue -= MaxXp(LastPlayerLevel);
        LastPlayerLevel++;
        OnLevelUp.Invoke(LastPlayerLevel);
        currencyFieldsManager.RefreshViewCurrencies();
        mainMenuManager.OpenPlayerLevelUpMenu(LastPlayerLevel);
    }

    /// <summary>Shares of an amount don't add up exactly, and no level may be lost by that.</summary>
    private void EndFlight()
    {
        if (--flights > 0)
            return;

        while (LastPlayerLevel < player.LevelProgress.Level)
            PassLevel();
        xpValue = player.LevelProgress.Xp;
        ShowProgress();
    }

    private void ShowProgress()
    {
        HomeBar.ShowProgress(LastPlayerLevel, (int)xpValue, MaxXp(LastPlayerLevel));
        barOverScreens.ShowProgress(LastPlayerLevel, (int)xpValue, MaxXp(LastPlayerLevel));
    }

    private IEnumerator Hide()
    {
        while (flights > 0)
            yield return null;
        yield return Wait.Seconds(ShowTimeDuration);
        barOverScreens.Object.SetActive(false);
    }
}
