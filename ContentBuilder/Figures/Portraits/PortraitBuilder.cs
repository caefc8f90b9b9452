using Engine;

namespace ContentBuilder;

/// <summary>
/// Paints the pictures by which menus show fighters whose figures are not loaded. A new player waits for all of them and only for few
/// figures, so a portrait sculpts no more than it shows.
/// </summary>
internal sealed class PortraitBuilder : SourceBuilder
{
    private const int Triangles = 9000;
    private const int FaceSize = 256;

    /// <summary>Smallest cell of the surface as a share of the height. Less would not be seen on a card.</summary>
    private const float FinestCell = 0.006f;

    private const string NoCharacter = "None";

    public override string Folder => "Models";

    public override string[] Code => ["Figures", "Painting", "Sprites"];

    public override int Effort => 20;

    public override (string Kind, string Folder)? Elsewhere => (PaintedSprite.KindName, "Sprites/Heroes");

    public override IEnumerable<string> SharedFiles(string contentFolder) => new FigureBuilder().SharedFiles(contentFolder);

    /// <summary>Things such as scrolls get none. Faults of the recipe are told when the figure itself is built.</summary>
    public override void Build(SourceFile source, AssetOutput output)
    {
        var faults = new ContentFaults();
        var library = new FigureLibrary(Path.Combine(source.ContentFolder, Folder), faults);
        if ((source with { Faults = faults }).ReadXml() is not { } element || FigureRecipe.Read(element, library) is not { Head: >= 0, Character: not NoCharacter } recipe)
            return;

        var (limbs, movements) = recipe.ReadMotion();
        var (pieces, faces) = (recipe.ReadPieces(), recipe.ReadFaceAreas());
        if (faults.Any)
            return;

        // The first movement is the one in which the figure stands and breathes.
        var sitter = new Sitter(recipe, limbs, movements[0], 0, Portrait.Turn);
        var headSize = sitter.HeadSize * recipe.PortraitSpan;
        var mesh = sitter.Sculpt(pieces, faces, Portrait.Frame(headSize), Triangles, FinestCell);
        using var face = recipe.Face is { } style ? new FacePainter(style, FaceSize).Paint(Expression.Calm) : null;
        var posed = new PosedFigure(mesh, sitter.Bones, face, element.Choice("affinity", Glow.None).Color());
        var portrait = Portrait.Paint($"Heroes/{source.Name}", posed, headSize, recipe.Head);
        output.Add(PaintedSprite.KindName, portrait.Name, portrait.Write);
    }

    public override void Join(string bundle, IReadOnlyList<BuiltAsset> made, AssetOutput output) =>
        SpriteAtlases.Pack($"{bundle}Portraits", [.. made.Select(PaintedSprite.Read)], output);
}
