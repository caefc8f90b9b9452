namespace Engine;

/// <summary>A value over a lifetime from 0 to 1, given by evenly spaced keys with straight lines between them.</summary>
public readonly struct Keys(float[] keys)
{
    public float At(float time)
    {
        if (keys.Length == 1)
            return keys[0];

        var place = Math.Clamp(time, 0, 1) * (keys.Length - 1);
        var index = Math.Min((int)place, keys.Length - 2);
        return keys[index] + (keys[index + 1] - keys[index]) * (place - index);
    }
}
