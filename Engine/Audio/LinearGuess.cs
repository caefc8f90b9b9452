using System.Collections.Concurrent;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>Finds the weights with which the last samples of a sound tell the next one best.</summary>
internal static class LinearGuess
{
    /// <summary>How far the sound around a section counts as well, so that neighbouring sections do not differ abruptly.</summary>
    private const int Margin = 512;

    /// <summary>
    /// Weights guess from samples that packing has made a little wrong, and large weights would make these errors larger
    /// with every sample. This is the most that their squares may add up to.
    /// </summary>
    private const double LargestWeights = 12;

    /// <summary>Almost all sections have the same length.</summary>
    private static readonly ConcurrentDictionary<int, double[]> Windows = new();

    public static void Find(ReadOnlySpan<short> samples, int start, int length, Span<float> weights)
    {
        var first = Math.Max(0, start - Margin);
        var count = Math.Min(samples.Length, start + length + Margin) - first;
        Span<double> windowed = stackalloc double[count];
        var window = Windows.GetOrAdd(count, static count => [.. Enumerable.Range(0, count).Select(i => 0.5 - 0.5 * Math.Cos(2 * Math.PI * (i + 0.5) / count))]);
        for (var i = 0; i < count; i++)
            windowed[i] = samples[first + i] * window[i];

        var likeness = new double[weights.Length + 1];
        for (var lag = 0; lag < likeness.Length; lag++)
            likeness[lag] = Product(windowed[lag..], windowed);

        // The more noise there seems to be in the sound, the smaller the weights get.
        var loudness = likeness[0];
        var noise = 1e-9;
        do
        {
            likeness[0] = loudness * (1 + noise) + 1;
            noise *= 2;
        }
        while (Solve(likeness, weights) > LargestWeights);
    }

    /// <summary>In four lanes of a fixed order, so that every processor finds the same.</summary>
    private static double Product(ReadOnlySpan<double> a, ReadOnlySpan<double> b)
    {
        var sums = Vector256<double>.Zero;
        for (; a.Length >= 4; a = a[4..], b = b[4..])
            sums += Vector256.Create(a) * Vector256.Create(b);
        var sum = Vector256.Sum(sums);
        for (var i = 0; i < a.Length; i++)
            sum += a[i] * b[i];
        return sum;
    }

    /// <summary>Levinson's recursion: each turn adds one weight and corrects those before. Gives the sum of their squares.</summary>
    private static double Solve(double[] likeness, Span<float> weights)
    {
        var found = new double[weights.Length];
        var last = new double[weights.Length];
        var rest = likeness[0];
        for (var order = 0; order < found.Length; order++)
        {
            var reflection = likeness[order + 1];
            for (var i = 0; i < order; i++)
                reflection -= found[i] * likeness[order - i];
            reflection /= rest;

            found.CopyTo(last, 0);
            found[order] = reflection;
            for (var i = 0; i < order; i++)
                found[i] = last[i] - reflection * last[order - 1 - i];
            rest *= 1 - reflection * reflection;
        }
        for (var i = 0; i < found.Length; i++)
            weights[i] = (float)found[i];
        return found.Sum(weight => weight * weight);
    }
}
