/*
 * Turns the controls behind one binding into a single vector. A source holds either one control,
 * whose value passes through unchanged, or a list of parts that each pull in a direction. Nothing
 * is cached: the controls are read anew each time.
 */
using System.Numerics;

namespace Engine;

/// <summary>One binding's value: that of a control, or of several that stand for directions.</summary>
internal sealed class InputSource
{
    private readonly InputControl? control;
    private readonly (InputControl Control, Vector2 Direction)[] parts;

    public InputSource(InputControl control) => (this.control, parts) = (control, []);

    /// <summary>
    /// Copied at once, because InputMap passes a lazy query that would otherwise search the
    /// bindings again at each read.
    /// </summary>
    public InputSource(IEnumerable<(InputControl Control, Vector2 Direction)> parts) => this.parts = [.. parts];

    public IEnumerable<InputControl> Controls => control != null ? [control] : parts.Select(part => part.Control);

    public Vector2 Value => control?.Value ?? Combined();

    public static Vector2 DirectionOf(string part) => part.ToUpperInvariant() switch
    {
        "UP" => Vector2.UnitY,
        "DOWN" => -Vector2.UnitY,
        "LEFT" or "NEGATIVE" => -Vector2.UnitX,
        "RIGHT" or "POSITIVE" => Vector2.UnitX,
        _ => throw new FormatException($"'{part}' is no direction of a composite: write up, down, left, right, positive or negative"),
    };

    public bool Reads(InputControl wanted)
    {
        if (control != null)
            return control == wanted;

        foreach (var part in parts)
            if (part.Control == wanted)
                return true;
        return false;
    }

    /// <summary>Two controls for one direction do not add up: the stronger one counts.</summary>
    private Vector2 Combined()
    {
        // Starting both at zero keeps opposite pulls apart: left and right held together give -1
        // and 1, so 0.
        Vector2 strongest = default, weakest = default;
        foreach (var (source, direction) in parts)
        {
            var pull = direction * source.Value.X;
            strongest = Vector2.Max(strongest, pull);
            weakest = Vector2.Min(weakest, pull);
        }
        var sum = strongest + weakest;
        // Up with right gives (1, 1), shortened to about (0.71, 0.71); weaker pulls keep their
        // strength.
        return sum.LengthSquared() > 1 ? Vector2.Normalize(sum) : sum;
    }
}
