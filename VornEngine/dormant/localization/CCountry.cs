using Engine;

namespace VornEngine;

public static class CCountry
{
    /// <summary>The country that this machine is set to; none where the system names none.</summary>
    public static string? GetCountry()
    {
        if (Device.Country is { Length: > 0 } country)
            return country;

        if (!CPlatform.IsEditor)
            EngineLog.Write(LogType.Warning, "locale null");
        return null;
    }
}
