namespace Engine;

/// <summary>A range of numbers from which values are drawn.</summary>
public readonly record struct Spread(float Low, float High)
{
    public static implicit operator Spread((float Low, float High) range) => new(range.Low, range.High);

    public float Pick(ref Dice dice) => Low + (High - Low) * dice.Next();
}
