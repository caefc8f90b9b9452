using Engine;
using VornEngine;

namespace Client;

/// <summary>Plays the first seconds of the game. The scenes that lead into it take the picture over from each other, so that it goes on.</summary>
public sealed class CSplash : Component
{
    /// <summary>When the first of them has appeared.</summary>
    private static double? start;

    [Authored] private ClipPlayer player = null!;

    static CSplash() => StaticState.OnRestart(() => start = null);

    protected override void OnEnable()
    {
        start ??= Time.RealNow;
        player.Play();
        GoOn();
    }

    /// <summary>By itself the player would also count how long loading took before the picture came, and be ahead of the next scene's.</summary>
    protected override void OnLateUpdate() => GoOn();

    private void GoOn()
    {
        var clip = player[player.Clip!.Name];
        clip.NormalizedTime = (float)Math.Min(1, (Time.RealNow - start!.Value) / clip.Length);
        player.Sample();
    }
}
