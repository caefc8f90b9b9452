/*
 * Lets the player choose the heroes who defend the arena and shows how the defence has fared. The
 * choice lives in heroesCollection while the menu is open, and SaveDefenceHeroes carries it over
 * to the arena when the menu closes or the app quits. Escape refuses to leave while nobody is
 * selected, and GoBack leads to the opponents if Init asked for that. Statistics are drawn at once
 * from what is stored, and ShowStatistic also serves as the callback for the refresh from the
 * server.
 */
using Engine;
using Quellrun.Server;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>The player sets heroes to guard the arena, and sees how well they do.</summary>
public sealed class CArenaDefenceMenu : CMenu
{
    /// <summary>
    /// Used only in the label. The weekly figures come ready-made from Arena.Statistics, so another
    /// number here would not change the days they cover.
    /// </summary>
    private const int DaysOfStatistics = 7;

    /// <summary>The way back leads to the choice of opponents.</summary>
    public bool canOpenArenaSelectMenuOnClosedMenu;

    private CPlayer player = null!;
    private CMainMenuManager mainMenuManager = null!;
    private CTooltipManager tooltipManager = null!;
    private CServerHits serverHits = null!;
    private CPlayTimeCounter playTimeCounter = null!;
    private CCurrencyFieldsManager currencyFieldsManager = null!;
    private CQrTranslation translation = null!;

    [Authored] private CHeroesCollection heroesCollection = null!;
    [Authored] private CPartySelectCellsHeroesContainer heroesContainer = null!;

    /// <summary>Does what the way back does, which newcomers do not look for.</summary>
    [Authored] private Button doneButton = null!;

    [Authored] private Label pastWeekText = null!;
    [Authored] private Label overallGeneratedText = null!;
    [Authored] private Label overallTargetedText = null!;
    [Authored] private Label overallDefendedText = null!;
    [Authored] private Label overallSuccessText = null!;
    [Authored] private Label lastWeekGeneratedText = null!;
    [Authored] private Label lastWeekTargetedText = null!;
    [Authored] private Label lastWeekDefendedText = null!;
    [Authored] private Label lastWeekSuccessText = null!;

    /// <summary>Who has come from the arena wants to fight there now.</summary>
    public override bool ReturnsFirst => canOpenArenaSelectMenuOnClosedMenu;

    private CArena Arena => player.GameModes.Arena;

    /// <summary>
    /// Has to be called before the player leaves, because both ReturnsFirst and GoBack read this
    /// flag.
    /// </summary>
    public void Init(bool canOpenArenaSelectMenuOnClosedMenu) => this.canOpenArenaSelectMenuOnClosedMenu = canOpenArenaSelectMenuOnClosedMenu;

    public void ShowStatistic()
    {
        var statistics = Arena.Statistics;
        overallGeneratedText.Text = Times(statistics.OverallGenerated);
        overallTargetedText.Text = Times(statistics.OverallTargeted);
        overallDefendedText.Text = Times(statistics.OverallDefended);
        overallSuccessText.Text = Percent(statistics.OverallSuccess);
        lastWeekGeneratedText.Text = Times(statistics.LastWeekGenerated);
        lastWeekTargetedText.Text = Times(statistics.LastWeekTargeted);
        lastWeekDefendedText.Text = Times(statistics.LastWeekDefended);
        lastWeekSuccessText.Text = Percent(statistics.LastWeekSuccess);

        static string Times(int count) => $"{CFormatter.GetNumberShort((long)count)}×";
        // A share of 0.256 becomes 26%. Exact halves go to the even number, so 0.125 becomes 12%.
        static string Percent(float part) => $"{CNumbers.Get((int)MathF.Round(part * 100))}%";
    }

    /// <summary>Keeps what the player has chosen. An empty choice leaves the defence as it was: an empty one would protect nothing.</summary>
    public void SaveDefenceHeroes()
    {
        var selected = heroesCollection.SelectedHeroes;
        // An unchanged choice is not set up again, so merely looking at the menu leaves the
        // defence alone. The arena gets a copy, because the collection resets its own data when
        // the menu has closed.
        if (selected.Values.Any(hero => hero != null) && !IsSame(selected, Arena.Defense.Heroes))
            Arena.SetupNewDefence(new Dictionary<ECellType, CHero?>(selected));
    }

