using Engine;

/// <summary>A row of colours that shall become a texture.</summary>
public sealed class RampAsset : Asset
{
    [Authored] public CRampColor[] gradient = [];
    [Authored] public int size = 16;
    [Authored] public bool up;
    [Authored] public bool overwriteExisting = true;

    /// <summary>A colour and where it stands, from 0 to 1.</summary>
    public sealed class CRampColor
    {
        [Authored] public Color color = Color.White;
        [Authored] public float at;
    }
}
