/*
 * Simulates 1000 campaigns of 2246 draws each in one loop at start, then logs the average number
 * of hits per campaign, its fraction dropped by integer division.
 */
using Engine;
using VornEngine;

/// <summary>Estimates how many scrolls a campaign brings.</summary>
public sealed class CampaignScrollProbability : Component
{
    private const int Runs = 1000, Draws = 2246;
    private const float Chance = 0.3254408f;

    protected override void OnStart()
    {
        var hits = 0;
        for (var i = 0; i < Runs * Draws; i++)
            if (SharedRandom.Value < Chance)
                hits++;
        EngineLog.Write(LogType.Log, $"{hits / Runs}", this);
    }
}
