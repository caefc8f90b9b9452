namespace ServerData;

/// <summary>Enciphers requests and deciphers responses.</summary>
/// <param name="pR1">The key of requests. Every response ends with a mark of its length.</param>
/// <param name="pR2">The start value of requests.</param>
/// <param name="pR3">The mark at the end of every request.</param>
/// <param name="pR4">The key of responses.</param>
public sealed class CClientCrypt(string pR1, string pR2, string pR3, string pR4) : ICrypt
{
    public string GetCrypted(string pStr) => CPayloadEncryptor.Encrypt(pStr, pR1, pR2) + pR3;

    public string GetDecrypted(string pStr) => CPayloadDecryptor.Decrypt(pStr[..^pR1.Length], pR4);
}
