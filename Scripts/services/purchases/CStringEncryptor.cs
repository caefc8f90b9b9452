using System.Security.Cryptography;
using System.Text;
using VornEngine;

namespace Client;

/// <summary>Enciphers texts with keys of this installation, so that nobody writes such a file by hand.</summary>
public sealed class CStringEncryptor
{
    private const int BlockLength = 8;

    private readonly byte[] key;
    private readonly byte[] iv;

    public CStringEncryptor(CCipherKeyMaterial keys)
    {
        // The secrets themselves belong to other files.
        var derived = HMACSHA256.HashData(Encoding.UTF8.GetBytes(keys.SaveKey), "Purchase"u8);
        (key, iv) = (derived[..BlockLength], derived[BlockLength..(2 * BlockLength)]);
    }

    public string Crypt(string text)
    {
        using var cipher = CreateCipher();
        return Convert.ToBase64String(cipher.EncryptCbc(Encoding.Unicode.GetBytes(text), iv));
    }

    public string Decrypt(string text)
    {
        using var cipher = CreateCipher();
        return Encoding.Unicode.GetString(cipher.DecryptCbc(Convert.FromBase64String(text), iv));
    }

    private DES CreateCipher()
    {
#pragma warning disable CA5351 // the cipher is given; it keeps no secret
        var cipher = DES.Create();
#pragma warning restore CA5351
        cipher.Key = key;
        return cipher;
    }
}
