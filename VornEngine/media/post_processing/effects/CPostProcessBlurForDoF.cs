/*
 * Replaces the full-screen drawing of each blur step with a mesh of two bands, while the chain of
 * sizes and the release of textures stay with the base class. Init must run before Apply, because
 * Blit needs the mesh.
 */
using Engine;

namespace VornEngine;

/// <summary>Blurs only what lies at the lower and the upper edge of the picture.</summary>
public sealed class CPostProcessBlurForDoF : CPostProcessBlur
{
    private Mesh? dofBlitMesh;

    public override void Init(CPostProcessStack stack)
    {
        base.Init(stack);
        // The first four corners span the lowest quarter of the height, -1 to -0.5, and the last
        // four the highest.
        dofBlitMesh ??= CGraphics.MakeMesh(
            [new(-1, -1), new(-1, -0.5f), new(1, -0.5f), new(1, -1), new(-1, 0.5f), new(-1, 1), new(1, 1), new(1, 0.5f)],
            [new(0, 0), new(0, 0.2f), new(1, 0.2f), new(1, 0), new(0, 0.8f), new(0, 1), new(1, 1), new(1, 0.8f)],
            [0, 2, 1, 0, 3, 2, 4, 6, 5, 4, 7, 6]);
    }

    protected override void Blit(RenderTexture source, RenderTexture destination, Material mat, int materialPass, bool clearTarget)
    {
        // Its mesh leaves the middle open.
        CGraphics.SetActiveRenderTextureAndClear(destination, clearTarget: true, clearDepth: true);
        CGraphics.DrawMesh(dofBlitMesh!, source, mat, materialPass);
    }

    protected override void DoDestroy()
    {
        base.DoDestroy();
        Objects.Destroy(dofBlitMesh);
        dofBlitMesh = null;
    }
}
