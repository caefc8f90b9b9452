/*
 * Checks the quads that an Image hands to the canvas, and the size it takes from its sprite. As a
 * rule a test shows an element through Screens.Show, changes it, steps the game so that the mesh
 * is built again, and reads what MeshProbe captured in Modify. Doubler is a second modifier, whose
 * extra quad shows whether modifiers are switched on. Vertices come four to a quad, so quad n
 * starts at index 4n.
 */
using System.Numerics;

namespace Engine.Tests;

[Collection("Engine")]
public sealed class ImageTests
{
    /// <summary>
    /// Covers the 40 x 40 textures completely, so a texture coordinate is simply a pixel divided by
    /// 40.
    /// </summary>
    private static readonly Rect Whole = new(0, 0, 40, 40);

    [Fact]
    public void A_sliced_image_has_nine_quads_and_keeps_its_borders()
    {
        using var game = Screens.Show("<Image name='frame' size='100 60'><with.MeshProbe/></Image>");
        game.Find<Image>("frame").Sprite = new Sprite("Frame", new Texture(40, 40), Whole, new Vector2(0.5f), border: new Vector4(10, 12, 8, 6));
        game.Step();

        var mesh = game.Find<MeshProbe>("frame").Vertices;
        Assert.Equal(36, mesh.Length);
        Assert.Equal((new Vector3(-50, -30, 0), new Vector2(0, 0)), Corner(0));
        Assert.Equal((new Vector3(50, 30, 0), new Vector2(1, 1)), Corner(34));
        // Vertex 2 is the inner corner of the first quad: the border runs left, bottom, right,
        // top, which gives -50 + 10 and -30 + 12, at 10/40 and 12/40 of the texture. Vertex 32
        // opens the ninth quad at 50 - 8 and 30 - 6, with 32/40 and 34/40.
        Assert.Equal((new Vector3(-40, -18, 0), new Vector2(0.25f, 0.3f)), Corner(2));
        Assert.Equal((new Vector3(42, 24, 0), new Vector2(0.8f, 0.85f)), Corner(32));

        (Vector3, Vector2) Corner(int i) => (mesh[i].Position, new Vector2(mesh[i].Uv0.X, mesh[i].Uv0.Y));
    }

    [Fact]
    public void Borders_that_do_not_fit_shrink_in_proportion()
    {
        using var game = Screens.Show("<Image name='frame' size='15 60'><with.MeshProbe/></Image>");
        game.Find<Image>("frame").Sprite = new Sprite("Frame", new Texture(40, 40), Whole, new Vector2(0.5f), border: new Vector4(20, 5, 10, 5));
        game.Step();

        var mesh = game.Find<MeshProbe>("frame").Vertices;
        // Borders of 20 and 10 need 30 where 15 are left, so both are halved: -7.5 + 10 and 7.5 -
        // 5 meet at 2.5, and the middle column has no width.
        Assert.Equal((2.5f, 2.5f), (mesh[2].Position.X, mesh[32].Position.X));
    }

    [Fact]
    public void Nothing_is_drawn_where_margins_leave_no_room()
    {
        // A margin of 3 on both sides of a width of 4 leaves -2.
        using var game = Screens.Show("<Image name='bar' size='4 20'><Image name='filling' fill='3'><with.MeshProbe/></Image></Image>");
        Assert.Empty(game.Find<MeshProbe>("filling").Vertices);
    }

    [Theory]
    [InlineData(FillMethod.Horizontal, -50, -30, 0, 30)]
    [InlineData(FillMethod.Vertical, -50, -30, 50, 0)]
    public void A_half_filled_image_shows_half_of_its_picture(FillMethod method, float left, float bottom, float right, float top)
    {
        using var game = Screens.Show("<Image name='bar' size='100 60' type='Filled' fillAmount='0.5'><with.MeshProbe/></Image>");
        var bar = game.Find<Image>("bar");
        (bar.Sprite, bar.Fill) = (Sprite.Create(new Texture(40, 40), Whole, default), method);
        game.Step();

        var mesh = game.Find<MeshProbe>("bar").Vertices;
        Assert.Equal(4, mesh.Length);
        Assert.Equal((new Vector3(left, bottom, 0), new Vector3(right, top, 0)), (mesh[0].Position, mesh[2].Position));
        // The texture is cut along with the quad instead of being squeezed into it: a right edge
        // at 0 gives (0 + 50) / 100 = 0.5.
        Assert.Equal((right + 50) / 100, mesh[2].Uv0.X);
        Assert.Equal((top + 30) / 60, mesh[2].Uv0.Y);

        bar.FillAmount = 0;
        game.Step();
        // The probe held four vertices before, so only another Modify call with an empty mesh can
        // leave it empty.
        Assert.Empty(game.Find<MeshProbe>("bar").Vertices);
    }

    [Fact]
    public void Changes_of_a_mesh_show_as_soon_as_they_are_switched_on_or_off()
    {
        using var game = Screens.Show("<Image size='100 60'><with.Doubler enabled='false'/></Image>");
        var doubler = game.Find<Doubler>();
        game.Step();
        // Added after the doubler, the probe sees the mesh with the doubler's quad in it: 4 + 4 =
        // 8 vertices.
        var probe = doubler.Object.Add<MeshProbe>();

        foreach (var isOn in (bool[])[false, true, false])
        {
            doubler.Enabled = isOn;
            game.Step();
            Assert.Equal(isOn ? 8 : 4, probe.Vertices.Length);
        }
    }

    [Fact]
    public void Letters_follow_the_values_of_their_material()
    {
        using var game = Screens.Show("<Label text='A' size='100'><with.MeshProbe/></Label>");
        var material = new Material(Shader.Find("Plain")!);
        game.Find<Label>().Material = material;
        game.Step(3);
        var builds = game.Find<MeshProbe>().Builds;
        game.Step();
        Assert.Equal(builds, game.Find<MeshProbe>().Builds);

        material.SetFloat(Shader.Id("outline"), 2);
        // Exactly one more build is allowed in these two frames: the new value must neither be
        // missed nor cause a build in each frame.
        game.Step(2);
        Assert.Equal(builds + 1, game.Find<MeshProbe>().Builds);
    }

    [Fact]
    public void A_sprite_measures_in_units_whatever_it_was_painted_in()
    {
        using var game = Screens.Show("<Image name='icon' size='10'/>");
        var icon = game.Find<Image>("icon");
        icon.Sprite = new Sprite("Icon", new Texture(200, 100), new Rect(0, 0, 120, 100), default, density: 2, overhang: 5);
        icon.SetNativeSize();

        // Density divides the pixels first, 120 x 100 to 60 x 50, then the overhang of 5 units
        // comes off every side. PixelRect keeps the overhang, hence 60 x 50 from (-30, -25).
        Assert.Equal(new Vector2(50, 40), icon.Rectangle.Rect.Size);
        Assert.Equal(new Rect(-30, -25, 60, 50), icon.PixelRect);
    }

    internal sealed class Doubler : Component, IMeshModifier
    {
        public void Modify(MeshBuilder m) => m.AddQuad(new Rect(0, 0, 1, 1), new Rect(0, 0, 1, 1), Color.White);
    }

    internal sealed class MeshProbe : Component, IMeshModifier
    {
        public UiVertex[] Vertices { get; private set; } = [];
        public int Builds { get; private set; }

        public void Modify(MeshBuilder m)
        {
            // Every build replaces the whole array, so Vertices shows the latest mesh only, while
            // Builds goes on counting.
            Vertices = [.. Enumerable.Range(0, m.Count).Select(i => m[i])];
            Builds++;
        }
    }
}
