using System.Security.Cryptography;
using System.Text;

namespace ServerData;

/// <summary>The client's half of the cipher of responses.</summary>
public static class CPayloadDecryptor
{
    /// <param name="pMessage">In Base64.</param>
    public static string Decrypt(string pMessage, string pKey)
    {
#pragma warning disable CA5350 // the cipher is given
        var algorithm = TripleDES.Create();
#pragma warning restore CA5350
        algorithm.Key = Encoding.UTF8.GetBytes(pKey);
        return Encoding.UTF8.GetString(CPayloadDecryptorCore.DecryptBlock(algorithm, Convert.FromBase64String(pMessage)));
    }
}

public static class CPayloadDecryptorCore
{
    /// <param name="algorithm">Used up: it forgets its key.</param>
    public static byte[] DecryptBlock(SymmetricAlgorithm algorithm, byte[] pInputArray)
    {
        using (algorithm)
            return algorithm.DecryptEcb(pInputArray, PaddingMode.PKCS7);
    }
}
