namespace ServerData;

/// <summary>The cipher of one end of the connection. The two directions differ, so each end has its own.</summary>
public interface ICrypt
{
    string GetCrypted(string pStr);
    string GetDecrypted(string pStr);
}
