/*
 * Checks the vertices that images build and the second texture coordinates that CUiSecondUv writes
 * over them. The tests call Build on a mesh of their own and, where needed, pass the same mesh to
 * Modify, in that order, since Modify works on the vertices it finds. The indices rely on four
 * vertices for each part, going from the lower left over the lower right to the upper right. Parts
 * follow each other from left to right, so the last part holds the upper right corner of the
 * image.
 */
using System.Numerics;
using Engine;

namespace VornEngine.Tests;

[Collection("Engine")]
public sealed class ImageTests
{
    /// <summary>40 wide, 20 high, with ends of 10 and 20. The glow reaches 2 over the image.</summary>
    private static readonly Func<Type, string, Asset?> Frame = (type, name) => type == typeof(Sprite)
        ? new Sprite(name, Texture.White, new Rect(0, 0, 40, 20), new Vector2(0.5f), border: new Vector4(10, 5, 20, 5), overhang: name == "Glow" ? 2 : 0)
        : null;

    [Theory]
    [InlineData(100, 10, 80)]
    [InlineData(15, 5, 5)]     // both ends shrink in proportion, and nothing is left between them
    public void Three_parts_keep_their_ends_and_stretch_upwards(float width, float left, float right)
    {
        using var game = Show($"<VornEngine.CImage name='image' sprite='Frame' _slicingType='HorizontalSlice' size='{width} 50'><with.CUiSecondUv/></VornEngine.CImage>");
        var image = game.Find<CImage>("image");
        var mesh = new MeshBuilder();
        image.Build(mesh);
        // Three parts of four vertices each, even at width 15, where the middle part has no width.
        Assert.Equal(12, mesh.Count);
        Assert.Equal(new Vector3(width / 2, 25, 0), mesh[10].Position);
        // At width 100 the ends keep 10 and 20, so the last part starts at 80. At 15 they are
        // halved to 5 and 10, and both inner edges meet at 5.
        Assert.Equal((left, right), (mesh[1].Position.X + width / 2, mesh[8].Position.X + width / 2));

        game.Find<CUiSecondUv>().Modify(mesh);
        Assert.Equal((Vector4.Zero, new Vector4(1, 1, 0, 0)), (mesh[0].Uv1, mesh[10].Uv1));
    }

    [Fact]
    public void Three_parts_keep_their_ends_where_the_picture_reaches_over_the_image()
    {
        using var game = Show("<VornEngine.CImage name='image' sprite='Glow' _slicingType='HorizontalSlice' size='40 50'/>");
        var image = game.Find<CImage>("image");
        var mesh = new MeshBuilder();
        image.Build(mesh);
        // The image spans -20 to 20 and the glow makes that -22 to 22. The ends of 10 and 20 are
        // measured from there, hence -12 and 2.
        Assert.Equal((-22, -12, 2, 22), (mesh[0].Position.X, mesh[1].Position.X, mesh[8].Position.X, mesh[10].Position.X));

        image.Rectangle.SetSize(Axis.Horizontal, -10);
        mesh = new MeshBuilder();
        image.Build(mesh);
        // A negative width yields no vertices at all.
        Assert.Equal(0, mesh.Count);
    }

    [Theory]
    [InlineData("sprite='Frame'", 34, 1)]                                     // nine parts
    [InlineData("type='Filled' fillAmount='0.5'", 2, 0.5f)]
    [InlineData("type='Filled' fillAmount='0.5' sprite='Frame'", 34, 0.5f)]   // a bar with round ends
    [InlineData("type='Sliced'", 2, 1)]                                       // its picture is still missing
    public void A_second_place_runs_over_the_whole_image(string look, int upperRight, float right)
    {
        using var game = Show($"<Image name='image' size='100 50' {look}><with.CUiSecondUv/></Image>");
        var mesh = new MeshBuilder();
        game.Find<Image>("image").Build(mesh);
        game.Find<CUiSecondUv>().Modify(mesh);
        // Nine parts make 36 vertices, so 34 is the upper right of the last one. A half filled bar
        // ends at 0.5, because the place is measured against the full width and not the filled
        // one.
        Assert.Equal(new Vector4(right, 1, 0, 0), mesh[upperRight].Uv1);
    }

    private static GameRun Show(string image) =>
        Headless.Start("Screen", content: new TextSource(("Scenes/Screen", $"<scene><RectTransform><with.Canvas/>{image}</RectTransform></scene>")) { Assets = Frame });
}
