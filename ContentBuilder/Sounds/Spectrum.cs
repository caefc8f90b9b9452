using System.Numerics;

namespace ContentBuilder;

/// <summary>How much of a sound lies at which height.</summary>
internal static class Spectrum
{
    private const int Window = 4096;

    private static readonly double[] Curve = [.. Enumerable.Range(0, Window).Select(i => 0.5 - 0.5 * Math.Cos(2 * Math.PI * i / Window))];

    /// <summary>How far each step of a window turns the pointer.</summary>
    private static readonly Complex[] Turns = [.. Enumerable.Range(0, Window / 2).Select(i => Complex.FromPolarCoordinates(1, -2 * Math.PI * i / Window))];

    /// <summary>The mean energy of each step of the transform; step i lies at <c>i * Rate / 4096</c> hertz.</summary>
    public static double[] Of(StereoSound sound)
    {
        var energy = new double[Window / 2];
        var wave = new Complex[Window];
        // Two windows go through one transform, as the real and the imaginary part. Their energies cannot be told apart then, but their sum is there.
        for (var start = 0; start < sound.Length; start += Window)
        {
            for (var i = 0; i < Window; i++)
                wave[i] = new Complex(At(start + i), At(start + Window / 2 + i)) * Curve[i];
            Transform(wave);
            for (var i = 0; i < energy.Length; i++)
                energy[i] += EnergyOf(wave[i]) + EnergyOf(wave[(Window - i) % Window]);
        }
        return energy;

        float At(int i) => i < sound.Length ? sound.Left[i] + sound.Right[i] : 0;
    }

    private static double EnergyOf(Complex wave) => wave.Real * wave.Real + wave.Imaginary * wave.Imaginary;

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
            var apart = wave.Length / size;
            for (var start = 0; start < wave.Length; start += size)
                for (var i = 0; i < size / 2; i++)
                {
                    ref Complex a = ref wave[start + i], b = ref wave[start + i + size / 2];
                    var (even, odd) = (a, b * Turns[i * apart]);
                    (a, b) = (even + odd, even - odd);
                }
        }
    }
}
