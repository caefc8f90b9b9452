using Engine;

namespace Client;

/// <summary>Compares this game's version with the lowest one that may play.</summary>
public static class CGameVersion
{
    public enum EOurActualVersionType
    {
        None = 0,
        Unreleased = 1,
        Actual = 2,
        Older = 3,
    }

    public static bool IsVersionActual(string onlineMinimumVersion) => CompareGameVersions(onlineMinimumVersion) != EOurActualVersionType.Older;

    /// <summary>None when one of the two is no version.</summary>
    public static EOurActualVersionType CompareGameVersions(string onlineMinimumVersion)
    {
        if (!Version.TryParse(onlineMinimumVersion, out var minimum) || !Version.TryParse(App.Version, out var own))
            return EOurActualVersionType.None;

        return minimum.CompareTo(own) switch
        {
            < 0 => EOurActualVersionType.Unreleased,
            0 => EOurActualVersionType.Actual,
            _ => EOurActualVersionType.Older,
        };
    }
}
