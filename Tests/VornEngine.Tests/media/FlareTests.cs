/*
 * Tests the lens flare in three parts: how visibility and size depend on where the sun is on the
 * screen, how a collider hides it, and where the mesh places an element. The content describes one
 * flare whose atlas and setup each hold an element with index 1.
 */
using System.Numerics;
using Engine;

namespace VornEngine.Tests;

[Collection("Engine")]
public sealed class FlareTests : IDisposable
{
    private readonly GameRun game = Headless.Start(content: new TextSource(("Configs/Flares", """
        <configs of="CPostProcessBase"><CPostProcessFlare name="Flare" atlas="Sprites" setup="Setup"/></configs>
        """), ("Configs/Sprites", """<CPostProcessFlareAtlas texture="Any"><elements index="1" coordinates="0 0 0.5 1"/></CPostProcessFlareAtlas>"""),
        ("Configs/Setup", """<CPostProcessFlareSetup collisionMask="Model"><elements index="1" distance="50" scale="2 1" rotation="90"/></CPostProcessFlareSetup>"""))
    { Assets = (type, _) => type == typeof(Texture) ? Texture.White : null });

    public void Dispose() => game.Dispose();

    /// <summary>
    /// In these cases visibility is the squared distance from the middle, counted in half screens:
    /// y = -1 lies 1.5 screens away, which makes 3 halves and so 9. The scale peaks at 2 on the
    /// edge and falls off on both sides.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 0.5f, 0, 1.111f)]     // the sun in the middle
    [InlineData(1, 0.5f, 1, 2)]             // right at the edge, where elements are largest
    [InlineData(0.5f, -1, 9, 1.03f)]       // far outside
    public void Elements_grow_while_the_sun_crosses_the_edge(float x, float y, float visibility, float scale)
    {
        var at = new Vector3(x, y, 1);
        Assert.Equal(visibility, CPostProcessFlare.ComputeScreenVisibility(at), 0.001f);
        Assert.Equal(scale, CPostProcessFlare.ComputeVariableScale(at, multiplier: 1), 0.001f);
    }

    [Fact]
    public void Whoever_stands_before_the_sun_hides_it_from_the_next_odd_frame_on()
    {
        var flare = Content.Find<CPostProcessFlare>("Flare")!;
        var fighter = new SceneObject("fighter") { Layer = Layers.Index("Model") };
        fighter.Transform.Position = new Vector3(0, 0, 10);
        Assert.Equal(1, Look());

        // The fighter stands at 10 on the line to the sun at 50, on the layer that collisionMask
        // names. Only the collider was missing.
        var body = fighter.Add<BoxCollider>();
        Assert.Equal(0, Look());
        body.Enabled = false;
        Assert.Equal(1, Look());

        float Look()
        {
            // Always lands on an odd frame: from 4 one step leads to 5, from 5 two steps lead to
            // 7.
            game.Step(Time.Frame % 2 == 0 ? 1 : 2);
            var odd = flare.ComputeCollisionAlpha(new Vector3(0, 0, 50), Vector3.Zero);
            game.Step();
            // On the even frame the earlier answer is repeated, even though the camera is said to
            // have turned by 90 degrees.
            Assert.Equal(odd, flare.ComputeCollisionAlpha(new Vector3(0, 0, 50), new Vector3(0, 90, 0)));
            return odd;
        }
    }

    [Fact]
    public void An_element_lies_on_the_way_from_the_sun_to_the_lens()
    {
        var flare = Content.Find<CPostProcessFlare>("Flare")!;
        var mesh = new CPostProcessFlareMesh(flare, EPostProcessFlareType.Additive);
        mesh.Update(new SPostProcessFlareProjection
        {
            RotationSun = Quaternion.Identity,
            RotationCamera = Quaternion.Identity,
            Projection = -Vector3.UnitZ,
            Distortion = new Vector3(4, 0, 0),
            SunDistance = 40,
            Scale = 1,
            Alpha = 1,
            Tint = Color.White,
        });

        // Half of the way, half of the shift; a quarter of a turn makes the wide quad a tall one.
        var corners = mesh.Mesh.GetVertices();
        // A distance of 50 takes half of 40 and half of the shift of 4, so the centre is (2, 0,
        // -20). The scale of 2 by 1 gives the half sides, which the turn swaps to 1 across and 2
        // up.
        Assert.True(Vector3.Distance(new Vector3(2 - 1, 2, -20), corners[0]) < 0.001f);
        Assert.True(Vector3.Distance(new Vector3(2 + 1, -2, -20), corners[1]) < 0.001f);
    }
}
