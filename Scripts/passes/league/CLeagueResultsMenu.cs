using Engine;
using ServerData;

namespace Client;

/// <summary>How the last league has ended. Whoever has seen it gets the reward and begins the next one.</summary>
public sealed class CLeagueResultsMenu : CMenu
{
    private CPlayer player = null!;
    private CMainMenuManager menuManager = null!;
    private CQrTranslation translation = null!;
    private CLeagueClaimer claimer = null!;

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
            claimer.Claim(playerRank, rewardIcon.Transform, menuManager.OpenLeagueChangeMenu);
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

    private void Ctor(CPlayer player, CMainMenuManager menuManager, CQrTranslation translation, CLeagueClaimer claimer)
    {
        this.player = player;
        this.menuManager = menuManager;
        this.translation = translation;
        this.claimer = claimer;
    }
}
