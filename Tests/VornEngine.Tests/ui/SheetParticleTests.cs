/*
 * Emits one particle towards a target on the right and checks, halfway through its flight, where
 * it points and which cell of the sheet its picture uses.
 */
using System.Numerics;
using Engine;

namespace VornEngine.Tests;

[Collection("Engine")]
public sealed class SheetParticleTests
{
    [Fact]
    public void A_particle_looks_where_it_flies_and_keeps_to_its_row_of_the_sheet()
    {
        using var game = Headless.Start("Screen", content: new TextSource(("Scenes/Screen", """
            <scene><RectTransform><with.Canvas/>
              <CUiSheetParticleModule name="module" template="@particle">
                <CUiSheetParticle name="particle" image="@picture" moveDurationMinMax="2" useLookat="true" lerpSpeed="60" updateUvs="false">
                  <CUiSheetImage name="picture" sprite="Sheet" columns="4" rows="2" rowToDisplay="2" size="10"/>
                </CUiSheetParticle>
              </CUiSheetParticleModule>
              <RectTransform name="target" at="300 0"/>
            </RectTransform></scene>
            """)) { Assets = (type, name) => type == typeof(Sprite) ? new Sprite(name, Texture.White, new Rect(0, 0, Texture.White.Width, Texture.White.Height), default) : null });
        var module = game.Find<CUiSheetParticleModule>("module");
        module.Emit(1, 0, module.Transform.Position, game.Find<RectTransform>("target"));
        // The flight lasts 2 seconds, so after one the particle is still on its way.
        game.Run(seconds: 1);

        var picture = Objects.FindAll<CUiSheetImage>().Single();
        // Upwards is 0 degrees, so flying to the right is a quarter turn clockwise, 270.
        Assert.Equal(270, picture.Transform.Euler.Z, 0.1f);
        var mesh = new MeshBuilder();
        picture.Build(mesh);
        // Four columns and two rows make cells of 0.25 by 0.5. Row 2, counted from 1, runs from
        // 0.5 to 1, and the first column from 0 to 0.25.
        Assert.Equal((new Vector4(0, 0.5f, 0, 0), new Vector4(0.25f, 1, 0, 0)), (mesh[0].Uv0, mesh[2].Uv0));
    }
}
