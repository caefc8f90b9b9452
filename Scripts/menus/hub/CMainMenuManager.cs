using Engine;

namespace Client;

/// <summary>
/// The main menu, from which every way begins. Each subject has its screens' openers in a part of this class, beside the
/// screens themselves.
/// </summary>
public partial class CMainMenuManager : CQrMenuManager
{
    private CQrTranslation translation = null!;
    private CPlayer player = null!;
    private CTooltipManager tooltipManager = null!;
    private CPoolManager poolManager = null!;

    /// <summary>The name of the open menu.</summary>
    [Authored] private CMenuInfo menuInfo = null!;

    public override void Initialize()
    {
        poolManager.SetupMenuPools();
        base.Initialize();
    }

    /// <summary>Shows the player's name, level and experience.</summary>
    public void ShowPlayerInfo(bool show)
    {
    }

    /// <summary>The one way in which screens are opened here.</summary>
    /// <param name="handOver">Gives the screen what it is about, before it shows.</param>
    /// <param name="header">The key of its name; none leaves the header as it is.</param>
    private void Open<T>(EMenuId id, Action<T>? handOver = null, string? header = null, bool closeCurrent = false, bool hidesPlayer = false) where T : CMenu
    {
        OpenMenu<T>(id, menu => handOver?.Invoke(menu!), closeCurrent: closeCurrent);
        if (header != null)
            menuInfo.ShowMenuName(translation.GetText(header));
        if (hidesPlayer)
            ShowPlayerInfo(false);
    }

    private void Ctor(CQrTranslation translation, CPlayer player, CTooltipManager tooltipManager, CPoolManager poolManager)
    {
        this.translation = translation;
        this.player = player;
        this.tooltipManager = tooltipManager;
        this.poolManager = poolManager;
    }
}
