namespace VornEngine;

/// <summary>A popup that waits for its turn, and the animation with which it will open.</summary>
public readonly record struct SQueuedPopup(int? Strategy, CPopupBase Popup)
{
    public override string ToString() => $"{Strategy} {Popup.Name}";
}
