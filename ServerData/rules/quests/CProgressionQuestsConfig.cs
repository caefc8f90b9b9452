namespace ServerData;

/// <summary>The chain of missions, done one after the other.</summary>
public sealed class CProgressionQuestsConfig
{
}
