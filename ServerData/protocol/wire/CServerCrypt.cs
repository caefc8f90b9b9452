namespace ServerData;

/// <summary>Deciphers requests and enciphers responses: the other end of <see cref="CClientCrypt"/>, made of the same texts.</summary>
public sealed class CServerCrypt(string pR1, string pR2, string pR3, string pR4) : ICrypt
{
    // Clients cut the mark off without a look at it. The key itself has its length, but must not travel.
    private readonly string mark = new('=', pR1.Length);

    public string GetCrypted(string pStr) => CResponseCipher.Encrypt(pStr, pR4) + mark;

    public string GetDecrypted(string pStr) => CRequestCipher.Decrypt(pStr[..^pR3.Length], pR1, pR2);
}
