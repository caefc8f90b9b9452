using System.Collections;
using System.Text;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>
/// Knows who plays. Whoever played last plays on, also after a sign-out, and the account of whoever sits at this computer belongs
/// to one of the users. Each lies in a file of its own, so that damage to one does not cost the other.
/// </summary>
public sealed class CFirebaseAuth
{
    /// <summary>The preferences know the user, too: the progress of months must not hang on one small file.</summary>
    public const string LastUserPrefsKey = "p_lnuu";

    private readonly CSignInTickets tickets;
    private string? userId;
    private string? accountUserId;

    public CFirebaseAuth(CCipherKeyMaterial keys)
    {
        tickets = new CSignInTickets(keys);
        userId = ReadUser(UserPath);
        accountUserId = ReadUser(AccountPath);
    }

    public bool IsSignedIn => userId != null;

    /// <summary>The progress of whoever plays belongs to no account. Also true while nobody is signed in.</summary>
    public bool IsAnonymous => userId == null || userId != accountUserId;

    /// <summary>The account belongs to a user already, and not to the one who plays.</summary>
    public bool HasAccountOtherUser => accountUserId != null && accountUserId != userId;

    private static string UserPath => Path.Combine(Folders.Data, "Account");

    private static string AccountPath => Path.Combine(Folders.Data, "AccountOwner");

    /// <summary>What the server believes for a while; null when nobody is signed in.</summary>
    public Task<string?> GetTokenAsync() => Task.FromResult(Issue(userId));

    /// <summary>Vouches for the user whom the account belongs to; null when it belongs to nobody.</summary>
    public Task<string?> GetAccountTokenAsync() => Task.FromResult(Issue(accountUserId));

    public IEnumerator SignInAnonymously()
    {
        userId = ReadUser(UserPath);
        if (userId != null)
            yield break;

        var last = CPlayerPrefsX.GetString(LastUserPrefsKey);
        Play(IsUser(last) ? last : Guid.NewGuid().ToString("N"));
    }

    public void SignOut() => userId = null;

    /// <summary>Signs out, and the next one to sign in is somebody new.</summary>
    public void Forget()
    {
        SignOut();
        File.Delete(UserPath);
        CPlayerPrefsX.DeleteKey(LastUserPrefsKey);
    }

    /// <summary>From now on the account belongs to whoever plays.</summary>
    public void Link()
    {
        Write(AccountPath, userId!);
        accountUserId = userId;
    }

    /// <summary>From now on the account's user plays.</summary>
    public void SignInAccount() => Play(accountUserId!);

    private void Play(string user)
    {
        Write(UserPath, user);
        userId = user;
    }

    private string? Issue(string? user) => user == null ? null : tickets.Issue(user);

    private static void Write(string path, string user) => SafeFile.Write(path, Encoding.UTF8.GetBytes(user));

    private static bool IsUser(string id) => Guid.TryParseExact(id, "N", out _);

    private static string? ReadUser(string path)
    {
        if (SafeFile.Read(path) is not { } data)
            return null;

        var id = Encoding.UTF8.GetString(data);
        if (IsUser(id))
            return id;

        SafeFile.SetAside(path, "it names no user");
        return null;
    }
}
