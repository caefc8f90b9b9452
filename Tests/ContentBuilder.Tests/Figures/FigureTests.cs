/*
 * Checks figures without drawing them: the shape and triangle count of the mesh, the movement of
 * single bones, the heroes' model files and the faults told for a bad recipe. The mesh and
 * movement tests use the inline recipe, the hero test the files in the Models folder; these go
 * through Read, which fails the test on any fault. The fault test instead runs FigureBuilder on a
 * broken copy of the recipe.
 */
using System.Numerics;
using Client;
using Engine;
using ServerData;

namespace ContentBuilder.Tests;

public sealed class FigureTests
{
    private const string Recipe = """
        <figure body="human" affinity="Air" wears="plate greaves" right="sword" left="shield.kite">
          <colors cloth="#B5323A"/>
          <face eyes="stern" iris="#5B7A3A"/>
        </figure>
        """;

    private static readonly string Models = Path.Combine(ContentBuild.ContentFolder!, "Models");

    [Theory]
    [InlineData(7000)]
    [InlineData(3500)]
    public void A_figure_looks_forward_with_its_sword_on_the_right_and_keeps_to_its_triangles(int triangles)
    {
        var recipe = Read(Recipe);
        var mesh = World.Of(new FigureSculptor(recipe.ReadPieces(), recipe.ReadFaceAreas(), recipe.Height).Build(triangles));

        // For 7000 triangles this allows 6300 to 7000: the number is an upper limit that must
        // nearly be reached.
        Assert.InRange(mesh.TriangleCount, triangles * 0.9f, triangles);
        var hand = recipe.Skeleton.FindAll("grip.r")[0];
        // Right is positive x here, and forward, in the next check, positive z.
        Assert.All(mesh.Vertices.Where(vertex => vertex.IsHeld && vertex.FirstBone == hand), vertex => Assert.True(vertex.Position.X > 0));
        Assert.True(mesh.Vertices.Where(vertex => vertex.FaceU > 0).Average(vertex => vertex.Position.Z) > 0);
        Assert.Equal(0, mesh.Vertices.Min(vertex => vertex.Position.Y), 0.03f);

        // Seen from outside, corners run clockwise in a left-handed world: the volume below the surface counts as positive.
        var volume = mesh.Corners.Chunk(3).Sum(corners => Vector3.Dot(At(corners[0]), Vector3.Cross(At(corners[1]), At(corners[2]))));
        // The sum is six times the enclosed volume, but its sign is what matters: it turns
        // negative when the triangles are wound the other way.
        Assert.True(volume > 0);

        Vector3 At(int corner) => mesh.Vertices[corner].Position;
    }

    [Fact]
    public void Feet_keep_their_place_while_the_body_breathes()
    {
        var recipe = Read(Recipe);
        var (limbs, movements) = recipe.ReadMotion();
        var baker = new MotionBaker(recipe.Skeleton, limbs, recipe.Height);
        var idle = movements.Single(movement => movement.Name == "Idle");

        Assert.True(WayOf("chest") > 0.003f);
        Assert.True(WayOf("foot.l") < 0.001f);
        Assert.True(WayOf("foot.r") < 0.001f);

        float WayOf(string bone)
        {
            var index = recipe.Skeleton.FindAll(bone)[0];
            var joint = World.Of(recipe.Skeleton.Bones[index].Joint);
            // Takes 20 moments from the start to 19/20 of the movement. The largest distance from
            // the first place counts, so a bone that moves and comes back is still noticed.
            var places = Enumerable.Range(0, 20).Select(i => Vector3.Transform(joint, baker.PlaceBones(idle, idle.Length * i / 20)[index])).ToList();
            return places.Max(place => Vector3.Distance(place, places[0]));
        }
    }

    [Fact]
    public void Every_hero_has_a_figure_that_shows_its_affinity_and_strikes_when_it_moves()
    {
        // Must stay in alphabetical order, because the names found are sorted before they are
        // compared. A further movement that strikes fails the test as well as a missing one.
        string[] strikes = ["Attack", "Cast", "Heal", "Rally", "Shoot", "Smash"];
        foreach (var hero in CGameValuesConfig.Heroes.AllHeroes)
        {
            var text = File.ReadAllText(Path.Combine(Models, hero.Id + ".xml"));
            Assert.Contains($"affinity=\"{hero.Affinity}\"", text, StringComparison.Ordinal);

            var (_, movements) = Read(text).ReadMotion();
            // Events name their method as text; GetMethod returns null when no public method has
            // that name.
            Assert.All(movements.SelectMany(movement => movement.Events), moment => Assert.NotNull(typeof(CAnimatorEvents).GetMethod(moment.Method)));
            var striking = movements.Where(movement => movement.Events.Any(moment => moment.Method == nameof(CAnimatorEvents.animation_UseTick)));
            Assert.Equal(strikes, striking.Select(movement => movement.Name).Order());
        }
    }

    [Theory]
    [InlineData("plate greaves", "plate greeves", "(1): there is no 'greeves'")]
    [InlineData("body=\"human\"", "body=\"humane\"", "(1): there is no 'humane'")]
    [InlineData("#B5323A", "red-ish", "(2): there is no colour 'red-ish'")]
    [InlineData("iris=", "irises=", "(3): <face> knows no 'irises'")]
    public void A_fault_is_told_with_its_line_and_no_figure_is_built(string right, string wrong, string fault)
    {
        var faults = new ContentFaults();
        var output = new AssetOutput();
        var file = Path.GetTempFileName();
        try
        {
            File.WriteAllText(file, Recipe.Replace(right, wrong, StringComparison.Ordinal));
            new FigureBuilder().Build(new SourceFile("Test", file, ContentBuild.ContentFolder!, faults), output);
        }
        finally
        {
            File.Delete(file);
        }
        // The message may begin with a folder, so it is compared from the file name on. Single
        // also rules out follow-up faults.
        Assert.EndsWith(Path.GetFileName(file) + fault, Assert.Single(faults.All).ToString(), StringComparison.Ordinal);
        Assert.Empty(output.Assets);
    }

    private static FigureRecipe Read(string text)
    {
        var faults = new ContentFaults();
        var recipe = FigureRecipe.Read(ContentElement.Parse(text, "Test", faults)!.Value, new FigureLibrary(Models, faults));
        // The parser, the library and the recipe report to the same object, so one check covers
        // them.
        Assert.False(faults.Any, faults.ToString());
        return recipe!;
    }
}
