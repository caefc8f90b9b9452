namespace Client;

/// <summary>Which notices the player has not seen yet, as their save file holds them.</summary>
public sealed class CMarkersData
{
    /// <summary>Numbers of markers.</summary>
    public int[] ActiveMarkers = [];
}
