/*
 * Supplies what the pain display and the crosshair leave to their users: the transform to measure
 * from, and a crosshair type.
 */
using Engine;
using VornEngine;

namespace Client;

public sealed class CGalleryPainHud : CPainHudBase
{
    [Authored] private Transform view = null!;

    protected override Transform GetActiveCamera() => view;
}

public sealed class CGalleryCrosshair : CCrosshairBase
{
    public const int Type = 1;

    public override int GetCrosshairType() => Type;

    public override Enum GetCrosshairEnumType() => ECrosshair.Cross;

    private enum ECrosshair
    {
        /// <summary>
        /// Tied to Type, so the number and the enum value name the same crosshair.
        /// </summary>
        Cross = Type,
    }
}
