/*
 * Checks how key bindings are changed, saved, discarded and read back from a file. Keys is a small
 * input class with two buttons and one axis; Init loads the file, or falls back on SetupDefaults
 * if the file does not count. The first test follows one key through several actions, the second
 * one writes a file by hand and looks at what Init makes of it.
 */
using Engine;

namespace VornEngine.Tests;

[Collection("Engine")]
public sealed class KeyBindingTests : IDisposable
{
    /// <summary>
    /// The "Key":1 in the file texts below is Jump, so these numbers must match.
    /// </summary>
    private const int Jump = 1, Duck = 2, Walk = 5;

    private readonly GameRun game = Headless.Start();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_key_serves_one_action_and_discarding_brings_the_saved_keys_back()
    {
        // The first Init finds no file and reports it, then goes on with the default keys.
        game.Expect("Nepodařilo se najít soubor");
        var keys = new Keys();
        keys.Init();
        keys.ChangeButtonKey(Jump, (int)Key.D);     // walking had it
        // D was the positive key of the walking axis. Giving it to Jump leaves 0 there, meaning no
        // key, while the negative key A stays.
        Assert.Equal(((int)Key.D, 0, (int)Key.A), (keys.GetKeyCode(Jump), keys.GetKeyCode(Walk, positive: true), keys.GetKeyCode(Walk, positive: false)));
        keys.SaveChanges();

        keys.ChangeButtonKey(Duck, (int)Key.D);
        Assert.Equal((0, (int)Key.D), (keys.GetKeyCode(Jump), keys.GetKeyCode(Duck)));
        // Goes back to the last save, not to the defaults: Jump has D again, and Duck has the C it
        // had at that time.
        keys.DiscardSettings();
        Assert.Equal(((int)Key.D, (int)Key.C), (keys.GetKeyCode(Jump), keys.GetKeyCode(Duck)));

        // A new instance can know of D only through the file.
        var later = new Keys();
        later.Init();
        Assert.Equal((int)Key.D, later.GetKeyCode(Jump));
    }

    /// <summary>
    /// An empty or broken file gives the defaults. An older file is refused when the running
    /// version is among those that reset, and is otherwise read as it is.
    /// </summary>
    [Theory]
    [InlineData("", "1.0", false, "načíst")]
    [InlineData("{broken", "1.0", false, "načíst")]
    [InlineData("""{"Version":"0.9","Buttons":[{"Key":1,"Value":7}]}""", "1.0", true, "verze")]
    [InlineData("""{"Version":"0.9","Buttons":[{"Key":1,"Value":7}]}""", "1.0", false, null)]       // still fits
    public void A_file_that_does_not_count_gives_the_usual_keys(string file, string version, bool resets, string? error)
    {
        if (error != null)
            game.Expect(error);
        Directory.CreateDirectory(Path.GetDirectoryName(Keys.GetPathToConfigFile())!);
        File.WriteAllText(Keys.GetPathToConfigFile(), file);

        var keys = new Keys(version, resets);
        keys.Init();

        // 7 is the value written in the file, Space the default.
        Assert.Equal(error == null ? 7 : (int)Key.Space, keys.GetKeyCode(Jump));
    }

    private sealed class Keys(string version = "1.0", bool resets = false) : CInputBase<Keys.Data, CInputDataSerializer>
    {
        /// <summary>
        /// Holds the version now running, not the one that wrote the file.
        /// </summary>
        protected override HashSet<string> versionReset => resets ? [version] : [];
        protected override string currentGameVersion => version;

        protected override float GetMinSensitivity() => 1;

        protected override float GetMaxSensitivity() => 2;

        /// <summary>
        /// Asked separately for each type of input; types without defaults here are passed over.
        /// </summary>
        protected override void SetupDefaults(EInputType type)
        {
            if (type == EInputType.Buttons)
            {
                AddButton(Jump, (int)Key.Space);
                AddButton(Duck, (int)Key.C);
            }
            else if (type == EInputType.Axis)
            {
                AddAxis(Walk, (int)Key.A, (int)Key.D);
            }
        }

        public sealed class Data : CInputData<Data>;
    }
}
