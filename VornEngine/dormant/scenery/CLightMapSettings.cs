/*
 * Remembers in SetState whether the object was active and how high it stood, so that Revert can
 * restore both and then forget them.
 */
using Engine;

namespace VornEngine;

/// <summary>Lifts a scene to a height of its own while light is baked, and brings it back afterwards.</summary>
public sealed class CLightMapSettings : Component
{
    [Authored] private float yValue;
    [Authored] private bool automaticSetYValue = true;

    private float? prevPositionY;
    private bool? prevActive;

    public void SetState(int yCounter)
    {
        // Only the first call remembers; a repeated one would otherwise store the baking state and
        // height as the ones to restore.
        prevActive ??= Object.ActiveSelf;
        Object.SetActive(true);
        prevPositionY ??= Transform.Position.Y;
        // With the automatic height, counter 3 gives 600.
        MoveTo(automaticSetYValue ? yCounter * CConfigLightmapping.C_INCRESING_Y_VALUE : yValue);
    }

    public void Revert()
    {
        // Worked out before the object is switched back, since afterwards the active states would
        // be equal.
        var isReverted = prevPositionY != null || (prevActive is { } active && active != Object.ActiveSelf);
        if (prevActive is { } wasActive)
            Object.SetActive(wasActive);
        if (prevPositionY is { } height)
            MoveTo(height);
        (prevActive, prevPositionY) = (null, null);
        if (isReverted)
            EngineLog.Write(LogType.Log, "CLightMapSettings reverted", this);
    }

    private void MoveTo(float height) => Transform.Position = Transform.Position with { Y = height };
}
