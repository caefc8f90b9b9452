using Engine;
using VornEngine;

namespace Client;

/// <summary>A scroll view that tells when the player drags it.</summary>
public sealed class CScrollRect : ScrollView
{
    public CEvent OnDragBegin { get; } = new();
    public CEvent<PointerEvent> OnDragEnd { get; } = new();

    public override void OnBeginDrag(PointerEvent e)
    {
        OnDragBegin.Invoke();
        base.OnBeginDrag(e);
    }

    public override void OnEndDrag(PointerEvent e)
    {
        OnDragEnd.Invoke(e);
        base.OnEndDrag(e);
    }
}
