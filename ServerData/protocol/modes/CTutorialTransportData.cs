namespace ServerData;

/// <summary>Progress in the scripted fight.</summary>
public sealed class CTutorialTransportData(CDungeonTransportData[] chapters)
{
    public CDungeonTransportData[] Chapters { get; private set; } = chapters;
}
