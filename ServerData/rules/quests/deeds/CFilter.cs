namespace ServerData;

/// <summary>What quests and missions ask for.</summary>
public static class CFilter
{
    /// <summary>Whether something counts for a quest that asks for this kind; a quest that asks for none takes all.</summary>
    public static bool Takes<T>(this T wanted, T actual) where T : struct, Enum =>
        EqualityComparer<T>.Default.Equals(wanted, default) || EqualityComparer<T>.Default.Equals(wanted, actual);
}
