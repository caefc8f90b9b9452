using ServerData;

namespace Client;

/// <summary>
/// What the next fight is: which stage, with whom, and how it was paid for. The screens fill it in, the fight reads it, and the
/// result screen notes what came of it.
/// </summary>
public sealed class CFightInfo(CQrTranslation translation, CPlayer player, CSettings settings)
{
    private const int ItemDungeonStages = 10;

    /// <summary>Free places of a small formation go to whoever stands first in this order.</summary>
    private static readonly ECellType[] AllCells = [ECellType.FrontRight, ECellType.FrontLeft, ECellType.FlankRight, ECellType.FlankLeft, ECellType.Back];

    private static readonly ECellType[] ThreeCells = [ECellType.FlankLeft, ECellType.FrontLeft, ECellType.FlankRight];

    private static readonly ECellType[] FiveCells = [ECellType.FlankLeft, ECellType.FrontLeft, ECellType.Back, ECellType.FrontRight, ECellType.FlankRight];

    /// <summary>The party as the player has placed it. Cells without a hero are empty places of the formation.</summary>
    public Dictionary<ECellType, CHero?> HeroPositions { get; private set; } = [];

    /// <summary>The party in the order of the formation's places; none when no fight is set up.</summary>
    public CHero?[]? Heroes { get; set; }

    public EGameMode PlayerGameMode { get; set; }
    public CTutorialChapter? TutorialChapter { get; set; }
    public CCampaignChapter? Chapter { get; set; }
    public CItemDungeon? ItemDungeon { get; set; }

    /// <summary>None for a single fight.</summary>
    public CMultiBattleSettings? MultiBattleSettings { get; set; }

    public EFightLayout CurrentLayout { get; set; }
    public int StageIndex { get; set; }

    /// <summary>The stage's title on the screens.</summary>
    public string Description { get; set; } = "";

    public EMissionPayment PaymentMethod { get; set; }

    /// <summary>Defeats on stages that were never won, since the last time that the player was given advice.</summary>
    public int CountDefeatNewStages { get; set; }

    /// <summary>Beginners do not pay for fights that they lose.</summary>
    public bool CanReturnEnergy => PaymentMethod == EMissionPayment.Energy && !player.LevelProgress.CanUseEnergyAfterDefeatStage;

    /// <param name="heroes">Is kept, and gets an entry for every cell of the formation.</param>
    public void SetData(
        Dictionary<ECellType, CHero?> heroes,
        CDungeon dungeon,
        int stageIndex,
        EFightLayout fightLayout,
        EGameMode gameMode,
        EMissionPayment paymentMethod)
    {
        SetCommonData(heroes, stageIndex, fightLayout, gameMode, paymentMethod);
        switch (gameMode)
        {
            case EGameMode.Campaign:
                Chapter = (CCampaignChapter)dungeon;
                var difficulty = translation.GetText($"Difficulty.{(int)Chapter.Difficulty.Id}");
                Description = $"{translation.GetStage()} {stageIndex + 1}-{(int)Chapter.Id} {difficulty}";
                break;
            case EGameMode.ItemDungeons:
                ItemDungeon = (CItemDungeon)dungeon;
                Description = $"{translation.GetItemDungeonTitle(ItemDungeon)} {translation.GetStage()} {stageIndex + 1}/{ItemDungeonStages}";
                break;
            case EGameMode.Tutorial:
                TutorialChapter = (CTutorialChapter)dungeon;
                break;
        }

        foreach (var cell in CellsOf(fightLayout))
            HeroPositions.TryAdd(cell, null);
    }

    public void SetArenaData(Dictionary<ECellType, CHero?> heroes, int stageIndex, EFightLayout fightLayout, EMissionPayment paymentMethod)
    {
        SetCommonData(heroes, stageIndex, fightLayout, EGameMode.Arena, paymentMethod);
        Description = translation.GetText($"GameMode.{(int)EGameMode.Arena}.Name") ?? "";
    }

    /// <summary>The order of the formation is not set up anew.</summary>
    public void SetHeroOnPosition(ECellType cellType, CHero? hero) => HeroPositions[cellType] = hero;

    /// <summary>A run of several fights goes on, and so do the party's places and the count of defeats.</summary>
    public void ResetData()
    {
        (Chapter, ItemDungeon, Heroes, Description) = (null, null, null, "");
        (PlayerGameMode, CurrentLayout, StageIndex, PaymentMethod) = (EGameMode.None, EFightLayout.None, 0, EMissionPayment.None);
    }

    public void SetMultiBattleData(CMultiBattleSettings settings) => MultiBattleSettings = settings;

    public void ResetMultiBattleData()
    {
        settings.BatterySavingModeEnabled.Value = false;
        MultiBattleSettings = null;
    }

    /// <param name="isNewStage">It had never been won before.</param>
    public void CompleteStage(bool isNewStage, EFightFinishType fightFinishType)
    {
        if (isNewStage && fightFinishType == EFightFinishType.Lose)
            CountDefeatNewStages++;
    }

    public void ResetCountDefeatStages() => CountDefeatNewStages = 0;

    public CDungeon? GetDungeon() => PlayerGameMode switch
    {
        EGameMode.ItemDungeons => ItemDungeon,
        EGameMode.Campaign => Chapter,
        _ => null,
    };

    public CCampaignDifficulty? GetDifficulty() => PlayerGameMode == EGameMode.Campaign ? Chapter?.Difficulty : null;

    private void SetCommonData(Dictionary<ECellType, CHero?> heroes, int stageIndex, EFightLayout fightLayout, EGameMode gameMode, EMissionPayment paymentMethod)
    {
        ResetData();
        (HeroPositions, StageIndex, CurrentLayout, PlayerGameMode, PaymentMethod) = (heroes, stageIndex, fightLayout, gameMode, paymentMethod);
        Heroes = fightLayout switch
        {
            EFightLayout.FiveManLayout => Array.ConvertAll(FiveCells, heroes.GetValueOrDefault),
            EFightLayout.ThreeManLayout => GetThreeHeroes(heroes),
            _ => null,
        };
    }

    /// <summary>Heroes whose cells a small formation does not have take the places that are left.</summary>
    private static CHero?[] GetThreeHeroes(Dictionary<ECellType, CHero?> heroes)
    {
        var party = Array.ConvertAll(ThreeCells, heroes.GetValueOrDefault);
        var others = new Queue<CHero?>(AllCells.Except(ThreeCells).Where(heroes.ContainsKey).Select(cell => heroes[cell]));
        for (var i = 0; i < party.Length; i++)
        {
            if (party[i] == null && others.TryDequeue(out var hero))
                party[i] = hero;
        }
        return party;
    }

    private static ECellType[] CellsOf(EFightLayout layout) => layout switch
    {
        EFightLayout.FiveManLayout => FiveCells,
        EFightLayout.ThreeManLayout => ThreeCells,
        _ => [],
    };
}
