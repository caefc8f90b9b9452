using Engine;

namespace VornEngine;

/// <summary>A button whose states tint all graphics on its target, not only one.</summary>
public sealed class CMultiGraphicButton : Button
{
    private Graphic[]? graphicTargets;

    public override void OnState(ControlState s, bool instant)
    {
        if (graphicTargets == null)
            return;

        foreach (var graphic in graphicTargets)
            graphic.FadeTo(Colors[s], instant ? 0 : Colors.FadeSeconds, unscaled: true, withAlpha: true);
    }

    protected override void OnStart()
    {
        graphicTargets = Target?.Object.GetAllInChildren<Graphic>(inactive: true);
        base.OnStart();
        OnState(State, instant: true);
    }
}
