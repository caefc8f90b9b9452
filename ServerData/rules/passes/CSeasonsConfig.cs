/*
 * Holds the fixed lengths and starting times of hero-pass seasons, with a separate set for
 * development.
 */
namespace ServerData;

/// <summary>The seasons of the hero pass.</summary>
public static class CSeasonsConfig
{
    public const int HERO_PASS_SEASON_DURATION_IN_DAYS = 14;
    public const int HeroPassSeasonDurationInSecs = HERO_PASS_SEASON_DURATION_IN_DAYS * CTime.SecondsPerDay;
    /// <summary>
    /// Two days, against the fourteen above.
    /// </summary>
    public const int DEVELOP_HERO_PASS_SEASON_DURATION_IN_SECONDS = 172800;

    /// <summary>
    /// Midnight with an unspecified kind: the value itself does not say whether it is UTC or local
    /// time.
    /// </summary>
    public static readonly DateTime StartFirstSeasonTime = new(2023, 9, 1);
    public static readonly DateTime StartDevelopFirstSeasonTime = new(2023, 9, 20);
}
