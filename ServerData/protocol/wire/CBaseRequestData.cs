/*
 * Holds the process-wide values with which new requests are stamped. CHitRequestBase copies the
 * version, the time and the pending errors during construction, so a later change misses requests
 * already made; CHitRequestTokenBased reads the token only in LoadToken.
 */
using VornEngine;

namespace ServerData;

/// <summary>What every request of this process carries.</summary>
public static class CBaseRequestData
{
    /// <summary>
    /// The tuple repeats the properties' initial values, so a new property needs its value in both
    /// places.
    /// </summary>
    static CBaseRequestData() =>
        StaticState.OnRestart(() => (Version, Token, TimeProvider, ErrorProvider) = ("", null, CTime.ServerTimeProvider, null));

    public static string Version { get; set; } = "";

    /// <summary>Replaced after every connection. Null before the first.</summary>
    public static string? Token { get; set; }

    public static ITimeProvider TimeProvider { get; set; } = CTime.ServerTimeProvider;

    public static IErrorMessageProvider? ErrorProvider { get; set; }

    public static void SetVersion(string version) => Version = version;
    public static void SetToken(string? token) => Token = token;
    public static void SetTimeProvider(ITimeProvider timeProvider) => TimeProvider = timeProvider;
    public static void SetErrorsProvider(IErrorMessageProvider? errorProvider) => ErrorProvider = errorProvider;
}
