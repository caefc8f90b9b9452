/*
 * Checks that freshly drawn key material fits the ciphers that use it, and that the key store
 * hands out one lasting set per folder. Each test gets its own temporary folder, deleted in
 * Dispose, and opens the store on a data folder below it. The tests read that folder directly, to
 * see which files the store leaves behind.
 */
using System.Security.Cryptography;
using System.Text;

namespace VornEngine.Core.Tests;

public sealed class CipherKeyTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("keys").FullName;

    private string KeyFile => Path.Combine(folder, "data", CCipherKeyStore.FileName);

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Drawn_keys_fit_every_cipher_that_takes_them()
    {
        var keys = CCipherKeyMaterial.Draw();

        using var requests = Aes.Create();
        // The assignments are the test: each setter throws on a length its cipher does not take.
        requests.Key = Encoding.UTF8.GetBytes(keys.R1);
        requests.IV = Encoding.UTF8.GetBytes(keys.R2);
#pragma warning disable CA5350 // the cipher is given
        using var responses = TripleDES.Create();
#pragma warning restore CA5350
        responses.Key = Encoding.UTF8.GetBytes(keys.R4);
        // Replaces the key just set; TripleDES takes 16 bytes as well as 24.
        responses.Key = Encoding.UTF8.GetBytes(keys.SaveKey)[..16];
        Assert.Equal(32, keys.SaveKey.Length);
        Assert.NotEqual(keys.R1, CCipherKeyMaterial.Draw().R1);
    }

    [Fact]
    public void All_who_open_the_store_at_once_get_the_same_keys()
    {
        var opened = new CCipherKeyMaterial[16];
        // The data folder does not exist yet, so the callers race for both the folder and the
        // file.
        Parallel.For(0, opened.Length, i => opened[i] = CCipherKeyStore.Open(Path.Combine(folder, "data")));

        Assert.Single(opened.Select(keys => keys.R1 + keys.R4 + keys.PasswordCharacters).Distinct());
        Assert.Equal([KeyFile], Directory.GetFiles(Path.Combine(folder, "data")));
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(KeyFile));
    }

    [Theory]
    [InlineData("{\"R1\": \"abc")]
    [InlineData("{\"R1\": \"too short\"}")]
    [InlineData("")]
    public void Damaged_keys_are_set_aside_and_replaced(string damaged)
    {
        Directory.CreateDirectory(Path.Combine(folder, "data"));
        File.WriteAllText(KeyFile, damaged);

        var keys = CCipherKeyStore.Open(Path.Combine(folder, "data"));

        Assert.True(keys.IsUsable);
        Assert.Equal(keys.R1, CCipherKeyStore.Open(Path.Combine(folder, "data")).R1);
        // An empty file holds nothing worth keeping, so no copy is expected; other text must
        // survive unchanged.
        string[] kept = damaged.Length > 0 ? [damaged] : [];
        Assert.Equal(kept, Directory.GetFiles(Path.Combine(folder, "data"), "*.damaged").Select(File.ReadAllText));
    }
}
