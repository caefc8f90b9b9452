namespace ServerData;

/// <summary>A competitor in a league.</summary>
public sealed class CCompetitionPlayerTransportData(
    string name, int points, long pointsChangeTime, string publicUid, EAvatarId avatar, bool isOnline)
{
    public string Name { get; private set; } = name;
    public bool IsOnline { get; private set; } = isOnline;
    public int Points { get; private set; } = points;
    public long PointsChangeTime { get; private set; } = pointsChangeTime;
    public string PublicUid { get; private set; } = publicUid;
    public EAvatarId Avatar { get; private set; } = avatar;

    /// <summary>Looks the same to other players. When the points changed does not matter.</summary>
    public bool IsEqual(CCompetitionPlayerTransportData player) =>
        Points == player.Points && Name == player.Name && PublicUid == player.PublicUid
        && Avatar == player.Avatar && IsOnline == player.IsOnline;
}
