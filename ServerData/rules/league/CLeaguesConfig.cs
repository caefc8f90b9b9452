namespace ServerData;

/// <summary>Sizes, points and rewards of leagues.</summary>
public sealed class CLeaguesConfig
{
}
