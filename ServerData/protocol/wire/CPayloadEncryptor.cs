using System.Security.Cryptography;
using System.Text;

namespace ServerData;

/// <summary>The client's half of the cipher of requests.</summary>
public static class CPayloadEncryptor
{
    public static string Encrypt(string pStr, string pKey, string pIv)
    {
        using var algorithm = Aes.Create();
        return CPayloadEncryptorCore.EncryptWith(pStr, Encoding.UTF8.GetBytes(pKey), Encoding.UTF8.GetBytes(pIv), algorithm);
    }
}

public static class CPayloadEncryptorCore
{
    /// <returns>Base64. Zeros fill the last block, which the end of a JSON text survives.</returns>
    public static string EncryptWith(string pStr, byte[] pRijnKey, byte[] pRijnIv, SymmetricAlgorithm algorithm)
    {
        algorithm.Key = pRijnKey;
        return Convert.ToBase64String(algorithm.EncryptCbc(Encoding.UTF8.GetBytes(pStr), pRijnIv, PaddingMode.Zeros));
    }
}
