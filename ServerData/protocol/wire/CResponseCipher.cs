/*
 * Encrypts and decrypts with Triple DES in ECB mode, which takes a key but no start value. Both
 * directions get their cipher from Create and dispose it.
 */
using System.Security.Cryptography;
using System.Text;

namespace ServerData;

#pragma warning disable CA5350, CA5358 // the cipher is given

/// <summary>The cipher of responses. Its texts travel as Base64.</summary>
internal static class CResponseCipher
{
    public static string Encrypt(string text, string key)
    {
        using var cipher = Create(key);
        return Convert.ToBase64String(cipher.EncryptEcb(Encoding.UTF8.GetBytes(text), PaddingMode.PKCS7));
    }

    public static string Decrypt(string text, string key)
    {
        using var cipher = Create(key);
        // PKCS7 padding records its own length, so no trimming is needed; padding that does not
        // fit, as after a wrong key, usually throws.
        return Encoding.UTF8.GetString(cipher.DecryptEcb(Convert.FromBase64String(text), PaddingMode.PKCS7));
    }

    private static TripleDES Create(string key)
    {
        var cipher = TripleDES.Create();
        cipher.Key = Encoding.UTF8.GetBytes(key);
        return cipher;
    }
}
