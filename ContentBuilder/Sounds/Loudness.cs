namespace ContentBuilder;

/// <summary>Measures how loud people find a sound: high tones count more, deep ones less, and pauses do not count.</summary>
internal static class Loudness
{
    private const float WindowSeconds = 0.4f;

    /// <summary>Windows overlap: so many begin during one.</summary>
    private const int Steps = 4;

    private const float PauseBelow = 10;
    private const float Offset = -0.691f;

    /// <summary>The loudest four tenths of a second, in decibels below full scale.</summary>
    public static float OfPeak(StereoSound sound) => Windows(sound).Max();

    /// <summary>The whole sound without its pauses.</summary>
    public static float OfWhole(StereoSound sound)
    {
        var windows = Windows(sound);
        var mean = Mean(windows);
        return Mean([.. windows.Where(window => window > mean - PauseBelow)]);
    }

    private static float Mean(List<float> windows) => (float)(10 * Math.Log10(windows.Average(window => Math.Pow(10, window / 10))));

    private static List<float> Windows(StereoSound sound)
    {
        var step = StereoSound.Frames(WindowSeconds / Steps);
        var energies = EnergyOf(sound, step);
        var windows = new List<float>();
        for (var first = 0; first == 0 || (first + Steps) * step <= sound.Length; first++)
            windows.Add((float)(Offset + 10 * Math.Log10(energies.Skip(first).Take(Steps).Sum() / (Steps * step) + 1e-12)));
        return windows;
    }

    /// <summary>What each step of the sound has, weighed as ears do.</summary>
    private static List<double> EnergyOf(StereoSound sound, int step)
    {
        // The head lifts what lies above 1.7 kHz by four decibels; below 40 Hz hardly anything is heard.
        var (lift, deep) = (new StateFilter(FilterKind.High), new StateFilter(FilterKind.High, 0.5f));
        lift.SetCut(1700);
        deep.SetCut(38);
        var energies = new List<double>();
        float[] left = new float[step], right = new float[step], highLeft = new float[step], highRight = new float[step];
        for (var at = 0; at < sound.Length; at += step)
        {
            var count = sound.CopyTo(left, right, at);
            sound.CopyTo(highLeft, highRight, at);
            lift.Run(highLeft, highRight);
            for (var i = 0; i < step; i++)
                (left[i], right[i]) = (left[i] + 0.585f * highLeft[i], right[i] + 0.585f * highRight[i]);
            deep.Run(left, right);

            var energy = 0.0;
            for (var i = 0; i < count; i++)
                energy += left[i] * left[i] + right[i] * right[i];
            energies.Add(energy);
        }
        return energies;
    }
}
