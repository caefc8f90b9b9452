/*
 * Plays sine tones through AudioSource and measures the samples that SoundMix puts out. Tone makes
 * the clips and Hear collects the mix, so tests compare peaks with values worked out by hand. Hear
 * does not advance the game, so tests about ending sounds run the game's clock instead.
 */
using System.Numerics;

namespace Engine.Tests;

[Collection("Engine")]
public sealed class SoundTests : IDisposable
{
    private readonly GameRun game = Headless.Start();
    private readonly AudioSource source = new SceneObject("speaker").Add<AudioSource>();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_sound_ends_by_the_clock_at_its_own_speed()
    {
        source.Clip = Tone(seconds: 1);
        // At double speed the one-second tone lasts 0.5 s: it plays after 0.45 s, and has ended
        // after 0.55 s. The three seconds in between do not count, because the output is paused.
        source.Pitch = 2;
        source.Play();

        game.Run(seconds: 0.45f);
        Assert.True(source.IsPlaying);
        AudioOutput.Paused = true;
        game.Run(seconds: 3);
        Assert.True(source.IsPlaying);
        AudioOutput.Paused = false;
        game.Run(seconds: 0.1f);
        Assert.False(source.IsPlaying);

        source.Loop = true;
        source.Play();
        game.Run(seconds: 10);
        Assert.True(source.IsPlaying);
        source.Object.SetActive(false);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void A_loop_has_no_seam()
    {
        source.Clip = Tone(seconds: 0.1f);    // 44 whole waves
        source.Loop = true;
        source.Play();

        var output = Hear(seconds: 0.5f);

        // A sine never bends more sharply than at its peaks.
        const float sharpest = 0.5f * 0.0627f * 0.0627f;
        // Left and right alternate, so neighbours in one channel lie two apart. The sum is the
        // second difference, which for a sine is at most its height times the square of its angle
        // per sample; a jump at the seam would exceed it.
        for (var i = 100; i < output.Length - 2; i += 2)
            Assert.True(Math.Abs(output[i + 2] - 2 * output[i] + output[i - 2]) < sharpest + 0.003f, $"{i}: {string.Join(' ', output.Skip(i - 8).Take(16))}");
        Assert.Equal(0.5f, output[^4000..].Max(), 0.01f);
    }

    /// <summary>
    /// -6.02 dB halves the samples, and group and master multiply: 0.5 * 0.5 = 0.25. -80 dB leaves
    /// a ten-thousandth, which the tolerance takes for 0.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(-6.02f, 0, 0.5f)]
    [InlineData(-6.02f, -6.02f, 0.25f)]
    [InlineData(0, -80, 0)]
    public void Groups_turn_their_sounds_down(float music, float master, float expected)
    {
        var mixer = new AudioMixer("Music");
        mixer.Set("MusicVolume", music);
        mixer.Set("MasterVolume", master);
        source.Clip = Tone(seconds: 1);
        source.Group = mixer.Group("Music");
        source.Play();

        Assert.Equal(0.5f * expected, Hear(seconds: 0.1f).Max(), 0.005f);
    }

    /// <summary>
    /// Logarithmic is the near distance divided by the real one: 2 / 4 = 0.5, and beyond the far
    /// distance 2 / 20 = 0.1 stays. Linear is the part of the way still left: (10 - 4) / (10 - 2) =
    /// 0.75. In the last row both limits are equal, which must not end in a division by zero.
    /// </summary>
    [Theory]
    [InlineData(4, 2, 500, Rolloff.Logarithmic, 0.5f)]       // half as loud at twice the distance
    [InlineData(40, 2, 20, Rolloff.Logarithmic, 0.1f)]       // fades no further
    [InlineData(4, 2, 10, Rolloff.Linear, 0.75f)]
    [InlineData(11, 2, 10, Rolloff.Linear, 0)]
    [InlineData(4, 5, 5, Rolloff.Linear, 1)]
    public void A_sound_comes_from_its_place(float distance, float from, float to, Rolloff rolloff, float expected)
    {
        // The camera is the ear; it stays at the origin, so a positive X is on its right.
        new SceneObject("eye").Add<Camera>();
        source.Transform.Position = new Vector3(distance, 0, 0);
        (source.Spatial, source.SpatialBlend, source.MinDistance, source.MaxDistance, source.Rolloff) = (true, 1, from, to, rolloff);
        source.Clip = Tone(seconds: 1);
        source.Play();

        var output = Hear(seconds: 0.1f);

        Assert.Equal(0, output.Where((_, i) => i % 2 == 0).Max(), 0.001f);    // nothing on the left
        // A sound wholly on one side gets the power of both channels there, hence the root of two.
        Assert.Equal(0.5f * MathF.Sqrt(2) * expected, output.Where((_, i) => i % 2 == 1).Max(), 0.005f);
    }

    [Fact]
    public void A_sound_at_the_very_ear_is_as_loud_as_it_is()
    {
        new SceneObject("eye").Add<Camera>();
        (source.Spatial, source.SpatialBlend, source.MinDistance) = (true, 1, 0);
        source.Clip = Tone(seconds: 1);
        source.Play();

        Assert.Equal(0.5f, Hear(seconds: 0.1f).Max(), 0.005f);
    }

    [Fact]
    public void A_sound_whose_data_are_gone_or_too_short_is_told_and_stays_silent()
    {
        game.Expect("InvalidDataException");
        game.Expect("ObjectDisposedException");
        // 100 frames of two channels need far more than 10 bytes.
        source.Clip = new AudioClip(2, SoundMix.Rate, 100, () => new byte[10]);
        source.Play();
        source.Clip = new AudioClip(2, SoundMix.Rate, 100, () => throw new ObjectDisposedException("bundle"));
        source.Play();

        Assert.False(source.IsPlaying);
        Assert.Equal(0, Hear(seconds: 0.1f).Max());
    }

    [Fact]
    public void Music_plays_on_through_the_night()
    {
        source.Clip = Tone(seconds: 1);
        source.Loop = true;
        source.Pitch = 100_000;    // a day in a second
        source.Play();
        game.Run(seconds: 1);
        Assert.True(source.IsPlaying);
    }

    [Fact]
    public void Many_loud_sounds_are_turned_down_together()
    {
        for (var i = 0; i < 8; i++)
        {
            var speaker = new SceneObject().Add<AudioSource>();
            speaker.Clip = Tone(seconds: 1);
            speaker.Play();
        }

        // Eight equal tones of 0.5 would add up to 4; the mix must stay loud without passing 1.
        Assert.InRange(Hear(seconds: 0.2f).Max(), 0.9f, 1);
    }

    private static float[] Hear(float seconds)
    {
        var output = new float[(int)(seconds * SoundMix.Rate) * 2];
        // Filled in pieces, so sounds must go on exactly where the last piece ended. Each piece
        // has an even length and splits no pair of left and right.
        for (var at = 0; at < output.Length; at += 1000)
            SoundMix.Fill(output.AsSpan(at, Math.Min(1000, output.Length - at)));
        return output;
    }

    /// <summary>440 Hz at half the largest volume.</summary>
    private static AudioClip Tone(float seconds)
    {
        // 16384 is half the range of a short, hence the 0.5 in the tests. A looped tone needs a
        // length of whole waves, or the clip itself would have a seam.
        var samples = Enumerable.Range(0, (int)(seconds * SoundMix.Rate)).Select(i => (short)(16384 * Math.Sin(2 * Math.PI * 440 * i / SoundMix.Rate))).ToArray();
        return new AudioClip(1, SoundMix.Rate, samples.Length, () => AudioClip.Pack(loops: true, samples));
    }
}
