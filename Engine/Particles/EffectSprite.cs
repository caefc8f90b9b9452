using System.Numerics;

namespace Engine;

/// <summary>The pictures that effects are made of. They lie side by side in one texture, in this order.</summary>
public enum EffectSprite
{
    Soft, Spark, Flare, Flame, Smoke, Ring, Rune, Star,
    Slash, Ribbon, Bolt, Snow, Leaf, Cross, Drop, Bubble,
    Hex, Crack, Skull, Feather, Wind, Ember, Solid, Beam,
    Shaft, Blot, Mark,
}

/// <summary>Where each picture lies in the texture of effects, whose name is <see cref="TextureName"/>.</summary>
public static class EffectSprites
{
    public const string TextureName = "EffectSprites";
    public const int Columns = 8;
    public const int Rows = 4;
    public const int Cell = 256;

    /// <summary>The lower left and the upper right corner, a little away from the neighbours.</summary>
    public static (Vector2 From, Vector2 To) Area(EffectSprite sprite)
    {
        const float edge = 1.5f / Cell;
        var corner = new Vector2((int)sprite % Columns, (int)sprite / Columns);
        var size = new Vector2(Columns, Rows);
        return ((corner + new Vector2(edge)) / size, (corner + new Vector2(1 - edge)) / size);
    }
}
