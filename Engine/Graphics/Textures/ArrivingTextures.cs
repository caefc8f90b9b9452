using System.Diagnostics;
using VornEngine;

namespace Engine;

/// <summary>
/// Textures that are in use already while worker threads still unpack their pixels. Each frame brings some of them onto the
/// graphics card. One that is drawn before its turn comes at once.
/// </summary>
internal static class ArrivingTextures
{
    /// <summary>So much of a frame may go into them, so that the picture keeps moving.</summary>
    private const double Milliseconds = 8;

    private static readonly List<Texture> Waiting = [];

    static ArrivingTextures() => StaticState.OnRestart(Waiting.Clear);

    public static bool Any => Waiting.Count > 0;

    /// <summary>Large pictures take 40 ms. Whatever else takes long, such as a new scene, should wait for the next frame.</summary>
    public static bool HasFilledFrame { get; private set; }

    public static void Add(Texture texture) => Waiting.Add(texture);

    public static void Remove(Texture texture) => Waiting.Remove(texture);

    /// <summary>In <see cref="Phase.Scenes"/>, before scenes that wait for them. Tests, which move the clock by hand, get all at once.</summary>
    public static void Step()
    {
        var start = Stopwatch.GetTimestamp();
        HasFilledFrame = false;
        for (var i = 0; i < Waiting.Count && !HasFilledFrame;)
        {
            if (Time.StepByHand != null || Waiting[i].IsUnpacked)
                Waiting[i].Arrive();
            else
                i++;
            HasFilledFrame = Time.StepByHand == null && Stopwatch.GetElapsedTime(start).TotalMilliseconds > Milliseconds;
        }
    }
}
