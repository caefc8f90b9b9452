namespace ContentBuilder;

/// <summary>Measures how loud people find a sound: high tones count more, deep ones less, and pauses do not count.</summary>
internal static class Loudness
{
    private const float WindowSeconds = 0.4f;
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
        var energy = new double[sound.Length];
        Weigh(sound.Left, energy);
        Weigh(sound.Right, energy);

        var length = StereoSound.Frames(WindowSeconds);
        var windows = new List<float>();
        for (var start = 0; start == 0 || start + length <= energy.Length; start += length / 4)
        {
            var sum = 0.0;
            for (var i = start; i < Math.Min(energy.Length, start + length); i++)
                sum += energy[i];
            windows.Add((float)(Offset + 10 * Math.Log10(sum / length + 1e-12)));
        }
        return windows;
    }

    private static void Weigh(float[] samples, double[] energy)
    {
        // The head lifts what lies above 1.7 kHz by four decibels; below 40 Hz hardly anything is heard.
        var (lift, deep) = (new StateFilter(FilterKind.High), new StateFilter(FilterKind.High, 0.5f));
        lift.SetCut(1700);
        deep.SetCut(38);
        for (var i = 0; i < samples.Length; i++)
        {
            var weighed = deep.Next(samples[i] + 0.585f * lift.Next(samples[i]));
            energy[i] += weighed * weighed;
        }
    }
}
