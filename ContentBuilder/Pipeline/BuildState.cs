using System.Text;
using Newtonsoft.Json;

namespace ContentBuilder;

/// <param name="Key">That of its <see cref="PlannedBundle"/>; empty when sources were missing because of their faults.</param>
internal sealed record PackedBundle(string Key, uint Checksum, string Hash, long Size);

/// <summary>What the last build has left; with the same <see cref="Key"/> there is nothing to do.</summary>
internal sealed record BuildState(string Key, Dictionary<string, PackedBundle> Bundles)
{
    public static BuildState Read(string file)
    {
        try
        {
            if (File.Exists(file) && JsonConvert.DeserializeObject<BuildState>(File.ReadAllText(file)) is { Bundles: not null } state)
                return state;
        }
        catch (JsonException)
        {
            // It only saves work: without it all bundles are packed again.
        }
        return new BuildState("", []);
    }

    public void Write(string file) =>
        BuildCache.WriteWhole(file, into => into.Write(Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(this, Formatting.Indented))));
}
