using Quellrun.Server;
using ServerData;

namespace Client;

/// <summary>The fights against teams of other players. Each victory in a row is worth more.</summary>
public sealed class CArena(
    CPlayer player, CHero.Factory heroFactory, IReward.Factory rewardFactory, CServerHits serverHits, CPlayTimeCounter playTimeCounter,
    CAnalytics analytics) : CPlayerGameMode
{
    private readonly CServerWaitingScreenToken serverWaitingScreenToken = new();

    public CArenaDefense Defense { get; private set; } = null!;

    /// <summary>From the weakest to the strongest. Null between two leagues.</summary>
    public CArenaEnemy[]? Enemies { get; private set; }

    /// <summary>The step of the rewards that the next victory gives.</summary>
    public int WinStreak { get; private set; }

    /// <summary>When the opponents were chosen, in unix seconds.</summary>
    public long LastRefreshTime { get; private set; }

    /// <summary>The party that last attacked.</summary>
    public CDungeonHero[] AttackHeroes { get; private set; } = [];

    public CArenaDefenceStatistic Statistics { get; private set; } = null!;

    /// <summary>What the last defeat has ended.</summary>
    public int LostWinStreak { get; private set; }

    /// <summary>The step before the last victory.</summary>
    public int PreviousWinStreak { get; private set; }

    private static CArenaConfig Config => CGameValuesConfig.ArenaConfig;

    public void SetupTransportData(CArenaTransportData data)
    {
        Defense = new CArenaDefense(player, data.Defense);
        Statistics = new CArenaDefenceStatistic(data.DefenseStatistic);
        SetupEnemies(data.Enemies);
        WinStreak = PreviousWinStreak = data.WinStreak;
        LastRefreshTime = data.LastRefreshTime;
        AttackHeroes = Array.ConvertAll(data.AttackHeroes, hero => new CDungeonHero(hero.HeroUid, hero.Cell));
        SetGameValues(data.UseAutoplay, data.SpeedIndex);
    }

    /// <param name="heroes">Null for an empty cell.</param>
    public void SetupNewDefence(IReadOnlyDictionary<ECellType, CHero?> heroes)
    {
        var isMissionCompleted = player.Count(CDeeds.ArenaDefenceSet());
        Defense.Setup(heroes);
        serverHits.Hit<CArenaSetupDefenceRequest, CArenaSetupDefenceResponse>(new(Defense.GetDefenceHeroes(), TodayPlayTime), serverWaitingScreenToken)
            .SuccessCallback(_ => player.ReportMission(isMissionCompleted))
            .Go();
    }

    /// <summary>Asks for new opponents, which the caller has paid for. Without a defence nobody can take part, and nothing happens.</summary>
    public void GenerateNewEnemies(IPrice.Factory priceFactory, EArenaRefreshPayment refreshPayment, Action? callback)
    {
        if (!Defense.IsSet)
            return;

        var request = new CArenaGenerateEnemiesRequest(refreshPayment, TodayPlayTime);
        var isMissionCompleted = player.Count(CDeeds.ArenaOpponentsRefreshed());
        serverHits.Hit<CArenaGenerateEnemiesRequest, CArenaGenerateEnemiesResponse>(request, serverWaitingScreenToken)
            .SuccessCallback(response =>
            {
                player.ReportMission(isMissionCompleted);
                var currency = response.RefreshPayment == EArenaRefreshPayment.Currency
                    ? ((CCurrencyPrice)priceFactory.Create(Config.RefreshCurrencyCost)).Currency.Id
                    : ECurrencyId.None;
                analytics.RefreshArenaEnemies(GetCountRemainingStage(), response.RefreshPayment, WinStreak, currency);
                SetupEnemies(response.NewEnemies);
                LastRefreshTime = response.LastGenerationTime;
                callback?.Invoke();
            })
            .Go();
    }

    public void SetupNewAttackHeroes(CDungeonHero[] heroes) => AttackHeroes = heroes;

    /// <summary>The fight against the opponent of this index.</summary>
    public CArenaStage GetStage(int stageIndex)
    {
        var enemy = FindEnemy(stageIndex);
        var points = Config.GetWinPoints(WinStreak);
        return new CArenaStage(
            enemy.Index,
            isBossStage: false,
            isBotEnemy: string.IsNullOrEmpty(enemy.Uid),
            CArenaConfig.ArenaLayout,
            [new SCurrency(ECurrencyId.ArenaEnergy, 1)],
            [Points(ECurrencyId.LeaguePoints), Points(ECurrencyId.LeaguePassPoint)],
            rewardFactory,
            [new CArenaRound(enemy.HeroesTransportData)],
            analytics,
            player);

        ServerData.CCurrencyReward Points(ECurrencyId id) => new(new SCurrency(id, points));
    }

    public void WinStage(int index)
    {
        FindEnemy(index).SetAsWon();
        PreviousWinStreak = WinStreak;
        WinStreak = Config.GetNextWinStreak(WinStreak);
    }

    public void LostStage() => (LostWinStreak, WinStreak) = (WinStreak, 0);

    /// <summary>The player has paid to go on as if the last defeat had not been.</summary>
    public void ProtectWinStreak() => WinStreak = PreviousWinStreak = LostWinStreak;

    public bool HasReachedNewWinStreak() => PreviousWinStreak < WinStreak;

    public void ClearEnemies() => Enemies = null;

    /// <summary>The opponents who are not beaten yet.</summary>
    public int GetCountRemainingStage() => Enemies?.Count(enemy => !enemy.IsWon) ?? 0;

    private long TodayPlayTime => playTimeCounter.GetTotalPlayTimeSeconds();

    private CArenaEnemy FindEnemy(int index) =>
        Enemies?.FirstOrDefault(enemy => enemy.Index == index) ?? throw new ArgumentException($"there is no opponent {index}");

    private void SetupEnemies(CArenaEnemyTransportData[] enemies) =>
        Enemies = [.. enemies.Select((enemy, index) => new CArenaEnemy(enemy, heroFactory, index)).OrderBy(enemy => enemy.Power)];
}
