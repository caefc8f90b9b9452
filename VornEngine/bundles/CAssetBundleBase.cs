using Engine;

namespace VornEngine;

/// <summary>What is known of a bundle before anybody opens it.</summary>
public abstract class CAssetBundleBase(BundleRecord record)
{
    private string? downloadPath;

    public int Id => record.Id;
    public string Name => record.Name;
    public string Filename => record.FileName;
    public uint Crc => record.Checksum;
    public Hash128 Hash128 => Hash128.Parse(record.Hash);
    public long SizeInKb => record.Size / 1000;

    /// <summary>Rounded to one decimal; a half goes to the even one.</summary>
    public float CachedSizeInMb => MathF.Round(SizeInKb / 1000f, 1);

    /// <summary>Those that this bundle names itself, without what they need in turn.</summary>
    public int[] Dependencies => record.Dependencies;

    public EBundleType DeliveryType => record.Delivery switch
    {
        BundleDelivery.Remote => EBundleType.Remote,
        BundleDelivery.Pack => EBundleType.PlayDelivery,
        _ => EBundleType.Local,
    };

    /// <summary>Where it lies if it has come with the game.</summary>
    public string StreamingAssetsPath => Path.Combine(Folders.Bundles, Filename);

    /// <summary>Where it is fetched from. Every version of the game has a folder of its own there.</summary>
    public string DownloadPath => downloadPath ??= $"{BundleServerUrl}/{GameVersion}/{Filename}";

    protected abstract string BundleServerUrl { get; }
    protected abstract string GameVersion { get; }
}

/// <summary>The same of a bundle with scenes.</summary>
public abstract class CSceneAssetBundleBase(BundleRecord record) : CAssetBundleBase(record)
{
    /// <summary>The most important one first.</summary>
    public string[] ContainingScenes { get; } = record.Scenes;

    public string RootSceneName => ContainingScenes[0];

    public bool ContainsScene(string pName) => ContainingScenes.Contains(pName);
}
