namespace ServerData;

/// <summary>The scripted fight of a new player.</summary>
public sealed class CTutorialConfig
{
}
