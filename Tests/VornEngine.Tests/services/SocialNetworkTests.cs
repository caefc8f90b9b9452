/*
 * Starts CFacebook against a fake network, or none at all, and checks which of its flags stand two
 * frames later for several system levels.
 */
using Engine;

namespace VornEngine.Tests;

[Collection("Engine")]
public sealed class SocialNetworkTests
{
    [Theory]
    [InlineData(null, true, "failed")]      // a desktop
    [InlineData(23, true, "failed")]
    [InlineData(24, true, "ready")]
    [InlineData(24, false, "failed")]
    public void Only_new_systems_greet_the_network(int? level, bool works, string expected)
    {
        using var game = Headless.Start();
        var network = level is { } known ? new Network(known, works) : null;
        var facebook = new CFacebook(network);
        // A null level makes this comparison false, so the desktop row expects no message; just
        // the row with 24 and a broken network does.
        if (level > 23 && !works)
            game.Expect("Failed to Initialize");

        facebook.Init(new SceneObject().Add<CRunOnMainThread>());
        facebook.Init(null!);       // nothing is begun twice
        // The fake calls onComplete at once, yet the flag is still down here: the outcome shows
        // after the frames stepped below.
        Assert.False(facebook.IsInitialized);
        game.Step(2);

        Assert.Equal((expected == "ready", expected == "failed", false), (facebook.IsInitialized, facebook.InitializationFailed, facebook.IsProcessingInitialization));
        Assert.Equal(expected == "ready", network?.KnowsThatPlayerIsHere ?? false);
    }

    private sealed class Network(int level, bool works) : ISocialNetwork
    {
        public int SystemLevel => level;
        public bool IsInitialized => works;
        public bool KnowsThatPlayerIsHere { get; private set; }

        public void Init(Action onComplete) => onComplete();

        public void ActivateApp() => KnowsThatPlayerIsHere = true;
    }
}
