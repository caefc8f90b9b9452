using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>
/// The player's heroes in a scrolling grid, and the cells that they are put into: a party, the defenders of the arena, a queue,
/// or the heroes that another one is fed with. A click on a card fills the next cell; a click on a filled cell brings the card
/// back.
/// </summary>
public sealed partial class CHeroesCollection
    : CPoolableScrollRect<CCollectionHeroCardButtonsRowPoolableItem, CCollectionHeroCardButtonsRowPoolableItem.SSetup>
{
    public const int HeroCardsPerRowCount = 4;

    /// <summary>Told after a hero has entered or left a cell.</summary>
    public event Action<CHero>? OnHeroesChanged;

    private CPlayer player = null!;
    private CHeroConfigManager heroConfigManager = null!;
    private CCurrencyConfigManager currencyConfigManager = null!;
    private CQrTranslation translation = null!;
    private ILessons lessons = null!;
    private CTooltipManager tooltipManager = null!;

    [Authored] private Label? partyPowerText;

    /// <summary>How many heroes the player has, and may have.</summary>
    [Authored] private Label? countText;

    /// <summary>Screens that have it also begin with the last party.</summary>
    [Authored] private Button? autoPartyButton;

    /// <summary>The order of the grid after a hero has entered a cell.</summary>
    [Authored] private EHeroSortMode sortMode = EHeroSortMode.UpperToLower;

    /// <summary>There are fights in a row to plan, with a queue behind the party.</summary>
    [Authored] private bool isMultiBattleArea;

    [Authored] private SceneObject? selectHeroesHintRoot;
    [Authored] private SceneObject? selectHeroesMultiBattleQueueHintRoot;

    /// <summary>What the player owned when the screen opened, in the player's order.</summary>
    private CHero[] heroes = [];

    /// <summary>The coming fight, if there is one.</summary>
    private CStage? stage;

    private EGameMode playerGameMode;
    private ECampaignDifficultyId difficultyId;
    private ECampaignChapterId chapterId;
    private EItemDungeonId itemDungeonId;
    private int heroesPower;
    private bool isListReady;

    public override CScrollRectStrategy ScrollRectStrategy { get; } = new CVerticalTopToDownScrollRectStrategy();

    /// <summary>In the order in which they are filled.</summary>
    public CBaseHeroCell[] HeroCells { get; private set; } = [];

    /// <summary>The party by its places. It can still change in the frame after a click, so a fight takes a copy.</summary>
    public Dictionary<ECellType, CHero?> SelectedHeroes { get; } = [];

    /// <summary>Party and queue in the order in which they were chosen.</summary>
    public List<CDungeonHero> DungeonHeroes { get; } = [];

    /// <summary>Every hero in a cell, also in a queue.</summary>
    public int CountSelectedHeroes => selectedCards.Count;

    /// <summary>Only those who have a place in the party.</summary>
    public int CountSelectedCards => SelectedHeroes.Count(entry => entry.Key != ECellType.None && entry.Value != null);

    /// <summary>Prepares the choice of a party for a stage, which begins with the one that fought there last.</summary>
    public void Init(
        CStage stage, CBaseHeroCell[] heroCells, ECampaignDifficultyId difficultyId, ECampaignChapterId chapterId, EItemDungeonId itemDungeonId,
        EGameMode playerGameMode, bool isMultiBattle)
    {
        InitList();
        foreach (var card in autoPartySequenceCards)
            card.DisableObject(false);
        (this.stage, this.playerGameMode) = (stage, playerGameMode);
        (this.difficultyId, this.chapterId, this.itemDungeonId) = (difficultyId, chapterId, itemDungeonId);
        HeroCells = heroCells;
        showHeroUpgradeCurrencies = false;
        InitParty(() => GetLastPlayedHeroes(isMultiBattle));
        InitCells(heroCells.Count(cell => cell.CellType != ECellType.None));
        if (HasFreeCell(out var free))
            selectedCell = free;
    }

    /// <summary>Prepares the choice of the arena's defenders, or of what a hero is fed with.</summary>
    public void Init(CBaseHeroCell[] heroCells, bool showUpgradeCurrencies)
    {
        InitList();
        showHeroUpgradeCurrencies = showUpgradeCurrencies;
        HeroCells = heroCells;
        InitParty(player.GameModes.Arena.Defense.GetDefenceHeroes);
        InitCells(heroCells.Length);
        ShowHeroes(EHeroSortMode.LowerToUpper, scrollToBegin: true);
    }

    public void SetHeroCells(CBaseHeroCell[] heroCells) => HeroCells = heroCells;

    /// <summary>Takes over what the player owns now.</summary>
    public void RefreshHeroesData()
    {
        TakeHeroes();
        ResetUsedCurrencies();
        ShowHeroes(EHeroSortMode.LowerToUpper, scrollToBegin: true);
    }

    protected override void OnNewPoolableItemCreated(CCollectionHeroCardButtonsRowPoolableItem item)
    {
        base.OnNewPoolableItemCreated(item);
        item.SetDependencies(this, upgradeHeroTable);
    }

    protected override void OnDestroy()
    {
        teamPowerTween?.Kill();
        autoPartyAnimationSequence?.Kill();
    }

    private void Ctor(
        CPlayer player, CHeroConfigManager heroConfigManager, CQrTranslation translation, CCurrencyConfigManager currencyConfigManager, ILessons lessons,
        CTooltipManager tooltipManager)
    {
        (this.player, this.heroConfigManager, this.translation) = (player, heroConfigManager, translation);
        (this.currencyConfigManager, this.lessons, this.tooltipManager) = (currencyConfigManager, lessons, tooltipManager);
        heroes = [.. player.Heroes.HeroesList];
        Listen(translation.OnLanguageChanged, ShowHeroesPower);
    }

    private void InitList()
    {
        TakeHeroes();
        if (!isListReady)
            Init();
        isListReady = true;
    }

    private void TakeHeroes()
    {
        heroes = [.. player.Heroes.HeroesList];
        if (countText != null)
            countText.Text = $"{CNumbers.Get(heroes.Length)}/{CNumbers.Get(CHeroesConfig.MaxPlayerHeroesSlots)}";
    }

    /// <summary>The last party is there before the cells know the grid, so that they do not tell it about every hero.</summary>
    private void InitParty(Func<CDungeonHero[]> lastParty)
    {
        if (autoPartyButton == null)
            return;

        autoPartyButton.Click.Remove(AutoParty);
        autoPartyButton.Click.Add(AutoParty);
        TryToShowLastHeroes(lastParty());
        RefreshGlowIndexCard();
    }

    private void InitCells(int count)
    {
        foreach (var cell in HeroCells)
            cell.Init(this, translation, currencyConfigManager, player, count);
    }
}
