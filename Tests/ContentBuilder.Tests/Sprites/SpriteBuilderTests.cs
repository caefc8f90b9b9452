/*
 * Builds sprites from small SVG pictures and checks names, borders, pixels and faults. The
 * constructor writes a theme, coats and a palette that the pictures refer to. Build takes a
 * picture through both stages of SpriteBuilder: Build paints it, then Join makes the textures and
 * the sprite records. It returns the records and leaves the textures in a field, where PixelOf
 * looks up colours, so PixelOf must follow the Build whose sprites it is given.
 */
using System.Numerics;
using Engine;

namespace ContentBuilder.Tests;

public sealed class SpriteBuilderTests : IDisposable
{
    private readonly DirectoryInfo content = Directory.CreateTempSubdirectory("sprites");
    /// <summary>
    /// Faults gather here over all builds of one test, so an empty list at the end speaks for each
    /// of them.
    /// </summary>
    private readonly ContentFaults faults = new();
    private readonly SpriteBuilder builder = new();

    public SpriteBuilderTests()
    {
        Write("Themes/Plain.xml", "<theme><color name='ink' value='#0000ff'/></theme>");
        Write("Sprites/Coats.xml", "<coats><coat name='Red' cloth='#ff0000'/><coat name='Green' cloth='#00ff00'/></coats>");
        Write("Sprites/Palette.svg", "<svg xmlns='http://www.w3.org/2000/svg'><defs><linearGradient id='gold'><stop stop-color='#ffff00'/></linearGradient></defs></svg>");
    }

    public void Dispose() => content.Delete(recursive: true);

    [Fact]
    public void A_picture_comes_in_every_coat_and_under_its_name_as_an_icon()
    {
        var sprites = Build("Frames/Card", """
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 20 10" data-coats="Red Green" data-slice="6 3 4 2" data-overhang="1">
              <rect width="20" height="10" fill="$cloth"/>
            </svg>
            """);
        // Green sorts before Red, and there is no sprite under the bare name "Frames/Card".
        Assert.Equal(["Frames/CardGreen", "Frames/CardRed"], sprites.Keys.Order());
        // The second and fourth numbers of data-slice change places: "6 3 4 2" becomes (6, 2, 4,
        // 3).
        Assert.Equal((2, 1, new Vector4(6, 2, 4, 3)), (sprites["Frames/CardRed"].Density, sprites["Frames/CardRed"].Overhang, sprites["Frames/CardRed"].Border));
        Assert.Equal((new Color32(255, 0, 0), new Color32(0, 255, 0)), (PixelOf(sprites["Frames/CardRed"], 20, 10), PixelOf(sprites["Frames/CardGreen"], 20, 10)));

        sprites = Build("Signs/Sun", "<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 8 8' data-icon='SunIcon'><rect width='8' height='8' fill='url(#gold)'/></svg>");
        Assert.Equal(sprites["Signs/Sun"], sprites["Icons/SunIcon"]);
        Assert.Equal(new Color32(255, 255, 0), PixelOf(sprites["Signs/Sun"], 8, 8));
        Assert.Empty(faults.All);
    }

    [Fact]
    public void Ink_surrounds_the_shape_and_rows_run_upwards()
    {
        var sprites = Build("Signs/Dot", "<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 20 20' data-ink='3'><rect x='6' y='2' width='8' height='8' fill='#fff'/></svg>");
        // At two pixels to a unit the square covers columns 12 to 28 and, counted from the bottom,
        // rows 20 to 36. Row 26 is inside it, row 18 is just below in the ink, and row 4 is beyond
        // the ink and empty. Counted from the top, row 26 would miss the square.
        Assert.Equal(new Color32(255, 255, 255), PixelOf(sprites["Signs/Dot"], 20, 26));
        Assert.Equal(new Color32(0, 0, 255), PixelOf(sprites["Signs/Dot"], 20, 18));
        Assert.Equal(default, PixelOf(sprites["Signs/Dot"], 20, 4));
    }

    [Theory]
    [InlineData("viewBox='0 0 8 8'><rect fill='$gilt'/>", "nothing says what colour '$gilt' is")]
    [InlineData("viewBox='0 0 8 8' data-coats='Blue'>", "there is no coat 'Blue'")]
    [InlineData("viewBox='0 0 8 8'><linearGradient id='gold'/>", "its own 'gold' is hidden")]
    [InlineData("width='8'>", "needs its size")]
    [InlineData("viewBox='0 0 8 8' data-slice='1 2'>", "data-slice needs 4 numbers")]
    [InlineData("viewBox='0 0 8 8'><rect>", "does not match")]
    public void Faults_come_with_their_place(string rest, string expected)
    {
        Build("Signs/Bad", $"<svg xmlns='http://www.w3.org/2000/svg' {rest}</svg>");
        Assert.Contains(faults.All, fault => fault.ToString().StartsWith("Sprites/Signs/Bad.svg(1): ", StringComparison.Ordinal) && fault.Text.Contains(expected));
    }

    private void Write(string name, string text)
    {
        var path = Path.Combine(content.FullName, name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    /// <summary>All sprites of a bundle that holds only this picture.</summary>
    private Dictionary<string, SpriteRecord> Build(string name, string svg)
    {
        Write($"Sprites/{name}.svg", svg);
        var painted = new AssetOutput();
        builder.Build(new SourceFile(name, Path.Combine(content.FullName, $"Sprites/{name}.svg"), content.FullName, faults), painted);
        var joined = new AssetOutput();
        builder.Join("Test", painted.Assets, joined);
        // Replaces the textures of the build before, so pixels of earlier sprites must be compared
        // first.
        textures = joined.Assets.Where(asset => asset.Kind == TextureKind.KindName).ToDictionary(asset => asset.Name, asset => asset.Bytes);
        return joined.Assets.Where(asset => asset.Kind == SpriteKind.KindName).ToDictionary(asset => asset.Name, asset => SpriteRecord.Read(new BinaryReader(new MemoryStream(asset.Bytes))));
    }

    private Dictionary<string, byte[]> textures = [];

    private Color32 PixelOf(SpriteRecord sprite, int x, int y)
    {
        var bytes = textures[sprite.Texture];
        var width = BitConverter.ToInt32(bytes);
        // The data begin with width and height, and the pixels are the last width * height * 4
        // bytes. Counting from the end skips whatever else stands before them.
        var pixels = bytes.AsSpan(bytes.Length - width * BitConverter.ToInt32(bytes, 4) * 4);
        // The sprite is only a part of its texture, so its corner is added before the row is
        // multiplied by the width of the whole texture.
        var at = (((int)sprite.Rect.Y + y) * width + (int)sprite.Rect.X + x) * 4;
        return new Color32(pixels[at], pixels[at + 1], pixels[at + 2], pixels[at + 3]);
    }
}
