using System.Globalization;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>One currency on the bar. Its amount lags behind the wallet while coins fly.</summary>
public sealed class CCurrencyField : Component, ISimplePoolable
{
    private CQrMenuManager menuManager = null!;
    private CCurrencyConfigManager currencyConfigManager = null!;
    private CPlayer player = null!;
    private ILessons lessons = null!;
    private CCurrencyConfig currencyConfig = null!;
    private float currencyValue;
    private int? shownMax;

    [Authored] private Image currencyIcon = null!;
    [Authored] private Label valueText = null!;

    /// <summary>Leads to where the player gets more.</summary>
    [Authored] private Button addResourcesButton = null!;

    public RectTransform RectTransform => (RectTransform)Transform;

    /// <summary>Coins fly to it and come from it.</summary>
    public Transform Icon => currencyIcon.Transform;

    public ECurrencyId Id => currencyConfig?.Id ?? ECurrencyId.None;

    private bool IsInMenu => menuManager.EnvironmentMode == EnvironmentMode.Menu;
    private CSummoningMenu? SummoningMenu => menuManager.GetMenu<CSummoningMenu>(EMenuId.SummoningMenu);
    private int Amount => player.PlayerCurrencies.GetValueCurrencyById(Id);

    /// <summary>Grows with the player's division, and with the pass.</summary>
    private int? Max => Id switch
    {
        ECurrencyId.Energy => player.PlayerCurrencies.GetMaxEnergy(),
        ECurrencyId.ArenaEnergy => player.PlayerCurrencies.GetMaxArenaEnergy(),
        _ => null,
    };

    public CCurrencyField Init(ECurrencyId id)
    {
        Object.SetActive(true);
        currencyConfig = currencyConfigManager.GetConfig(id)!;
        currencyIcon.Sprite = currencyConfig.Icon;
        addResourcesButton.Object.SetActive((IsInMenu && currencyConfig.HasAnySource) || currencyConfig.ShopTabIndex != null);
        ShowWallet();
        return this;
    }

    /// <summary>Shows what the player really has.</summary>
    public void ShowWallet()
    {
        currencyValue = Amount;
        RefreshValueText();
    }

    public void AddValue(float value)
    {
        currencyValue += value;
        RefreshValueText();
    }

    public void RefreshValueText()
    {
        shownMax = Max;
        // The player can have spent what is still flying here.
        var amount = CFormatter.GetNumberShort(Math.Max(currencyValue, 0));
        valueText.Text = shownMax == null ? amount : string.Create(CultureInfo.InvariantCulture, $"{amount} / {shownMax}");
    }

    /// <summary>A lesson goes on where the player is, also while it waits for him to leave a window.</summary>
    public void AddResources()
    {
        if (lessons.IsActive || menuManager is not CMainMenuManager mainMenu || SummoningMenu is { IsSceneLoading: true })
            return;

        if (currencyConfig.ShopTabIndex is { } tab)
            OpenShopMenu(tab);
        else if (currencyConfig.HasAnySource)
            mainMenu.OpenNotEnoughCurrencyMenu(new SCurrency(Id, -1), EMenuId.None, isAddAction: true);
    }

    /// <summary>Nothing leads out of a fight. A summoned hero takes its leave first.</summary>
    public void OpenShopMenu(int tab)
    {
        if (menuManager is not CMainMenuManager mainMenu)
            return;

        if (SummoningMenu is { MenuState: EMenuState.Opened, IsSceneLoading: true })
            return;

        if (SummoningMenu is { MenuState: EMenuState.Opened, IsHeroScene: true } summoning)
            summoning.ReturnHeroScene(Open);
        else
            Open();

        void Open() => mainMenu.OpenShopMenu(null, tab, Id);
    }

    public void Enable()
    {
    }

    public void Disable(Action onComplete)
    {
        onComplete();
        Object.SetActive(false);
    }

    protected override void OnUpdate()
    {
        if (shownMax != Max)
            RefreshValueText();
    }

    private void Ctor(CQrMenuManager menuManager, CCurrencyConfigManager currencyConfigManager, CPlayer player, ILessons lessons)
    {
        this.menuManager = menuManager;
        this.currencyConfigManager = currencyConfigManager;
        this.player = player;
        this.lessons = lessons;
        Listen(addResourcesButton.Click, AddResources);
    }
}
