using System.Security.Cryptography;
using System.Text;

namespace ServerData;

/// <summary>Deciphers requests and enciphers responses: the other end of <see cref="CClientCrypt"/>, made of the same texts.</summary>
public sealed class CServerCrypt(string pR1, string pR2, string pR3, string pR4) : ICrypt
{
    // Clients cut the mark off without a look at it. The key itself has its length, but must not travel.
    private readonly string mark = new('=', pR1.Length);

    public string GetCrypted(string pStr)
    {
#pragma warning disable CA5350 // the cipher is given
        using var algorithm = TripleDES.Create();
#pragma warning restore CA5350
        algorithm.Key = Encoding.UTF8.GetBytes(pR4);
        return Convert.ToBase64String(algorithm.EncryptEcb(Encoding.UTF8.GetBytes(pStr), PaddingMode.PKCS7)) + mark;
    }

    public string GetDecrypted(string pStr)
    {
        using var algorithm = Aes.Create();
        algorithm.Key = Encoding.UTF8.GetBytes(pR1);
        var text = algorithm.DecryptCbc(Convert.FromBase64String(pStr[..^pR3.Length]), Encoding.UTF8.GetBytes(pR2), PaddingMode.Zeros);
        return Encoding.UTF8.GetString(text).TrimEnd('\0');
    }
}
