using Engine;

namespace VornEngine;

/// <summary>An asset inside a bundle.</summary>
public struct SBundleObject
{
    [Authored] private string? fileName;

    /// <summary>The name by which its bundle knows it.</summary>
    public readonly string FileName => fileName ?? "";

    public readonly bool IsAssigned => !string.IsNullOrEmpty(fileName);

    public static SBundleObject CrateFromAssetName(string pAssetName) => new() { fileName = pAssetName };
}
