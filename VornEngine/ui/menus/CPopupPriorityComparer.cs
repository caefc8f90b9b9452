namespace VornEngine;

/// <summary>The most important popup first. No two of them count as equal.</summary>
public sealed class CPopupPriorityComparer : IComparer<SQueuedPopup>
{
    public int Compare(SQueuedPopup x, SQueuedPopup y) => y.Popup.Priority < x.Popup.Priority ? -1 : 1;
}
