namespace ServerData;

/// <summary>The league divisions in ascending order.</summary>
public sealed class CDivisionsConfig
{
}
