using System.Security.Cryptography;
using System.Text;
using VornEngine;

namespace Client;

#pragma warning disable CA5350, CA5358 // the cipher of the save files is given

/// <summary>Enciphers the text of a save file.</summary>
public static class CSaveEncryptor
{
    /// <returns>Base64; none after a failure, which is in the log.</returns>
    public static string? Encrypt(string message, string key)
    {
        try
        {
            using var cipher = CreateCipher(key);
            return Convert.ToBase64String(cipher.EncryptEcb(Encoding.UTF8.GetBytes(message), PaddingMode.PKCS7));
        }
        catch (Exception fault)     // a key that is too short, for one
        {
            CDebug.LogError(fault);
            return null;
        }
    }

    internal static TripleDES CreateCipher(string key)
    {
        // Two keys, of which the first one is used again at the end. Not every system does that by itself.
        var bytes = Encoding.UTF8.GetBytes(key);
        var cipher = TripleDES.Create();
        cipher.Key = [.. bytes[..16], .. bytes[..8]];
        return cipher;
    }
}

/// <summary>Reads what <see cref="CSaveEncryptor"/> has written.</summary>
public static class CSaveDecryptor
{
    /// <returns>None after a failure, which is in the log.</returns>
    public static string? Decrypt(string message, string key)
    {
        try
        {
            using var cipher = CSaveEncryptor.CreateCipher(key);
            return Encoding.UTF8.GetString(cipher.DecryptEcb(Convert.FromBase64String(message), PaddingMode.PKCS7));
        }
        catch (Exception fault)
        {
            CDebug.LogError(fault);
            return null;
        }
    }
}
