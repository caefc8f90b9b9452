using Engine;
using VornEngine;

namespace Client;

/// <summary>The pictures that the start of the game shows. They come with their scene, so it only notes that it was called.</summary>
public sealed class CSpriteLoader : Component
{
    [Authored] private List<SBundleLink> spriteLinks = [];

    public bool Loaded { get; private set; }

    public void LoadSprites() => Loaded = true;
}
