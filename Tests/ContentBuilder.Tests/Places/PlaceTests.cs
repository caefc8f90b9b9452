/*
 * Checks how places are built from their recipes: where props end up and which way their surfaces
 * face, which faults a bad recipe gives, and how closely a packed picture matches its source. The
 * layout test works in memory, while the fault test needs a real file in a folder named Places,
 * because the messages contain that path.
 */
using System.Numerics;
using Engine;

namespace ContentBuilder.Tests;

public sealed class PlaceTests
{
    private const string Recipe = """
        <place>
          <camera/>
          <sun/>
          <fog/>
          <grade/>
          <sky/>
          <ground hills="0" bumps="0"><dirt/></ground>
          <spot at="0"/>
          <spot at="28">
            <put prop="barrel" at="-4 9"/>
          </spot>
        </place>
        """;

    [Fact]
    public void Props_stand_where_their_spot_is_and_face_outwards()
    {
        var sculptor = new Sculptor();
        var recipe = new PlaceRecipe(Read(Recipe, new ContentFaults()));
        new PropLayout(recipe, new Terrain(recipe)).Build(sculptor);

        var clay = sculptor[Surface.Planks];
        // The spot at 28 and the prop's -4 give x = 24, and the 9 is z. With hills and bumps at 0
        // the ground is flat, so the barrel's middle can be given as a fixed height.
        var middle = new Vector3(24, 0.5f, 9);
        Assert.All(clay.Vertices, vertex => Assert.InRange(Vector3.Distance(vertex.Position, middle), 0, 1));
        // Seen from outside, the corners of a triangle run clockwise in a left-handed world. The lid lies deeper than the rim.
        for (var i = 0; i < clay.Indices.Count; i += 3)
        {
            var (a, b, c) = (At(i), At(i + 1), At(i + 2));
            var front = Vector3.Normalize(Vector3.Cross(b - a, c - a));
            // Leaves out triangles that face mainly up or down. For the others, the vector from
            // the barrel's upright axis to a corner must point the same way as the front.
            if (MathF.Abs(front.Y) < 0.5f)
                Assert.True(Vector3.Dot(front, a - middle with { Y = a.Y }) > 0, $"triangle {i / 3}");
        }

        Vector3 At(int index) => clay.Vertices[clay.Indices[index]].Position;
    }

    [Theory]
    [InlineData("prop=\"barrel\"", "prop=\"barrell\"", "Places/Test.xml(10): there is no prop 'barrell'")]
    [InlineData("<dirt/>", "<mud/>", "Places/Test.xml(7): <mud> is no ground")]
    [InlineData("<sun/>", "", "Places/Test.xml(1): the place has no <sun>")]
    [InlineData("at=\"-4 9\"", "at=\"-4 9\" colour=\"#ff0000\"", "Places/Test.xml(10): <put> knows no 'colour'")]
    public void A_fault_is_told_with_its_line_and_no_place_is_built(string right, string wrong, string fault)
    {
        var faults = new ContentFaults();
        var output = new AssetOutput();
        var folder = Directory.CreateTempSubdirectory();
        try
        {
            Directory.CreateDirectory(Path.Combine(folder.FullName, "Places"));
            var file = Path.Combine(folder.FullName, "Places", "Test.xml");
            // Taking out the sun leaves its line empty, so the line numbers below it stay the
            // same.
            File.WriteAllText(file, Recipe.Replace(right, wrong, StringComparison.Ordinal));
            new PlaceBuilder().Build(new SourceFile("Test", file, folder.FullName, faults), output);
        }
        finally
        {
            folder.Delete(recursive: true);
        }
        Assert.Contains(faults.All, found => found.ToString().StartsWith(fault, StringComparison.Ordinal));
        Assert.Empty(output.Assets);
    }

    [Fact]
    public void A_painting_keeps_its_colors_when_it_is_packed()
    {
        const int width = 64, height = 32;
        var pixels = new byte[width * height * 4];
        // Red rises by 4 per column and blue by 8 per row. Pixel 65 is column 1 of row 1 and gets
        // red 4, green 120, blue 8 and alpha 65.
        for (var i = 0; i < width * height; i++)
            (pixels[i * 4], pixels[i * 4 + 1], pixels[i * 4 + 2], pixels[i * 4 + 3]) = ((byte)(i % width * 4), 120, (byte)(i / width * 8), (byte)(i % 200));

        foreach (var withAlpha in (bool[])[true, false])
        {
            var unpacked = new byte[pixels.Length];
            PictureBlocks.Unpack(PictureBlocks.Pack(pixels, width, height, withAlpha), unpacked, width, height, withAlpha);
            // Every fourth byte is alpha and is compared just when it was packed. The remaining
            // bytes may be off by at most 12.
            var parts = Enumerable.Range(0, pixels.Length).Where(i => withAlpha || i % 4 != 3);
            Assert.InRange(parts.Max(i => Math.Abs(pixels[i] - unpacked[i])), 0, 12);
        }
    }

    private static ContentElement Read(string text, ContentFaults faults) => ContentElement.Parse(text, "Places/Test.xml", faults)!.Value;
}
