using Engine;
using ServerData;
using static Client.CAnalytics;

namespace Client;

/// <summary>
/// Sends a party into a fight: pays for it, remembers who went where, goes to the stage's place and tells the server. Nobody waits
/// for the server's answer. Whether the player may and can go, and what happens when he cannot, is the screens' part.
/// </summary>
public sealed class CFightStarter(
    CPlayer player, CServerHits serverHits, CSceneManager sceneManager, CPlayTimeCounter playTimeCounter,
    CAnalytics analytics, CErrorMessageManager errorMessageManager)
{
    private CFightInfo FightInfo => player.CurrentFightInfo;

    /// <summary>Starts a fight for which the player has just chosen the party. Its place remembers the choice.</summary>
    /// <param name="party">Is kept, and gets an entry for every cell of the stage's formation.</param>
    /// <param name="multiBattle">The run that begins with this fight. It costs a ticket.</param>
    /// <param name="costsFrom">Where the costs fly away from; they don't without.</param>
    /// <returns>False if the player cannot pay. Then nothing has changed.</returns>
    public bool TryStart(
        CStage stage, Dictionary<ECellType, CHero?> party, EMissionPayment payment, CMultiBattleSettings? multiBattle = null, Transform? costsFrom = null)
    {
        SCurrency[] costs = multiBattle == null ? GetCosts(stage, payment) : [new SCurrency(ECurrencyId.MultiBattle, 1), .. GetCosts(stage, payment)];
        if (!player.PlayerCurrencies.TryToSpendCurrencies(ECurrencyChangedSource.Fight, costsFrom, endPosition: null, costs))
            return false;

        // A fight by itself ends whatever ran before.
        if (multiBattle != null)
            FightInfo.SetMultiBattleData(multiBattle);
        else if (FightInfo.MultiBattleSettings != null)
            FightInfo.ResetMultiBattleData();
        RememberParty(stage, ToHeroes(party), isMultiBattle: multiBattle != null);
        Begin(stage, party, payment, costs, isPartyChosen: true);
        return true;
    }

    /// <summary>Starts another fight right after one, with the party as it is by now. A run of fights goes on.</summary>
    /// <inheritdoc cref="TryStart"/>
    /// <param name="onLoaded">Its place is there.</param>
    public bool TryGoOn(CStage stage, Dictionary<ECellType, CHero?> party, EMissionPayment payment, Action? onLoaded = null)
    {
        var costs = GetCosts(stage, payment);
        if (!player.PlayerCurrencies.TryToSpendCurrencies(costs, ECurrencyChangedSource.Fight))
            return false;

        Begin(stage, party, payment, costs, isPartyChosen: false, onLoaded);
        return true;
    }

    private static SCurrency[] GetCosts(CStage stage, EMissionPayment payment) =>
        payment is EMissionPayment.Energy or EMissionPayment.Hc ? [.. stage.EntryCosts] : [];

    private static CDungeonHero[] ToHeroes(Dictionary<ECellType, CHero?> party) =>
        [.. party.Where(place => place.Value != null).Select(place => new CDungeonHero(place.Value!.Uid, place.Key))];

    private void RememberParty(CStage stage, CDungeonHero[] heroes, bool isMultiBattle)
    {
        if (stage is CArenaStage)
            player.GameModes.Arena.SetupNewAttackHeroes(heroes);
        else if (isMultiBattle)
            ((CFixedStage)stage).Dungeon.SetMultiBattleHeroes(heroes);
        else
            ((CFixedStage)stage).Dungeon.SetHeroes(heroes);
    }

    private void Begin(CStage stage, Dictionary<ECellType, CHero?> party, EMissionPayment payment, SCurrency[] costs, bool isPartyChosen, Action? onLoaded = null)
    {
        var isMissionCompleted = player.Count(CDeeds.EnergySpent(costs.Count(cost => cost.Id == ECurrencyId.Energy)));
        if (isPartyChosen && stage is not CArenaStage)
            isMissionCompleted |= player.Count(CDeeds.LessonDone(ETutorialSequenceId.FirstSummoning));

        player.CompleteTasks.canShowTasks = false;
        // In a run only the first fight can have bought its energy.
        FillFightInfo(stage, party, FightInfo.MultiBattleSettings == null ? payment : EMissionPayment.Energy);
        isMissionCompleted |= player.Count(CDeeds.FightStarted(FightInfo.PlayerGameMode));
        if (FightInfo.MultiBattleSettings != null)
            isMissionCompleted |= player.Count(CDeeds.MultiBattleFightStarted());
        sceneManager.LoadStage(stage, FightInfo.Heroes!, stage is CTutorialStage, onLoaded);
        SendRequest(stage, ToHeroes(party), payment, isPartyChosen, isMissionCompleted);
    }

    /// <summary>Also notes where the player fought last, which is where the screens of the game mode begin.</summary>
    private void FillFightInfo(CStage stage, Dictionary<ECellType, CHero?> party, EMissionPayment payment)
    {
        switch (stage)
        {
            case CCampaignStage { CampaignChapter: var chapter }:
                player.GameModes.Campaign.SetLastPlayedStage(chapter.Difficulty.Id, chapter.Id, stage.Index);
                FightInfo.SetData(party, chapter, stage.Index, stage.FightLayout, EGameMode.Campaign, payment);
                break;
            case CDungeonStage { ItemDungeon: var dungeon }:
                player.GameModes.ItemDungeons.SetLastPlayedStage(dungeon.Id, stage.Index);
                FightInfo.SetData(party, dungeon, stage.Index, stage.FightLayout, EGameMode.ItemDungeons, payment);
                break;
            case CTutorialStage tutorialStage:
                FightInfo.SetData(party, tutorialStage.Dungeon, stage.Index, stage.FightLayout, EGameMode.Tutorial, payment);
                break;
            default:
                FightInfo.SetArenaData(party, stage.Index, stage.FightLayout, payment);
                break;
        }
    }

    private void SendRequest(CStage stage, CDungeonHero[] heroes, EMissionPayment payment, bool isPartyChosen, bool isMissionCompleted)
    {
        var run = FightInfo.MultiBattleSettings;
        var settings = run == null ? null : new CBaseMultiBattleSettingsTransportData(
            run.MaxCountFights, run.UseCrystalsToAutoRefillEnergy, run.StopMultiBattleWhenYouLoseFight, run.StopMultiBattleWhenAllHeroesReachMaxLevel);
        // Paying may have started the energy's clock anew.
        var request = new CStartFightHitRequest(
            FightInfo.PlayerGameMode, FightInfo.ItemDungeon?.Id ?? default, FightInfo.GetDifficulty()?.Id ?? default, FightInfo.Chapter?.Id ?? default,
            ((stage as CTutorialStage)?.Dungeon as CTutorialChapter)?.Id ?? default, stage.Index, heroes, payment, settings, playTimeCounter.GetTotalPlayTimeSeconds(),
            player.PlayerCurrencies.LastEnergyRefreshTimestamp, isPartyChosen);
        var wasCompleted = stage.IsCompleted;
        serverHits.Hit<CStartFightHitRequest, CStartFightHitResponse>(request)
            .SuccessCallback(_ =>
            {
                player.ReportMission(isMissionCompleted);
                if (isPartyChosen && run != null)
                {
                    SaveRun(stage, request);
                    ReportRun(stage, request, run);
                }
                Report(stage, request, wasCompleted);
            })
            .ErrorCallback(OnRefusal)
            .Go();
    }

    /// <summary>The screen of the next run begins with these settings.</summary>
    private void SaveRun(CStage stage, CStartFightHitRequest request)
    {
        var settings = request.BaseMultiBattleSettingsTransportData!;
        if (stage is CCampaignStage)
        {
            Save(player.GameModes.Campaign)
                .SetLastPlayedCampaignStage(request.DifficultyId, request.ChapterId, stage.Index);
        }
        else
        {
            Save(player.GameModes.ItemDungeons)
                .SetLastPlayedItemDungeonStage(request.ItemDungeonId, stage.Index);
        }

        CMultiBattleData Save<TDungeonId>(CPlayerGameMode<TDungeonId> mode) where TDungeonId : struct, Enum
        {
            mode.SetMultiBattleValues(
                settings.CountFights, settings.UseCrystalsToAutoRefillEnergy, settings.StopMultiBattleWhenYouLoseFight,
                settings.StopMultiBattleWhenAllHeroesReachMaxLevel);
            return mode.MultiBattleData!;
        }
    }

    private void ReportRun(CStage stage, CStartFightHitRequest request, CMultiBattleSettings run) => analytics.MultiBattleStart(
        request.GameMode, request.DifficultyId, ((CFixedStage)stage).Dungeon, stage.Index, run.MaxCountFights, run.UseCrystalsToAutoRefillEnergy,
        run.StopMultiBattleWhenYouLoseFight, run.StopMultiBattleWhenAllHeroesReachMaxLevel, run.CountQueueHeroes);

    private void Report(CStage stage, CStartFightHitRequest request, bool wasCompleted)
    {
        if (stage is not CArenaStage { IsBotEnemy: var isBot })
        {
            analytics.FightStart(
                request.GameMode, request.ItemDungeonId, request.ChapterId, request.TutorialChapterId, stage.Index, request.DifficultyId, wasCompleted,
                request.BaseMultiBattleSettingsTransportData != null);
            return;
        }

        var (arena, league) = (player.GameModes.Arena, player.League);
        analytics.ArenaFightStart(
            league.Division, CGameValuesConfig.ArenaConfig.WinStreaks[arena.WinStreak], league.GetPlayerPosition(), league.GetLeagueDay(), isBot,
            arena.GetCountRemainingStage());
    }

    /// <summary>The dialog decides what follows. The fight that is under way cannot be finished.</summary>
    private void OnRefusal(EErrorState error)
    {
        FightInfo.ResetMultiBattleData();
        errorMessageManager.ShowErrorState(error);
    }
}
