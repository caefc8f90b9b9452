/*
 * Picks the active season by date and lets the activators show or hide their objects by it. Init
 * sets the static ActiveSeason, which CSeasonActivator compares with its own;
 * FindAndRefreshAllSeasonalObjectsInScene then collects the activators and applies it. Regained
 * focus repeats the choice, and the same activators are refreshed only if the season has changed.
 */
using Engine;

namespace VornEngine;

/// <summary>Knows today's season and looks again whenever the player comes back to the game.</summary>
public sealed class CSeasonManager : Component
{
    private CSeasonActivator[] allSeasonActivators = [];
    private CSeason[] allSeasons = [];

    static CSeasonManager() => StaticState.OnRestart(() => ActiveSeason = ESeason.None);

    public static ESeason ActiveSeason { get; private set; }

    /// <summary>Objects that are there already change with <see cref="FindAndRefreshAllSeasonalObjectsInScene"/>.</summary>
    /// <param name="allSeasons">Where two overlap, the first one wins.</param>
    public void Init(CSeason[] allSeasons)
    {
        // Runs before anything is stored, so a refused list leaves the former seasons in place.
        CheckSeasons(allSeasons);
        this.allSeasons = allSeasons;
        ActiveSeason = GetActiveSeason();
    }

    public void FindAndRefreshAllSeasonalObjectsInScene()
    {
        // Inactive ones are included because activators switch their own objects off and must be
        // found to show them again.
        allSeasonActivators = Objects.FindAll<CSeasonActivator>(inactive: true);
        RefreshAllSeasonalObjects();
    }

    protected override void OnFocus(bool hasFocus)
    {
        if (!hasFocus)
            return;

        var season = GetActiveSeason();
        if (season == ActiveSeason)
            return;

        ActiveSeason = season;
        RefreshAllSeasonalObjects();
    }

    private static void CheckSeasons(CSeason[] seasons)
    {
        // CSeason builds its dates in the current year, and 29 February would throw in 2025, for
        // instance.
        if (Array.Find(seasons, season => season.From.IsLeapDay || season.To.IsLeapDay) is not { } season)
            return;

        CEngineDebug.LogError($"Sezona {season.Id} ma nastaveny zaciatok, alebo koniec na 29.2. Tento den neni kazdy rok!");
        CEngineDebug.LogError($"Sezona {season.Id} ma v CConfigGame nastaveny nevalidny datum!");
        throw new ArgumentOutOfRangeException(nameof(seasons), season.Id, "A season begins or ends on a day that not every year has");
    }

    private ESeason GetActiveSeason() => Array.Find(allSeasons, season => season.IsActive)?.Id ?? ESeason.None;

    private void RefreshAllSeasonalObjects()
    {
        foreach (var activator in allSeasonActivators)
        {
            // An activator may have been destroyed since the search.
            if (activator.Exists())
                activator.TrySetActive();
        }
    }
}
