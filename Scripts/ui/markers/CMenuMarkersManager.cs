namespace Client;

/// <summary>All markers of the main menu. They hide while a lesson runs, so that only its pointer guides the player.</summary>
public sealed class CMenuMarkersManager(ILessons lessons)
{
    private readonly List<CBaseMenuMarker> markers = [];
    private CScrollMenuMarker? scrollMenuMarker;

    public void RegisterMarker(CBaseMenuMarker marker)
    {
        if (marker is CScrollMenuMarker scroll)
        {
            scrollMenuMarker = scroll;
            return;
        }
        if (markers.Contains(marker))
            return;

        markers.Add(marker);
        marker.SetPause(lessons.IsActive);
    }

    /// <summary>A marker calls it when its object goes.</summary>
    public void UnregisterMarker(CBaseMenuMarker marker)
    {
        markers.Remove(marker);
        if (scrollMenuMarker == marker)
            scrollMenuMarker = null;
    }

    /// <summary>Follows the tutorial as long as the main menu is there.</summary>
    public void SetPauseAllMarkers(bool isPause)
    {
        // A marker's condition may make or end others.
        foreach (var marker in markers.ToArray())
            marker.SetPause(isPause);
        scrollMenuMarker?.SetPause(isPause);
    }

    public bool HasAnyActiveImportantMarker() => markers.Exists(marker => marker is CImportantMenuMarker { IsActive: true });
}
