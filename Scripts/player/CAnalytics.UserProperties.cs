/*
 * Describes the player to the statistics as pairs of a key and a text. The public setters choose
 * the key and shape the value, then pass it to SetUserProperty, whose object overload turns it
 * into text for the string one. SetNeutralUserProperties runs through the same setters, so a
 * property added here needs a neutral value there too.
 */
using System.Globalization;
using ServerData;

namespace Client;

/// <summary>What sets a player apart from others.</summary>
public partial class CAnalytics
{
    private const int TopHeroes = 5;

    public void SetPlayerLevelUserProperty(int playerLevel) => SetUserProperty("Level", playerLevel);

    public void SetGoldUserProperty(int gold) => SetUserProperty("Gold", gold);

    public void SetHcUserProperty(int hc) => SetUserProperty("Hc", hc);

    /// <param name="stageIndex">-1 before the first one.</param>
    public void SetHighestCompletedCampaignStageUserProperty(ECampaignDifficultyId campaignDifficultyId, ECampaignChapterId campaignChapterId, int stageIndex)
    {
        SetUserProperty("Difficulty", campaignDifficultyId);
        SetUserProperty("Chapter", campaignChapterId);
        // Counts completed stages instead of indexes: -1 is sent as 0, and index 0 as 1.
        SetUserProperty("Stage", stageIndex + 1);
    }

    public void SetHeroesPowerUserProperty(IReadOnlyList<CHero> heroes)
    {
        SetUserProperty("TotalHeroesPower", heroes.Sum(hero => hero.Power));
        // With fewer than five heroes this equals the total. Powers of 10, 20, 30, 40, 50 and 60
        // give 210 in total and 200 here.
        SetUserProperty("TopHeroesPower", heroes.OrderByDescending(hero => hero.Power).Take(TopHeroes).Sum(hero => hero.Power));
    }

    public void SetPlayerDivisionUserProperty(EDivisionId divisionId) => SetUserProperty("DivisionId", divisionId);

    public void SetGraphicsQualityUserProperty(EQuality quality) => SetUserProperty("GraphicsQuality", quality);

    public void SetMaxFpsUserProperty(EFpsLock fpsLock) => SetUserProperty("MaxFps", fpsLock switch
    {
        EFpsLock.Fps15 => "15",
        EFpsLock.Fps30 => "30",
        EFpsLock.Fps60 => "60",
        EFpsLock.Max => "Max",
        _ => "None",
    });

    public void SetScreenResolutionUserProperty(int width, int height) => SetUserProperty("ScreenResolution", $"{width}x{height}");

    /// <param name="systemMemory">In megabytes.</param>
    public void SetSystemMemoryUserProperty(int systemMemory) => SetUserProperty("SystemMemory", systemMemory);

    /// <summary>
    /// The invariant culture keeps the text the same on every device, and enums go out by name. The
    /// converted value is a string, so the call picks the string overload and does not come back
    /// here.
    /// </summary>
    private void SetUserProperty(string key, object value) => SetUserProperty(key, Convert.ToString(value, CultureInfo.InvariantCulture)!);

    /// <summary>So that nobody is counted without one of them.</summary>
    private void SetNeutralUserProperties()
    {
        SetPlayerLevelUserProperty(0);
        SetGoldUserProperty(0);
        SetHcUserProperty(0);
        SetHighestCompletedCampaignStageUserProperty(ECampaignDifficultyId.None, ECampaignChapterId.None, -1);
        // An empty list makes both power sums 0.
        SetHeroesPowerUserProperty([]);
        SetPlayerDivisionUserProperty(EDivisionId.None);
        SetGraphicsQualityUserProperty(EQuality.None);
        SetMaxFpsUserProperty(EFpsLock.None);
        SetScreenResolutionUserProperty(0, 0);
        SetSystemMemoryUserProperty(0);
    }
}
