using System.Numerics;

namespace Engine;

/// <summary>The last places of something that moves, so that what it left behind stays where it was left.</summary>
internal sealed class Wake
{
    private const int Room = 128;

    /// <summary>Places that follow each other faster are one: however many frames a second has, the room lasts as long.</summary>
    private const float Finest = 0.015f;

    private readonly (float Time, Vector3 Place)[] places = new (float, Vector3)[Room];
    private int count;

    public void Clear() => count = 0;

    public void Add(float time, Vector3 place)
    {
        if (count > 1 && places[(count - 1) % Room].Time - places[(count - 2) % Room].Time < Finest)
            count--;
        places[count++ % Room] = (time, place);
    }

    public Vector3 At(float time)
    {
        if (count == 0)
            return default;

        var later = places[(count - 1) % Room];
        for (var i = count - 2; i >= Math.Max(0, count - Room); i--)
        {
            var earlier = places[i % Room];
            if (time >= earlier.Time)
                return later.Time <= earlier.Time ? later.Place : Vector3.Lerp(earlier.Place, later.Place, Math.Min((time - earlier.Time) / (later.Time - earlier.Time), 1));
            later = earlier;
        }
        return later.Place;
    }
}
