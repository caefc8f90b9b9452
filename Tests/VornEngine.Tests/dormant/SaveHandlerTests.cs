/*
 * Saves a small object through CSaveHandler into lent folders, then checks what comes back, what
 * the raw bytes give away and which result each kind of damage earns. The handlers of one test
 * share the same key material, so a file written by one can be read by another. The tests reach
 * the file itself through GetFilePath, both to compare bytes and to spoil them.
 */
using System.Text;
using Engine;

namespace VornEngine.Tests;

[Collection("Engine")]
public sealed class SaveHandlerTests : IDisposable
{
    private readonly LentFolders folders = new();
    private readonly CCipherKeyMaterial keys = CCipherKeyMaterial.Draw();
    private readonly CSaveHandler handler;

    public SaveHandlerTests() => handler = new CSaveHandler(keys);

    public void Dispose() => folders.Dispose();

    private sealed class Progress
    {
        /// <summary>
        /// The defaults tell a fresh object from a loaded one: a refused file leaves Name at
        /// "nobody".
        /// </summary>
        public int Level;
        public string Name = "nobody";
    }

    private sealed class NewerHandler(CCipherKeyMaterial keys) : CSaveHandler(keys)
    {
        /// <summary>
        /// Same keys but version 1 instead of 0, so the version is what sets its files apart.
        /// </summary>
        public override int GetVersion() => 1;
    }

    [Fact]
    public void An_object_comes_back_and_nobody_can_read_it_in_its_file()
    {
        Assert.Equal(ESaveHandlerResult.NoProblemDetected, handler.Save(new Progress { Level = 7, Name = "Řehoř" }, "a").Result);
        var first = File.ReadAllBytes(handler.GetFilePath("a"));

        var info = handler.Load<Progress>("a", out var loaded);
        Assert.Equal((ESaveHandlerResult.NoProblemDetected, 0), (info.Result, info.Version));
        Assert.Equal((7, "Řehoř"), (loaded.Level, loaded.Name));

        handler.Save(loaded, "a");
        var second = File.ReadAllBytes(handler.GetFilePath("a"));
        Assert.Equal(first.Length, second.Length);
        // Saving the same content twice gives files of equal length that differ in their first 12
        // bytes.
        Assert.NotEqual(first[..12], second[..12]);
        Assert.NotEqual(first[24..48], second[24..48]);         // another start value each time
        Assert.DoesNotContain("Level", Encoding.UTF8.GetString(first), StringComparison.Ordinal);
    }

    [Fact]
    public void Other_versions_are_refused_unless_the_caller_wants_them()
    {
        new NewerHandler(keys).Save(new Progress { Level = 7 }, "a");

        Assert.Equal(ESaveHandlerResult.FileCorrupted, handler.Load<Progress>("a", out var loaded).Result);
        Assert.Equal("nobody", loaded.Name);
        // The overload for raw JSON accepts the foreign version and reports it in info, which
        // leaves the decision to the caller.
        var info = handler.Load("a", out var rawJson);
        Assert.Equal((ESaveHandlerResult.NoProblemDetected, 1), (info.Result, info.Version));
        Assert.Contains("\"Level\":7", rawJson, StringComparison.Ordinal);
    }

    [Fact]
    public void Damage_is_noticed()
    {
        Assert.Equal(ESaveHandlerResult.FileDoesNotExist, handler.Load("a", out _).Result);
        Assert.Equal(ESaveHandlerResult.FileDoesNotExist, handler.Delete("a").Result);
        handler.Save(new Progress(), "a");
        var whole = File.ReadAllBytes(handler.GetFilePath("a"));

        File.WriteAllBytes(handler.GetFilePath("a"), [.. whole, 0]);
        Assert.Equal(ESaveHandlerResult.FileCorrupted, handler.Load("a", out _).Result);
        // Byte 23 belongs to the length of the start value, so 19 bytes end before that length is
        // complete.
        File.WriteAllBytes(handler.GetFilePath("a"), whole[..19]);
        Assert.Equal(ESaveHandlerResult.FileCorrupted, handler.Load("a", out _).Result);

        whole[23] = 0x7f;       // the length of the start value now leads far beyond the file
        File.WriteAllBytes(handler.GetFilePath("a"), whole);
        Assert.Equal(ESaveHandlerResult.UnknownProblem, handler.Load("a", out _).Result);
        // Deleting works on a file that can no longer be loaded.
        Assert.Equal(ESaveHandlerResult.NoProblemDetected, handler.Delete("a").Result);
        Assert.False(File.Exists(handler.GetFilePath("a")));
    }
}
