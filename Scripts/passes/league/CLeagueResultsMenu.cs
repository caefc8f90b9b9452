using Engine;
using ServerData;

namespace Client;

/// <summary>How the last league has ended. Whoever has seen it gets the reward and begins the next one.</summary>
public sealed class CLeagueResultsMenu : CMenu
{
    private CPlayer player = null!;
    private CServerHits serverHits = null!;
    private CPlayTimeCounter playTimeCounter = null!;
    private CMainMenuManager menuManager = null!;
    private CAnalytics analytics = null!;
    private CQrTranslation translation = null!;

    /// <summary>From 1.</summary>
    private int playerRank;

    [Authored] private ScrollView scroll = null!;
    [Authored] private CLeagueRankingList rankings = null!;
    [Authored] private Label placeText = null!;
    [Authored] private Label rewardText = null!;

    /// <summary>The respect points fly from there.</summary>
    [Authored] private Image rewardIcon = null!;

    public void CloseMenu() => QueuCloseThisMenu();

    protected override void MenuOpenStart()
    {
        base.MenuOpenStart();
        SetupList(player.League.Players!, player.League.Division);
    }

    protected override void MenuCloseStart()
    {
        base.MenuCloseStart();
        if (player.League.IsEnded)
            SendClaimHit();
    }

    /// <param name="sortedPlayers">As the server has ranked them: who came to the same points earlier is ahead.</param>
    private void SetupList(CCompetitionPlayer[] sortedPlayers, EDivisionId division)
    {
        playerRank = Array.FindIndex(sortedPlayers, competitor => competitor.PublicUid == player.BaseInfo.PublicUid) + 1;
        rankings.SetupList(sortedPlayers, GetReward);
        placeText.Text = translation.GetText("League.Results.Place", playerRank);
        rewardText.Text = CFormatter.GetNumber(GetReward(playerRank - 1), "n");
        scroll.NormalizedPosition = new(0, 1);

        int GetReward(int rank) => CGameValuesConfig.LeaguesConfig.GetLeagueRespectReward(rank, division);
    }

    private void SendClaimHit() =>
        serverHits.Hit<CGetLeagueRewardRequest, CGetLeagueRewardResponse>(new(playTimeCounter.GetTotalPlayTimeSeconds()))
            .SuccessCallback(HitResponse)
            .Go();

    private void HitResponse(CGetLeagueRewardResponse response)
    {
        var (previousDivision, division) = (player.League.Division, response.NewLeague.CurrentLeague);
        player.GameModes.Arena.ClearEnemies();
        player.LeaguePassRewards.SetupTransportData(response.LeaguePassRewards);
        player.PlayerCurrencies.AddCurrency(
            new SCurrency(ECurrencyId.RespectPoint, response.FinalRespectReward), rewardIcon.Transform, null, CAnalytics.ECurrencyChangedSource.LeagueEnd);
        menuManager.OpenLeagueChangeMenu(previousDivision, division);
        player.League.SetupTransportData(response.NewLeague);

        var isHigher = CGameValuesConfig.Divisions.IsLeagueHigherThan(division, previousDivision);
        var isLower = CGameValuesConfig.Divisions.IsLeagueLowerThan(division, previousDivision);
        analytics.LeagueEnd(previousDivision, playerRank, isHigher ? 1 : isLower ? -1 : 0);
        if ((isHigher || division == CDivisionsConfig.HighestDivision) && player.Count(CDeeds.LeagueWon()))
            player.ProgressionQuests.SendCompletedProgressionQuestToAnalytics();
    }

    private void Ctor(
        CPlayer player, CServerHits serverHits, CPlayTimeCounter playTimeCounter, CMainMenuManager menuManager, CAnalytics analytics, CQrTranslation translation)
    {
        this.player = player;
        this.serverHits = serverHits;
        this.playTimeCounter = playTimeCounter;
        this.menuManager = menuManager;
        this.analytics = analytics;
        this.translation = translation;
    }
}
