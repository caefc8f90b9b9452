using Engine;
using ServerData;

namespace Scripts.Tests;

/// <summary>Garbage that is made in every frame makes the picture stutter now and then. A move may allocate where it begins.</summary>
[Collection("Engine")]
public sealed class FightBudgetTests
{
    private const int Frames = 900;
    private const int MostBytesPerFrame = 1000;
    private const float LeastQuietShare = 0.75f;

    [Fact]
    public void A_fight_allocates_only_where_something_begins()
    {
        using var watched = new WatchedFight(ESceneId.Brnovia, inWindow: false);
        ((HeadlessDevice)GraphicsDevice.Current).Draws = true;
        // Pools fill up and letters are painted with the first blows.
        for (var hit = 0; hit < 12; hit++)
            watched.SkipToHit();
        watched.Game.Step(frames: 3);

        var (quiet, bytes) = (0, 0L);
        for (var i = 0; i < Frames; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            watched.Game.Step();
            var ofFrame = GC.GetAllocatedBytesForCurrentThread() - before;
            bytes += ofFrame;
            quiet += ofFrame == 0 ? 1 : 0;
        }
        Assert.True(quiet >= Frames * LeastQuietShare, $"only {quiet} of {Frames} frames allocate nothing");
        Assert.InRange(bytes / Frames, 0, MostBytesPerFrame);
    }
}
