namespace ContentBuilder;

/// <summary>The tiling textures that scenery is made of.</summary>
internal enum Surface
{
    Plain,
    Bark,
    Planks,
    Masonry,
    Plaster,
    Shingles,
    Foliage,
}
