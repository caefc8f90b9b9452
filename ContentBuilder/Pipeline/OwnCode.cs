using System.Reflection.Metadata;

namespace ContentBuilder;

/// <summary>Knows the code that this program was compiled from. The compiler notes the checksum of each file for debuggers.</summary>
internal static class OwnCode
{
    private static readonly Lazy<List<(string Path, string Checksum)>> Files = new(ReadFiles);

    /// <summary>Changes with every file whose path below the program's folder begins like one of these.</summary>
    public static string ChecksumOf(string[] paths) => string.Join(' ',
        from file in Files.Value
        where paths.Any(path => file.Path.Contains($"/{nameof(ContentBuilder)}/{path}", StringComparison.Ordinal))
        orderby file.Checksum
        select file.Checksum);

    /// <summary>None where the notes were left out.</summary>
    private static List<(string Path, string Checksum)> ReadFiles()
    {
        var notes = Path.ChangeExtension(typeof(OwnCode).Assembly.Location, ".pdb");
        if (!File.Exists(notes))
            return [];

        using var provider = MetadataReaderProvider.FromPortablePdbStream(File.OpenRead(notes));
        var reader = provider.GetMetadataReader();
        return [..
            from handle in reader.Documents
            let file = reader.GetDocument(handle)
            select (reader.GetString(file.Name).Replace('\\', '/'), Convert.ToHexString(reader.GetBlobBytes(file.Hash)))];
    }
}
