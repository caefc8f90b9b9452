using Engine;
using VornEngine;

namespace Client;

/// <summary>The sparks that fly when a star of a summoned hero has arrived.</summary>
public sealed class CSummonStarParticle : Component
{
    private const int SparksPerStar = 8;

    [Authored] private CUiSheetParticleModule particles = null!;

    public void ShowParticle(RectTransform position) => particles.Emit(SparksPerStar, 0, position.GetCenter(), null);
}
