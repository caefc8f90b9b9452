namespace ContentBuilder;

/// <summary>Hiss that gets softer towards the top, as wind and breath do.</summary>
internal sealed class NoiseSource(Random chance) : SoundSource
{
    private uint state = (uint)chance.Next() | 1;
    private float slow, middle, fast;

    public override float Next(float step)
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        var white = (int)state / 2147483648f;
        slow = 0.997f * slow + 0.035f * white;
        middle = 0.963f * middle + 0.1f * white;
        fast = 0.57f * fast + 0.35f * white;
        return slow + middle + fast + 0.12f * white;
    }
}
