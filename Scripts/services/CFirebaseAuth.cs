using System.Collections;
using System.Text;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>
/// Knows who plays. On this machine that is always the same account, so that signing out never costs a player their progress.
/// </summary>
public sealed class CFirebaseAuth
{
    private const string IsMigratingKey = "fim";

    private readonly CSignInTickets tickets;
    private string? userId;

    public CFirebaseAuth(CCipherKeyMaterial keys)
    {
        tickets = new CSignInTickets(keys);
        userId = ReadAccount();
    }

    public bool IsSignedIn => userId != null;

    /// <summary>The player has no account outside of this machine, or is not signed in.</summary>
    public bool IsAnonymous => true;

    /// <summary>The progress was about to move to another account when the game ended.</summary>
    public bool IsMigrating
    {
        get => CPlayerPrefsX.GetBool(IsMigratingKey);
        set => CPlayerPrefsX.SetBool(IsMigratingKey, value);
    }

    private static string AccountPath => Path.Combine(Folders.Data, "Account");

    /// <summary>What the server believes for a while; null when nobody is signed in.</summary>
    public Task<string?> GetTokenAsync() => Task.FromResult(userId == null ? null : tickets.Issue(userId));

    public IEnumerator SignInAnonymously()
    {
        userId = ReadAccount() ?? CreateAccount();
        yield break;
    }

    public void SignOut() => userId = null;

    private static string? ReadAccount()
    {
        if (SafeFile.Read(AccountPath) is not { } data)
            return null;

        var id = Encoding.UTF8.GetString(data);
        if (Guid.TryParseExact(id, "N", out _))
            return id;

        SafeFile.SetAside(AccountPath, "it names no account");
        return null;
    }

    private static string CreateAccount()
    {
        var id = Guid.NewGuid().ToString("N");
        SafeFile.Write(AccountPath, Encoding.UTF8.GetBytes(id));
        return id;
    }
}
