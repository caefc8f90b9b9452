namespace ContentBuilder;

/// <summary>A value that glides through evenly spaced keys. Frequencies glide in equal steps of pitch.</summary>
internal readonly struct Glide(float[] keys)
{
    public bool Any => keys is { Length: > 0 };

    public float At(float share)
    {
        var place = Math.Clamp(share, 0, 1) * (keys.Length - 1);
        var index = Math.Min((int)place, keys.Length - 2);
        if (index < 0)
            return keys[0];

        var (from, to) = (keys[index], keys[index + 1]);
        return from > 0 && to > 0 ? from * MathF.Pow(to / from, place - index) : from + (to - from) * (place - index);
    }
}
