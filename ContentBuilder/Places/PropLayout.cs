/*
 * Places the props of a recipe on the terrain and has the catalogue shape them in the sculptor.
 * Fixed places from "put" are taken as given, while "scatter" draws random ones that avoid arenas,
 * clearings and each other. Both end in the same private Build, which sets dice, direction and
 * stand on the shared sculptor before each prop. Seeds come from the recipe line, so an unchanged
 * recipe gives the same layout.
 */
using System.Numerics;
using Engine;

namespace ContentBuilder;

/// <summary>Sets up the props of a place, each with random numbers of its own.</summary>
internal sealed class PropLayout
{
    /// <summary>Half the size of the oval that stays free for the teams.</summary>
    private static readonly Vector2 Arena = new(9.6f, 4.9f);

    private readonly PlaceRecipe recipe;
    private readonly Terrain terrain;
    private readonly (Vector2 At, float Radius)[] clearings;

    public PropLayout(PlaceRecipe recipe, Terrain terrain)
    {
        const float aroundCamera = 4;
        this.recipe = recipe;
        this.terrain = terrain;
        // Circles on the ground, where the Y of a Vector2 is the world's z. The first ones keep
        // scattered props away from the camera of each spot.
        clearings =
        [
            .. recipe.Spots.Select(spot => (new Vector2(spot + recipe.Eye.X, recipe.Eye.Z), aroundCamera)),
            .. recipe.All("clear").SelectMany(clear => clear.Line.Points("at").Select(at => (at + new Vector2(clear.From, 0), clear.Line.Number("radius", 3)))),
        ];
    }

    public void Build(Sculptor sculptor)
    {
        foreach (var (line, from) in recipe.All("put"))
            Build(sculptor, line, [.. line.Points("at").Select(at => at + new Vector2(from, 0))], 0);
        foreach (var (line, from) in recipe.All("scatter"))
            Build(sculptor, line, Scatter(line, from), 360);
    }

    private void Build(Sculptor sculptor, ContentElement line, List<Vector2> places, float anyTurn)
    {
        if (PropCatalogue.Find(line) is not { } build)
            return;

        Spread size = line.Range("size", 1, 1), turn = line.Range("turn", 0, anyTurn);
        for (var i = 0; i < places.Count; i++)
        {
            // Seeds by index, so a place appended to the list leaves the earlier props as they
            // are, while one inserted changes those after it.
            sculptor.Dice = new Dice(line.Seed() + (uint)i * 7001);
            // Dropping the first number is part of the sequence; without it turn, size and shape
            // of the props would change.
            sculptor.Dice.Next();
            if (recipe.IsAround)
                sculptor.TowardsCamera = Vector3.Normalize(new Vector3(-places[i].X, 2, -places[i].Y));
            sculptor.Stand(terrain.At(places[i].X, places[i].Y), turn.Pick(ref sculptor.Dice) * MathF.PI / 180, size.Pick(ref sculptor.Dice));
            build(sculptor, line);
        }
    }

    /// <summary>Random places in a rectangle: apart from each other, outside the arenas and the clearings.</summary>
    private List<Vector2> Scatter(ContentElement line, float from)
    {
        var dice = new Dice(line.Seed());
        dice.Next();
        Spread across = line.Range("across", -20, 20), deep = line.Range("deep", -6, 26);
        float apart = line.Number("apart", 1), margin = line.Number("margin", 0);
        var count = line.Whole("count", 10);
        var places = new List<Vector2>();
        // Gives up after 30 tries per wanted prop, 300 for a count of 10, so a crowded rectangle
        // gets fewer props instead of an endless loop.
        for (var tries = 0; places.Count < count && tries < count * 30; tries++)
        {
            var at = new Vector2(across.Pick(ref dice) + from, deep.Pick(ref dice));
            if (!IsInArena(at, margin)
                && !Array.Exists(clearings, clearing => Vector2.Distance(clearing.At, at) <= clearing.Radius)
                && !places.Exists(other => Vector2.Distance(other, at) <= apart))
                places.Add(at);
        }
        return places;
    }

    private bool IsInArena(Vector2 at, float margin)
    {
        foreach (var spot in recipe.Spots)
            if (((at - new Vector2(spot, 0)) / (Arena + new Vector2(margin))).Length() <= 1)
                return true;
        return false;
    }
}
