using VornEngine;

namespace Client;

/// <summary>The two save files of the game. All players of this device share the settings; each has markers of their own.</summary>
public sealed class CSaveController
{
    private readonly CCipherKeyMaterial keys;

    public CSaveController(CCipherKeyMaterial keys)
    {
        this.keys = keys;
        Settings = new CSave<CSettingsData>("Settings", keys);
        MarkersData = new CSave<CMarkersData>(MarkersFileName(""), keys);
    }

    public CSave<CSettingsData> Settings { get; set; }
    public CSave<CMarkersData> MarkersData { get; set; }

    /// <summary>Changes to the markers of another player. The other player's file stays.</summary>
    public void Initialize(string lastKnownPublicUid)
    {
        Settings = new CSave<CSettingsData>("Settings", keys);
        MarkersData = new CSave<CMarkersData>(MarkersFileName(lastKnownPublicUid), keys);
    }

    /// <summary>The id comes from the server and must not lead to another folder.</summary>
    private static string MarkersFileName(string publicUid) =>
        "MarkersData_" + string.Concat(publicUid.Select(c => char.IsAsciiLetterOrDigit(c) || c is '-' or '_' ? $"{c}" : $"%{(int)c:X4}"));
}
