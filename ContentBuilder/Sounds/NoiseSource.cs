namespace ContentBuilder;

/// <summary>Hiss that gets softer towards the top, as wind and breath do.</summary>
internal sealed class NoiseSource(Random chance) : SoundSource
{
    private uint state = (uint)chance.Next() | 1;
    private float slow, middle, fast;

    public override void Fill(Span<float> samples, float step)
    {
        // Kept in registers, it takes half the time.
        var (state, slow, middle, fast) = (this.state, this.slow, this.middle, this.fast);
        foreach (ref var sample in samples)
        {
            state ^= state << 13;
            state ^= state >> 17;
            state ^= state << 5;
            var white = (int)state / 2147483648f;
            slow = 0.997f * slow + 0.035f * white;
            middle = 0.963f * middle + 0.1f * white;
            fast = 0.57f * fast + 0.35f * white;
            sample = slow + middle + fast + 0.12f * white;
        }
        (this.state, this.slow, this.middle, this.fast) = (state, slow, middle, fast);
    }
}
