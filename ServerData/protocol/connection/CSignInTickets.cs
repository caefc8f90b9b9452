using System.Buffers.Text;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using VornEngine;

namespace ServerData;

/// <summary>
/// Vouches for who a player is. A ticket holds the user id and the time, sealed with the secrets of this installation: the
/// game's sign-in issues it, and the local server takes no other.
/// </summary>
public sealed class CSignInTickets(CCipherKeyMaterial keys)
{
    /// <summary>
    /// In seconds. The server believes a ticket, and the token that it gives for one, for so long: a machine may fall asleep between a
    /// click and its request.
    /// </summary>
    public const int Lifetime = 30 * 24 * 60 * 60;

    private readonly byte[] sealKey = SHA256.HashData(Encoding.UTF8.GetBytes($"SignIn {keys.R1}{keys.R2}{keys.R3}{keys.R4}"));

    public string Issue(string userId)
    {
        var content = $"{Base64Url.EncodeToString(Encoding.UTF8.GetBytes(userId))}.{Now.ToString(CultureInfo.InvariantCulture)}";
        return $"{content}.{Base64Url.EncodeToString(Seal(content))}";
    }

    /// <summary>Null for a ticket that is forged, damaged or too old.</summary>
    public string? GetUserId(string? ticket)
    {
        if (ticket?.Split('.') is not [var user, var time, var seal] || !Base64Url.IsValid(user) || !Base64Url.IsValid(seal))
            return null;
        if (!CryptographicOperations.FixedTimeEquals(Base64Url.DecodeFromChars(seal), Seal($"{user}.{time}")))
            return null;

        var age = Now - long.Parse(time, CultureInfo.InvariantCulture);
        return age is >= -Lifetime and <= Lifetime ? Encoding.UTF8.GetString(Base64Url.DecodeFromChars(user)) : null;
    }

    // The clock without the server's offset: that one is known only after the connection.
    private static long Now => CTime.UnixTimestamp(UtcClock.Now, includeOffset: false);

    private byte[] Seal(string content) => HMACSHA256.HashData(sealKey, Encoding.UTF8.GetBytes(content));
}
