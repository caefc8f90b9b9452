/*
 * Sets up a run of several fights on one stage and hands it to the fight starter. InitData has to
 * come before the menu opens, because the opening reads the stage to fill the cells, the
 * collection and the last choices. The slider holds a share of the tickets, which
 * RefreshCountFights turns into countFights, and changes in the wallet pass through Suggest to
 * keep that count. TryPlayMultiBattle checks heroes, tickets and energy in turn before
 * StartMultiBattle builds the run. The flag isFightStarting keeps wallet changes and the closing
 * of the menu from disturbing a run that starts.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>The player plans many fights in a row: who fights, who takes over, how often, and when it ends.</summary>
public sealed class CMultiBattleMenu : CMenu
{
    private CPlayer player = null!;
    private CQrTranslation translation = null!;
    private CMainMenuManager mainMenuManager = null!;
    private CTooltipManager tooltipManager = null!;
    private CFightStarter fightStarter = null!;
    private CCampaignChapterConfigManager chapterConfigManager = null!;
    private CItemsDungeonConfigManager dungeonConfigManager = null!;
    private IReward.Factory rewardFactory = null!;

    [Authored] private Image background = null!;
    [Authored] private CHeroesCollection heroesCollection = null!;
    [Authored] private CPartySelectCellsHeroesContainer heroesCellsContainer = null!;
    [Authored] private CPartySelectCell[] heroesQueue = [];
    [Authored] private Toggle useCrystalsToggle = null!;
    [Authored] private Toggle stopBattleWhenFightLoseToggle = null!;
    [Authored] private Toggle stopBattleWhenHeroesReachMaxLevelToggle = null!;

    /// <summary>The share of the tickets to use.</summary>
    [Authored] private Slider countFightsSlider = null!;

    [Authored] private Label maxCountFights = null!;
    [Authored] private Label dynamicCountFights = null!;
    [Authored] private Button playButton = null!;
    [Authored] private Label playButtonText = null!;
    [Authored] private Label multiBattleCountText = null!;
    [Authored] private Label energyCountText = null!;

    private CStage stage = null!;
    private CDungeon? dungeon;
    private EGameMode gameMode;
    private CCampaignDifficulty? difficulty;

    /// <summary>What somebody has suggested; 0 for nothing.</summary>
    private int customMultiBattleCount;

    /// <summary>
    /// Set only by RefreshCountFights, so the number in the texts is the number of fights that the
    /// run gets.
    /// </summary>
    private int countFights;
    private bool isFightStarting;

    private int Tickets => player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.MultiBattle);
    /// <summary>
    /// A stage without entry costs counts as 0 energy, which keeps the sums below free of a special
    /// case.
    /// </summary>
    private SCurrency EntryCost => stage.EntryCosts.Count > 0 ? stage.EntryCosts[0] : new SCurrency(ECurrencyId.Energy, 0);

    /// <summary>
    /// Each mode but the item dungeons uses the data of the campaign. Null means that there are no
    /// earlier choices to restore.
    /// </summary>
    private CMultiBattleData? LastRun => gameMode == EGameMode.ItemDungeons ? player.GameModes.ItemDungeons.MultiBattleData : player.GameModes.Campaign.MultiBattleData;

    /// <param name="customMultiBattleCount">How many fights to suggest; 0 leaves it to the menu.</param>
    public void InitData(CStage stage, EGameMode gameMode, CDungeon? dungeon, CCampaignDifficulty? difficulty, int customMultiBattleCount) =>
        (this.stage, this.gameMode, this.dungeon, this.difficulty, this.customMultiBattleCount) = (stage, gameMode, dungeon, difficulty, customMultiBattleCount);

    /// <param name="share">Of the tickets.</param>
    public void RefreshCountFights(float share)
    {
        // Rounding brings back the count that Suggest turned into a share: 7 of 30 tickets is
        // about 0.2333, and times 30 that is 6.999, so 7. Cutting off could lose a fight. A half
        // goes to the even number: 5 tickets at 0.5 give 2.
        countFights = (int)Math.Round((double)Tickets * share, MidpointRounding.ToEven);
        var energy = countFights * EntryCost.Value;
        playButtonText.Text = $"{translation.GetText("Play")} {CNumbers.Get(countFights)}×";
        dynamicCountFights.Text = multiBattleCountText.Text = CNumbers.Get(countFights);
        energyCountText.Text = CNumbers.Get(energy);
        var canPay = player.PlayerCurrencies.GetValueCurrencyById(EntryCost.Id) >= energy;
        energyCountText.Color = canPay ? Color.White : CCurrencyConfig.InsufficientAmountTextColor;
    }

    public void TryPlayMultiBattle()
    {
        // The first thing that is missing decides the answer: heroes, then tickets, then energy.
        // With tickets in hand but the slider at 0, a click does nothing.
        if (heroesCollection.CountSelectedCards == 0)
        {
            tooltipManager.GameModesTooltips.YouHaveToSelectHeroesForBattle();
            heroesCollection.PointToAutoParty();
        }
        else if (Tickets == 0)
        {
            // The -1 says that one ticket is missing.
            mainMenuManager.OpenNotEnoughCurrencyMenu(new SCurrency(ECurrencyId.MultiBattle, -1), EMenuId.MultiBattleMenu, isAddAction: false);
        }
        else if (countFights > 0)
        {
            // Looks at the cost of a single entry and not at the total, so a total in the warning
            // colour doesn't stop the run here.
            if (player.PlayerCurrencies.HasEnoughCurrencies(stage.EntryCosts) == EHasCurrencyResult.HasEnough)
                StartMultiBattle(EMissionPayment.Energy);
            else
                mainMenuManager.OpenNotEnoughEnergyMenu(StartMultiBattle, ECurrencyId.Energy, ERewardedVideoPlacement.FightVideoEnter, isAdsAvailable: false);
        }
    }

    public override void GoBack() => mainMenuManager.OpenPartySelectMenu(stage, gameMode, dungeon, difficulty);

    protected override void MenuOpenStart()
    {
        // A successful start leaves this true, and the menu would then ignore the wallet when it
        // is opened again.
        isFightStarting = false;
        ShowLastChoices();
        // Any other kind of dungeon, or none, keeps the picture that is there.
        background.Sprite = dungeon switch
        {
            CCampaignChapter chapter => chapterConfigManager.GetConfig(chapter.Id)!.Background,
            CItemDungeon itemDungeon => dungeonConfigManager.GetConfig(itemDungeon.Id)!.Background,
            _ => background.Sprite,
        };
        // Comes before the collection is set up, which receives the active cells of this layout
        // together with the queue.
        heroesCellsContainer.Init(stage.FightLayout);
        // Whoever can learn nothing more may fight, but not wait for a place.
        heroesCollection.SetMaxLevelHeroCondition(() => !heroesCellsContainer.IsFullCells);
        heroesCollection.Init(
            stage, [.. heroesCellsContainer.ActiveHeroCells, .. heroesQueue], difficulty?.Id ?? default, (dungeon as CCampaignChapter)?.Id ?? default,
            (dungeon as CItemDungeon)?.Id ?? default, gameMode, isMultiBattle: true);
        base.MenuOpenStart();
    }

    protected override void MenuOpenEnd()
    {
        base.MenuOpenEnd();
        mainMenuManager.MenuInfo.ShowMenuInfo($" - {GetStageName()}");
    }

    protected override void MenuCloseStart()
    {
        mainMenuManager.MenuInfo.ResetMenuInfo();
        // A suggestion holds for one opening only.
        customMultiBattleCount = 0;
        // When a fight starts, the chosen heroes are kept; leaving in any other way drops them.
        if (!isFightStarting)
            heroesCollection.ResetHeroesData();
        base.MenuCloseStart();
    }

    private void ShowLastChoices()
    {
        var tickets = Tickets;
        // Without a suggestion all tickets are offered, and a suggestion is cut to what the player
        // owns: 20 with 8 tickets becomes 8.
        var count = customMultiBattleCount > 0 ? Math.Min(customMultiBattleCount, tickets) : tickets;
        if (LastRun is { } last)
        {
            (useCrystalsToggle.IsOn, stopBattleWhenFightLoseToggle.IsOn, stopBattleWhenHeroesReachMaxLevelToggle.IsOn) =
                (last.UseCrystalsToAutoRefillEnergy, last.StopMultiBattleWhenYouLoseFight, last.StopMultiBattleWhenAllHeroesReachMaxLevel);
            // A suggestion goes before the last count, and a last count that the tickets no longer
            // cover is passed over: after a run of 12, a player with 8 tickets is offered 8.
            if (customMultiBattleCount == 0 && last.CountFights > 0 && last.CountFights <= tickets)
                count = last.CountFights;
        }

        Suggest(count);
    }

    private void Suggest(int count)
    {
        maxCountFights.Text = $"/ {CNumbers.Get(Tickets)}";
        // Without tickets the division would give no usable share.
        var share = Tickets > 0 ? (float)count / Tickets : 0;
        countFightsSlider.Value = share;
        RefreshCountFights(share);      // the slider is silent when it stands there already
    }

    /// <summary>The shop and a new day bring tickets, and energy grows.</summary>
    private void FollowWallet(ECurrencyId currency, int amount)
    {
        // Keeps the count and moves the slider: 5 of 10 tickets stays 5 when there are 15, at a
        // third of the way. Only a count of 0 jumps to all tickets, and only when tickets
        // themselves have changed.
        if (MenuState == EMenuState.Opened && !isFightStarting)
            Suggest(countFights == 0 && currency == ECurrencyId.MultiBattle ? Tickets : countFights);
    }

    private void StartMultiBattle(EMissionPayment payment)
    {
        // Done before the cells are read, so that the run sees the finished party.
        heroesCollection.FinishPlacingParty();
        var run = new CMultiBattleSettings(
            player, stage, countFights, useCrystalsToggle.IsOn, stopBattleWhenFightLoseToggle.IsOn, stopBattleWhenHeroesReachMaxLevelToggle.IsOn, rewardFactory);
        foreach (var cell in heroesCollection.HeroCells)
        {
            if (cell is not { IsSelected: true, Hero: { } hero })
                continue;
            // Cells without a type form the queue of those who take over. Heroes in a real place
            // are named to the run only at their maximum level; all of those places reach the
            // starter through the dictionary below.
            if (cell.CellType == ECellType.None)
                run.AddHeroToQueue(hero);
            else if (hero.IsMaxLevel)
                run.AddStaticHero(hero);
        }

        isFightStarting = true;         // from here on the wallet pays for what stands here
        // A refused start gives false, and the menu follows the wallet again.
        isFightStarting = fightStarter.TryStart(
            stage, heroesCollection.SelectedHeroes.Where(place => place.Key != ECellType.None).ToDictionary(), payment, run, playButton.Transform);
    }

    private string GetStageName()
    {
        // The index counts from 0, so index 4 is shown as stage 5.
        var stageName = $"{translation.GetStage()} {CNumbers.Get(stage.Index + 1)}";
        // A dungeon that is not a chapter has to be a CItemDungeon, or the cast throws.
        return dungeon is CCampaignChapter chapter
            ? $"{translation.GetAct((int)chapter.Id)} ({translation.GetDifficultyShortName(chapter.Difficulty)}), {stageName}"
            : $"{translation.GetItemDungeonTitle((CItemDungeon)dungeon!)}, {stageName}";
    }

    private void Ctor(
        CPlayer player, CQrTranslation translation, CMainMenuManager mainMenuManager, CTooltipManager tooltipManager,
        CFightStarter fightStarter, CCampaignChapterConfigManager chapterConfigManager,
        CItemsDungeonConfigManager dungeonConfigManager, IReward.Factory rewardFactory)
    {
        this.player = player;
        this.translation = translation;
        this.mainMenuManager = mainMenuManager;
        this.tooltipManager = tooltipManager;
        this.fightStarter = fightStarter;
        this.chapterConfigManager = chapterConfigManager;
        this.dungeonConfigManager = dungeonConfigManager;
        this.rewardFactory = rewardFactory;
        Listen(playButton.Click, TryPlayMultiBattle);
        Listen(countFightsSlider.Changed, RefreshCountFights);
        // Heard from here on even while the menu is closed, which is why FollowWallet asks for the
        // menu state.
        Listen(player.PlayerCurrencies.OnCurrencyChanged, FollowWallet);
    }
}
