namespace Engine;

/// <summary>The clocks of the frame, in seconds. All but <see cref="RealNow"/> stand still within a frame.</summary>
public static class Time
{
    /// <summary>After a hitch the scaled clock goes on by no more than this.</summary>
    public const float LongestStep = 0.33f;

    private static double now, unscaledNow, fixedNow, sceneStart;

    public static float Delta { get; private set; }
    public static float UnscaledDelta { get; private set; }
    public static float FixedDelta => 0.02f;
    public static int Frame { get; private set; }

    /// <summary>Speed of the scaled clock; 0 stops it.</summary>
    public static float Scale { get; set; } = 1;

    public static float Now => (float)now;
    public static float UnscaledNow => (float)unscaledNow;

    /// <summary>Scaled time since the last scene change.</summary>
    public static float SceneNow => (float)(now - sceneStart);

    /// <summary>Seconds since the start; moves on within a frame.</summary>
    public static double RealNow => StepByHand == null ? App.Host?.RealNow ?? 0 : unscaledNow;

    /// <summary>Seconds from one frame to the next while a test moves the clock.</summary>
    internal static double? StepByHand { get; set; }

    /// <summary>For differences of some milliseconds: the others grow coarse when the program runs for days.</summary>
    public static double ExactNow => now;

    /// <inheritdoc cref="ExactNow"/>
    public static double ExactFixedNow => fixedNow;

    internal static double ExactUnscaledNow => unscaledNow;

    internal static void Advance(double seconds)
    {
        Frame++;
        UnscaledDelta = (float)seconds;
        Delta = (float)Math.Min(seconds * Scale, LongestStep);
        unscaledNow += seconds;
        now += Math.Min(seconds * Scale, LongestStep);
    }

    internal static bool TakeFixedStep()
    {
        if (fixedNow + FixedDelta > now)
            return false;

        fixedNow += FixedDelta;
        return true;
    }

    internal static void SkipFixedSteps() => fixedNow = Math.Max(fixedNow, now - FixedDelta);

    internal static void StartScene() => sceneStart = now;

    internal static void Restart()
    {
        (now, unscaledNow, fixedNow, sceneStart) = (0, 0, 0, 0);
        (Delta, UnscaledDelta, Frame, Scale) = (0, 0, 0, 1);
    }
}
