/*
 * Loads a place in two steps: Prepare parses the stream into PlaceData, and Read builds the Place,
 * parsing first if nothing was prepared.
 */
namespace Engine;

/// <summary>Places in bundles.</summary>
public sealed class PlaceKind() : AssetKind(KindName, typeof(Place))
{
    public const string KindName = "Place";

    public override object Prepare(AssetReader reader) => PlaceData.Read(reader);

    public override Place Read(AssetReader reader, object? prepared) =>
        new((PlaceData)(prepared ?? Prepare(reader)), reader.Part<Texture>, reader.Part<Effect>) { Name = reader.Name };
}
