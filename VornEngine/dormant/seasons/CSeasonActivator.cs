using Engine;

namespace VornEngine;

/// <summary>Shows its object only in one season, or only outside all seasons.</summary>
public sealed class CSeasonActivator : Component
{
    [Authored] private ESeason season;

    public void TrySetActive() => Object.SetActive(season == CSeasonManager.ActiveSeason);
}
