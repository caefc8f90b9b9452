namespace Engine;

/// <summary>Effects in bundles. They lie there as text, with everything taken over that their recipe borrows from others.</summary>
public sealed class EffectKind() : AssetKind(KindName, typeof(Effect))
{
    public const string KindName = "Effect";

    public static void Write(BinaryWriter to, string recipe) => to.Write(recipe);

    public override Effect Read(AssetReader reader, object? prepared)
    {
        var faults = new ContentFaults();
        var recipe = ContentElement.Parse(reader.ReadString(), reader.Name, faults);
        if (recipe == null || faults.Any)
            throw new InvalidDataException(faults.ToString());

        // The pictures of all effects are on their way to the graphics card before the first one is drawn.
        Content.Find<Texture>(EffectSprites.TextureName);
        return new Effect(reader.Name, recipe.Value);
    }
}
