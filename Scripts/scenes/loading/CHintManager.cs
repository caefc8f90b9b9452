/*
 * Draws one hint by weight from the most urgent type that has a showable one. CLoadingScreen hides
 * all hints as it starts to appear and calls ShowHint once it covers everything.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>Chooses a hint for each time that the player has to wait.</summary>
public sealed class CHintManager : Component
{
    /// <summary>
    /// A hint of type None is missing here, so it is never chosen.
    /// </summary>
    private static readonly CHintBase.EType[] MostUrgentFirst = [CHintBase.EType.Forced, CHintBase.EType.Prioritized, CHintBase.EType.Default];

    [Authored] private List<CHintBase> hints = [];

    public void Init()
    {
        for (var i = hints.Count - 1; i >= 0; i--)
            hints[i].Init();
    }

    public void HideAllHints()
    {
        foreach (var hint in hints)
            hint.Show(false);
    }

    public void ShowHint()
    {
        var candidates = hints.Where(hint => hint.CanShow).Reverse().ToList();
        foreach (var type in MostUrgentFirst)
        {
            // With no Forced candidate but one Prioritized, the draw stops there and Default hints
            // are not considered.
            if (!candidates.Exists(hint => hint.Type == type))
                continue;

            CWeightedProbability.GetRandomItem(candidates, hint => hint.Type == type)?.Show(true);
            return;
        }
    }
}
