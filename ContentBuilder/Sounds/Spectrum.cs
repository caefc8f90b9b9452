using System.Numerics;

namespace ContentBuilder;

/// <summary>How much of a sound lies at which height.</summary>
internal static class Spectrum
{
    private const int Window = 4096;

    private static readonly double[] Curve = [.. Enumerable.Range(0, Window).Select(i => 0.5 - 0.5 * Math.Cos(2 * Math.PI * i / Window))];

    /// <summary>The mean energy of each step of the transform; step i lies at <c>i * Rate / 4096</c> hertz.</summary>
    public static double[] Of(StereoSound sound)
    {
        var energy = new double[Window / 2];
        var wave = new Complex[Window];
        for (var start = 0; start < sound.Length; start += Window / 2)
        {
            for (var i = 0; i < Window; i++)
                wave[i] = start + i < sound.Length ? (sound.Left[start + i] + sound.Right[start + i]) * Curve[i] : 0;
            Transform(wave);
            for (var i = 0; i < energy.Length; i++)
                energy[i] += wave[i].Real * wave[i].Real + wave[i].Imaginary * wave[i].Imaginary;
        }
        return energy;
    }

    public static double Between(double[] energy, double low, double high)
    {
        var sum = 0.0;
        for (var i = (int)(low * Window / StereoSound.Rate); i < Math.Min(energy.Length, high * Window / StereoSound.Rate); i++)
            sum += energy[i];
        return sum;
    }

    /// <summary>The fast Fourier transform, in place.</summary>
    private static void Transform(Complex[] wave)
    {
        for (int i = 1, mirrored = 0; i < wave.Length; i++)
        {
            var bit = wave.Length / 2;
            for (; (mirrored & bit) != 0; bit /= 2)
                mirrored ^= bit;
            mirrored ^= bit;
            if (i < mirrored)
                (wave[i], wave[mirrored]) = (wave[mirrored], wave[i]);
        }
        for (var size = 2; size <= wave.Length; size *= 2)
        {
            var turn = Complex.FromPolarCoordinates(1, -2 * Math.PI / size);
            for (var start = 0; start < wave.Length; start += size)
            {
                var angle = Complex.One;
                for (var i = start; i < start + size / 2; i++)
                {
                    var (even, odd) = (wave[i], wave[i + size / 2] * angle);
                    (wave[i], wave[i + size / 2]) = (even + odd, even - odd);
                    angle *= turn;
                }
            }
        }
    }
}
