using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;
using System.Text;

namespace Engine;

/// <summary>
/// Reads typefaces out of the library that carries them, without running it. They lie in one resource: an index (its
/// length, a version, a count, then name, offset and size of each entry), followed by the files.
/// </summary>
internal static class PackagedFonts
{
    private const string ResourceName = "!AvaloniaResources";
    private const int KnownVersion = 2;

    /// <summary>All typefaces by file name without ending, such as "Inter-Bold".</summary>
    public static Dictionary<string, byte[]> Read(string libraryFile)
    {
        var resource = ReadResource(libraryFile);
        using var reader = new BinaryReader(new MemoryStream(resource), Encoding.UTF8);
        var filesStart = sizeof(int) + reader.ReadInt32();
        var version = reader.ReadInt32();
        if (version != KnownVersion)
            throw new InvalidDataException($"{libraryFile} has an index of version {version}, not {KnownVersion}");

        var fonts = new Dictionary<string, byte[]>();
        var count = reader.ReadInt32();
        for (var i = 0; i < count; i++)
        {
            var path = reader.ReadString();
            int offset = reader.ReadInt32(), size = reader.ReadInt32();
            if (path.EndsWith(".ttf", StringComparison.Ordinal))
                fonts.Add(Path.GetFileNameWithoutExtension(path), resource.AsSpan(filesStart + offset, size).ToArray());
        }
        return fonts;
    }

    private static byte[] ReadResource(string libraryFile)
    {
        using var file = new PEReader(File.OpenRead(libraryFile));
        var metadata = file.GetMetadataReader();
        foreach (var handle in metadata.ManifestResources)
        {
            var resource = metadata.GetManifestResource(handle);
            if (!metadata.StringComparer.Equals(resource.Name, ResourceName))
                continue;

            var start = file.PEHeaders.CorHeader!.ResourcesDirectory.RelativeVirtualAddress + (int)resource.Offset;
            var data = file.GetSectionData(start).GetReader();
            return data.ReadBytes(data.ReadInt32());
        }
        throw new InvalidDataException($"{libraryFile} has no resource '{ResourceName}'");
    }
}
