namespace Client;

/// <summary>Reads how a build speaks with its server from a command line.</summary>
public static class CBuildSettingsParser
{
    public static CBuildSettings GetBuildSettings(string[] args) => new(
        pDoCrypt: !GetValue([.. args], "noCrypt", false),
        pDebugMode: GetValue([.. args], "isDebug", false),
        GetServerType([.. args]),
        pIsLocal: GetValue([.. args], "isLocal", false));

    /// <summary>True when the key is there, in any case of its letters.</summary>
    public static bool GetValue(List<string> args, string key, bool defaultValue) => args.Contains(key, StringComparer.OrdinalIgnoreCase) || defaultValue;

    public static EServerType GetServerType(List<string> args) => Find(args, EServerType.Develop);

    public static EServerSubType GetServerSubType(List<string> args) => Find(args, EServerSubType.Main);

    private static T Find<T>(List<string> args, T usual) where T : struct, Enum
    {
        foreach (var value in Enum.GetValues<T>())
            if (GetValue(args, $"{value}", false))
                return value;
        return usual;
    }
}
