/*
 * Holds one competitor of the league in two stages: the constructor copies what the league list
 * brings, and SetDetail later fills in the rest. CPlayerLeague builds new objects whenever it
 * receives the list, so details set on the earlier ones do not carry over.
 */
using ServerData;
using VornEngine;

namespace Client;

/// <summary>A competitor in the player's league. The details come only when the player asks for them.</summary>
public sealed class CCompetitionPlayer(CCompetitionPlayerTransportData data)
{
    /// <summary>Chosen by that player: escape it where it is shown.</summary>
    public string Name { get; } = data.Name;

    public bool IsOnline { get; } = data.IsOnline;
    public int Points { get; } = data.Points;
    public long PointsChangeTime { get; } = data.PointsChangeTime;
    public string PublicUid { get; } = data.PublicUid;
    public EAvatarId Avatar { get; } = data.Avatar;

    /// <summary>
    /// Check this before showing the properties below: until SetDetail has run they hold only
    /// defaults, such as a power of 0, which look like real values.
    /// </summary>
    public bool HasDetail { get; private set; }
    public string CountryCode { get; private set; } = "";
    public EPlatform Platform { get; private set; }
    public EDivisionId HighestAchievedDivision { get; private set; }
    public float TopPower { get; private set; }
    public float TotalPower { get; private set; }
    public int HeroCount { get; private set; }
    public int FirstPlacesInLeague { get; private set; }

    public void SetDetail(CCompetitionPlayerDetailTransportData detail)
    {
        HasDetail = true;
        CountryCode = detail.CountryCode;
        Platform = detail.Platform;
        HighestAchievedDivision = detail.HighestAchievedDivision;
        TopPower = detail.TopPower;
        TotalPower = detail.TotalPower;
        HeroCount = detail.HeroCount;
        FirstPlacesInLeague = detail.FirstPlacesInLeague;
    }
}
