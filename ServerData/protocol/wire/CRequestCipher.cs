/*
 * Encrypts and decrypts with AES in CBC mode, where both directions need the same key and start
 * value. Create supplies the keyed cipher, and each caller disposes it.
 */
using System.Security.Cryptography;
using System.Text;

namespace ServerData;

/// <summary>The cipher of requests. Its texts travel as Base64.</summary>
internal static class CRequestCipher
{
    public static string Encrypt(string text, string key, string startValue)
    {
        using var cipher = Create(key);
        return Convert.ToBase64String(cipher.EncryptCbc(Encoding.UTF8.GetBytes(text), Encoding.UTF8.GetBytes(startValue), PaddingMode.Zeros));
    }

    public static string Decrypt(string text, string key, string startValue)
    {
        using var cipher = Create(key);
        var bytes = cipher.DecryptCbc(Convert.FromBase64String(text), Encoding.UTF8.GetBytes(startValue), PaddingMode.Zeros);
        // Zero padding leaves no record of its length, so zeros at the end of the text itself are
        // lost too.
        return Encoding.UTF8.GetString(bytes).TrimEnd('\0');
    }

    private static Aes Create(string key)
    {
        var cipher = Aes.Create();
        // The key must come to 16, 24 or 32 bytes in UTF-8, or the setter throws.
        cipher.Key = Encoding.UTF8.GetBytes(key);
        return cipher;
    }
}
