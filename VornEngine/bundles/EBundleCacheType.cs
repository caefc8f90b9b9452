namespace VornEngine;

/// <summary>How long a loaded asset is kept at hand.</summary>
public enum EBundleCacheType
{
    None = 0,
    TemporaryCache = 1,
    Persistent = 2,
}