    /// <summary>The arena needs somebody to guard it, so the player stays until there is.</summary>
    public override void Escape(Action<CMenuBase>? onComplete = null)
    {
        if (heroesCollection.CountSelectedHeroes > 0)
            base.Escape(onComplete);
        else
            tooltipManager.GeneralTooltips.MustSetupArenaDefenceHeroes();
    }

    public override void GoBack()
    {
        if (canOpenArenaSelectMenuOnClosedMenu)
            mainMenuManager.OpenArenaEnemySelectMenu(EMenuId.None);
    }

    protected override void MenuOpenStart()
    {
        pastWeekText.Text = translation.GetText("ArenaDefenceMenu.Statistic.PastXDays", DaysOfStatistics);
        // The container must lay out its cells first, since the collection is set up with the
        // active ones.
        heroesContainer.Init(CArenaConfig.ArenaLayout);
        heroesCollection.Init(heroesContainer.ActiveHeroCells, showUpgradeCurrencies: false);
        heroesCollection.ShowHeroes(EHeroSortMode.UpperToLower, scrollToBegin: true);
        ShowStatistic();
        base.MenuOpenStart();
    }

    protected override void MenuOpenEnd()
    {
        base.MenuOpenEnd();
        // Lasts until MenuCloseStart cancels it; the two calls belong together, or other menus
        // would keep the arena's currencies.
        currencyFieldsManager.OverrideCurrencyFields(CArenaEnemySelectMenu.VisibleArenaCurrencies);
        // Without a defence nothing is asked of the server, and the stored numbers stay on
        // display.
        if (Arena.Defense.IsSet)
            Arena.Statistics.TryAutoRefreshDataWithServer(out _, serverHits, playTimeCounter, ShowStatistic);
    }

    protected override void MenuCloseStart()
    {
        currencyFieldsManager.CancelCurrencyFieldsOverride();
        // Saving has to happen by now, because MenuCloseEnd resets the selection it reads.
        SaveDefenceHeroes();
        base.MenuCloseStart();
    }

    protected override void MenuCloseEnd()
    {
        heroesCollection.ResetHeroesData();
        base.MenuCloseEnd();
    }

    /// <summary>
    /// Checked in each frame, so the button follows the selection without an event. It is hidden in
    /// just the case where Escape would refuse.
    /// </summary>
    protected override void OnUpdate() => doneButton.Object.SetActive(heroesCollection.CountSelectedHeroes > 0);

    /// <summary>
    /// Heroes are compared by Uid, cell by cell, so two heroes who swap places count as a change.
    /// Empty cells in the stored defence are left out of the count, while an empty entry in the
    /// selection makes the two differ.
    /// </summary>
    private static bool IsSame(Dictionary<ECellType, CHero?> selected, IReadOnlyDictionary<ECellType, CHero?> stored) =>
        selected.Count == stored.Count(entry => entry.Value != null)
        && selected.All(entry => stored.GetValueOrDefault(entry.Key) is { } hero && hero.Uid == entry.Value?.Uid);

    private void Ctor(
        CPlayer player, CMainMenuManager mainMenuManager, CTooltipManager tooltipManager, CServerHits serverHits, CPlayTimeCounter playTimeCounter,
        CCurrencyFieldsManager currencyFieldsManager, CQrTranslation translation)
    {
        this.player = player;
        this.mainMenuManager = mainMenuManager;
        this.tooltipManager = tooltipManager;
        this.serverHits = serverHits;
        this.playTimeCounter = playTimeCounter;
        this.currencyFieldsManager = currencyFieldsManager;
        this.translation = translation;
        // Goes through Escape and not straight to closing, so the check for at least one hero
        // holds here too.
        Listen(doneButton.Click, () => Escape());

        // OnQuit may come after the last request.
        Listen(App.Quitting, () =>
        {
            // A closed menu has already saved and reset its selection, so only an active one has
            // something to keep.
            if (IsActive)
                SaveDefenceHeroes();
        });
    }
}
