using System.Text;
using Newtonsoft.Json;

namespace Engine;

public enum BundleDelivery
{
    /// <summary>Lies beside the game.</summary>
    Local,
    /// <summary>Is loaded from an address and kept in the cache.</summary>
    Remote,
    /// <summary>Is brought by the store.</summary>
    Pack,
}

/// <summary>What is known of a bundle before it is opened.</summary>
/// <param name="Size">In bytes.</param>
/// <param name="Dependencies">Ids of the bundles whose assets this one names. Theirs are not included.</param>
/// <param name="Scenes">The scenes inside, the most important one first.</param>
public sealed record BundleRecord(int Id, string Name, BundleDelivery Delivery, string Hash, uint Checksum, long Size, int[] Dependencies, string[] Scenes)
{
    public const string Ending = ".bundle";

    [JsonIgnore]
    public string FileName => Name + Ending;
}

/// <summary>The list of all bundles, written beside them.</summary>
/// <param name="IsComplete">False while others are still being built.</param>
public sealed record BundleIndex(IReadOnlyList<BundleRecord> Bundles, bool IsComplete = true)
{
    public const string FileName = "Bundles.json";

    /// <summary>Empty, with a line in the log, when the list is missing or damaged.</summary>
    public static BundleIndex Read(string folder)
    {
        var path = Path.Combine(folder, FileName);
        try
        {
            if (SafeFile.Read(path) is { } text && JsonConvert.DeserializeObject<BundleIndex>(Encoding.UTF8.GetString(text)) is { Bundles: not null } index)
                return index;

            EngineLog.Write(LogType.Error, $"{path} lists no bundles");
        }
        catch (Exception fault) when (fault is JsonException or IOException or UnauthorizedAccessException)
        {
            EngineLog.Write(LogType.Error, $"{path} cannot be read: {fault.Message}");
        }
        return new BundleIndex([], IsComplete: false);
    }

    /// <summary>Everybody may read the list, as the bundles beside it. An interrupted write leaves the old one.</summary>
    public void Write(string folder)
    {
        var path = Path.Combine(Directory.CreateDirectory(folder).FullName, FileName);
        File.WriteAllText(path + ".new", JsonConvert.SerializeObject(this, Formatting.Indented));
        SafeFile.Replace(path, path + ".new");
    }
}
