using System.Text;
using Engine;

namespace ContentBuilder;

/// <summary>What one source has become: names and sizes of its assets, and the other assets that it may name.</summary>
internal sealed record BuiltSource(IReadOnlyList<(string Kind, string Name, int Length)> Assets, string[] Mentions);

/// <summary>Keeps built sources by the hash of all that went into them. Entries that were not needed for days go.</summary>
internal sealed class BuildCache(string folder)
{
    private static readonly TimeSpan KeptUnused = TimeSpan.FromDays(3);

    private readonly string folder = Directory.CreateDirectory(folder).FullName;

    /// <summary>Null when the source is to be built: there is no entry, or a full disk or a power cut has damaged it.</summary>
    public BuiltSource? Find(Hash128 key)
    {
        if (!File.Exists(PathOf(key)))
            return null;

        try
        {
            using var reader = Open(key);
            var source = ReadHead(reader);
            return reader.BaseStream.Position + source.Assets.Sum(asset => (long)asset.Length) == reader.BaseStream.Length ? source : null;
        }
        catch (IOException)
        {
            return null;
        }
    }

    public BuiltAsset[] ReadAssets(Hash128 key)
    {
        using var reader = Open(key);
        return [.. ReadHead(reader).Assets.Select(asset => new BuiltAsset(asset.Kind, asset.Name, reader.ReadBytes(asset.Length)))];
    }

    public void Write(Hash128 key, IReadOnlyList<BuiltAsset> assets, string[] mentions) => WriteWhole(PathOf(key), file =>
    {
        using var writer = new BinaryWriter(file, Encoding.UTF8, leaveOpen: true);
        writer.Write(mentions.Length);
        foreach (var mention in mentions)
            writer.Write(mention);
        writer.Write(assets.Count);
        foreach (var asset in assets)
        {
            writer.Write(asset.Kind);
            writer.Write(asset.Name);
            writer.Write(asset.Bytes.Length);
        }
        foreach (var asset in assets)
            writer.Write(asset.Bytes);
    });

    public void DropUnused(IReadOnlySet<Hash128> used)
    {
        var oldest = VornEngine.UtcClock.Now - KeptUnused;
        foreach (var file in new DirectoryInfo(folder).EnumerateFiles())
            if (file.LastWriteTimeUtc < oldest && !(Hash128.TryParse(file.Name, out var key) && used.Contains(key)))
                file.Delete();
    }

    /// <summary>A build that is interrupted leaves no half file under the name, and two builds may share a cache.</summary>
    public static void WriteWhole(string path, Action<Stream> write)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var beside = $"{path}.{Environment.ProcessId}.new";
        try
        {
            using (var file = File.Create(beside))
                write(file);
            SafeFile.Replace(path, beside);
        }
        catch
        {
            // On a full disk it would take the last room.
            File.Delete(beside);
            throw;
        }
    }

    private static BuiltSource ReadHead(BinaryReader reader)
    {
        var mentions = new string[reader.ReadInt32()];
        for (var i = 0; i < mentions.Length; i++)
            mentions[i] = reader.ReadString();
        var assets = new (string, string, int)[reader.ReadInt32()];
        for (var i = 0; i < assets.Length; i++)
            assets[i] = (reader.ReadString(), reader.ReadString(), reader.ReadInt32());
        return new BuiltSource(assets, mentions);
    }

    private BinaryReader Open(Hash128 key) => new(File.OpenRead(PathOf(key)));

    private string PathOf(Hash128 key) => Path.Combine(folder, key.ToString());
}
