/*
 * Shows the competitors of the player's league by points, the player's own row and the time left.
 * OnUpdate compares the league's players and validity with what was last shown and calls Setup
 * when they differ. A click on a row brings a public uid to ShowPlayerDetail, which opens the
 * details if the competitor has them and otherwise asks the server first.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>The ranking of the player's league. It follows the league by itself.</summary>
public sealed class CLeagueRankingTabContent : Component
{
    private CPlayer player = null!;
    private CServerHits serverHits = null!;
    private CPlayTimeCounter playTimeCounter = null!;
    private CMainMenuManager menuManager = null!;
    private CQrTranslation translation = null!;
    private CDivisionConfigManager divisionConfigManager = null!;
    /// <summary>
    /// Arrays are compared by reference, so a new array of players leads to Setup, while a change
    /// inside the same array does not.
    /// </summary>
    private (CCompetitionPlayer[]? Players, bool IsRunning) shown;
    /// <summary>
    /// While this is set, ShowPlayerDetail ignores clicks, so a second click sends no second
    /// request.
    /// </summary>
    private bool isAsking;

    [Authored] private Image trophyImage = null!;
    [Authored] private Label divisionText = null!;
    [Authored] private CTimeDisplay timeDisplay = null!;
    [Authored] private Button rewardsButton = null!;

    /// <summary>What only matters while points can be won.</summary>
    [Authored] private SceneObject tabsContentUser = null!;

    [Authored] private CLeagueRankingList rankings = null!;

    /// <summary>The player's own place, which is always in sight.</summary>
    [Authored] private CLeagueRankingPlayer playerRanking = null!;

    /// <summary>Also tells more about a competitor whose details the player has seen already.</summary>
    public void ShowPlayerDetail(string publicUid)
    {
        // Nothing happens while a request is under way, while the league is locked, or for a uid
        // that is not in the league. A missing list of players counts as an empty one.
        if (isAsking || player.League.IsLocked || Array.Find(player.League.Players ?? [], player => player.PublicUid == publicUid) is not { } competitor)
            return;

        if (competitor.HasDetail)
        {
            menuManager.OpenCompetitionDetailMenu(competitor);
            return;
        }

        isAsking = true;
        serverHits.Hit<CGetLeaguePlayerDetailRequest, CGetLeaguePlayerDetailResponse>(new(publicUid, playTimeCounter.GetTotalPlayTimeSeconds()))
            .SuccessCallback(response =>
            {
                isAsking = false;
                // The details stay with the competitor, so the next click on the same one finds
                // HasDetail set and needs no request.
                competitor.SetDetail(response.PlayerDetail);
                // The player may look at another screen by now.
                if (menuManager.GetMenu<CLeagueMenu>(EMenuId.LeagueMenu) is { MenuState: EMenuState.Opened })
                    menuManager.OpenCompetitionDetailMenu(competitor);
            })
            .Go();
    }

    protected override void OnUpdate()
    {
        if (shown != (player.League.Players, player.League.IsValid))
            Setup();
    }

    private void Setup()
    {
        var league = player.League;
        shown = (league.Players, league.IsValid);
        tabsContentUser.SetActive(league.IsValid);
        // Runs to the lock, when the ranking stops, and not to the league's end, which
        // CLeagueExpiredMenu shows.
        timeDisplay.SetTime(league.LockTime);
        // Without a division there is no config to look up, so the picture and the text stay as
        // they are.
        if (league.Division != EDivisionId.None)
            (trophyImage.Sprite, divisionText.Text) = (divisionConfigManager.GetConfig(league.Division)!.TrophyIcon, translation.GetDivision(league.Division));

        // The sort works on a copy and leaves the league's own array alone. It is stable: points
        // of 50, 80 and 50 give 80 first, then the two with 50 in the order they had before.
        CCompetitionPlayer[] competitors = [.. (league.Players ?? []).OrderByDescending(competitor => competitor.Points)];
        rankings.SetupList(competitors);
        // This is -1 when the player is not among the competitors, and then the own row is hidden.
        var place = Array.FindIndex(competitors, competitor => competitor.PublicUid == player.BaseInfo.PublicUid);
        playerRanking.Object.SetActive(place >= 0);
        if (place >= 0)
            playerRanking.Setup(competitors[place], place, competitors.Length);
    }

    private void Ctor(
        CPlayer player, CServerHits serverHits, CPlayTimeCounter playTimeCounter, CMainMenuManager menuManager, CQrTranslation translation,
        CDivisionConfigManager divisionConfigManager)
    {
        this.player = player;
        this.serverHits = serverHits;
        this.playTimeCounter = playTimeCounter;
        this.menuManager = menuManager;
        this.translation = translation;
        this.divisionConfigManager = divisionConfigManager;
        Listen(rewardsButton.Click, menuManager.OpenLeagueRewardsMenu);
        Listen(rankings.OnClick, ShowPlayerDetail);
        Listen(playerRanking.OnClick, ShowPlayerDetail);
    }
}
