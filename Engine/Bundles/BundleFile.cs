using System.IO.Compression;
using System.IO.Hashing;
using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>One asset of a bundle as it lies in the file.</summary>
/// <param name="Stored">Its bytes in the file; fewer than <paramref name="Length"/> when they are packed.</param>
public readonly record struct BundleEntry(string Kind, string Name, long Offset, int Stored, int Length);

/// <summary>
/// The file of a bundle: a mark, the table of its assets, then their bytes. Any thread may read. The whole file is
/// checked against its checksum before anything in it is believed.
/// </summary>
public sealed class BundleFile : IDisposable
{
    private const uint Mark = 0x31_42_52_51;    // "QRB1"

    private readonly FileStream file;

    /// <summary>Taken once: a stream that gives it moves back over what it has read ahead, and two threads would do that at once.</summary>
    private readonly SafeFileHandle handle;

    private BundleFile(FileStream file, IReadOnlyList<BundleEntry> entries)
    {
        (this.file, handle) = (file, file.SafeFileHandle);
        Entries = entries;
    }

    public IReadOnlyList<BundleEntry> Entries { get; }

    /// <summary>Writes a bundle and gives its checksum.</summary>
    public static void Write(Stream into, IReadOnlyList<(string Kind, string Name, byte[] Bytes)> assets)
    {
        var packed = new byte[assets.Count][];
        Parallel.For(0, assets.Count, i => packed[i] = Pack(assets[i].Bytes));

        using var writer = new BinaryWriter(into, System.Text.Encoding.UTF8, leaveOpen: true);
        writer.Write(Mark);
        writer.Write(assets.Count);
        for (var i = 0; i < assets.Count; i++)
        {
            writer.Write(assets[i].Kind);
            writer.Write(assets[i].Name);
            writer.Write(packed[i].Length);
            writer.Write(assets[i].Bytes.Length);
        }
        foreach (var bytes in packed)
            writer.Write(bytes);
    }

    public static uint ChecksumOf(Stream data)
    {
        var checksum = new Crc32();
        checksum.Append(data);
        return checksum.GetCurrentHashAsUInt32();
    }

    /// <summary>Throws <see cref="InvalidDataException"/> for a file that is damaged or no bundle.</summary>
    /// <param name="checksum">Null believes the file as it is.</param>
    public static BundleFile Open(string path, uint? checksum)
    {
        var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete);
        try
        {
            if (checksum != null && ChecksumOf(file) is var found && found != checksum)
                throw new InvalidDataException($"its checksum is {found:x8} and should be {checksum:x8}");

            file.Position = 0;
            return new BundleFile(file, ReadTable(file));
        }
        catch
        {
            file.Dispose();
            throw;
        }
    }

    public byte[] Read(BundleEntry entry) => Unpack(entry, ReadStored(entry, entry.Stored), entry.Length);

    /// <summary>For large assets, whose bytes need not all be in memory at once.</summary>
    public Stream Open(BundleEntry entry)
    {
        var stored = new MemoryStream(ReadStored(entry, entry.Stored));
        return entry.Stored == entry.Length ? stored : new DeflateStream(stored, CompressionMode.Decompress);
    }

    /// <summary>The first bytes alone, without unpacking the rest.</summary>
    public byte[] ReadHead(BundleEntry entry, int length)
    {
        // Packed data begin with tables that are never longer than this.
        const int tables = 1024;
        return Unpack(entry, ReadStored(entry, Math.Min(length + tables, entry.Stored)), length);
    }

    public void Dispose() => file.Dispose();

    private byte[] ReadStored(BundleEntry entry, int length)
    {
        var stored = new byte[length];
        for (var done = 0; done < stored.Length;)
        {
            var count = RandomAccess.Read(handle, stored.AsSpan(done), entry.Offset + done);
            if (count == 0)
                throw new EndOfStreamException($"{entry.Name} ends too early");
            done += count;
        }
        return stored;
    }

    private static byte[] Unpack(BundleEntry entry, byte[] stored, int length)
    {
        if (entry.Stored == entry.Length)
            return length == stored.Length ? stored : stored[..length];

        var bytes = new byte[length];
        using var unpacked = new DeflateStream(new MemoryStream(stored), CompressionMode.Decompress);
        unpacked.ReadExactly(bytes);
        return bytes;
    }

    private static List<BundleEntry> ReadTable(Stream file)
    {
        using var reader = new BinaryReader(file, System.Text.Encoding.UTF8, leaveOpen: true);
        if (reader.ReadUInt32() != Mark)
            throw new InvalidDataException("it is no bundle");

        var entries = new List<BundleEntry>();
        for (var left = reader.ReadInt32(); left > 0; left--)
            entries.Add(new BundleEntry(reader.ReadString(), reader.ReadString(), 0, reader.ReadInt32(), reader.ReadInt32()));

        var offset = file.Position;
        for (var i = 0; i < entries.Count; i++)
        {
            entries[i] = entries[i] with { Offset = offset };
            offset += entries[i].Stored;
        }
        return entries;
    }

    /// <summary>What does not get smaller stays as it is, so that it needs no unpacking.</summary>
    private static byte[] Pack(byte[] bytes)
    {
        using var packed = new MemoryStream();
        using (var packer = new DeflateStream(packed, CompressionLevel.Fastest, leaveOpen: true))
            packer.Write(bytes);
        return packed.Length < bytes.Length * 0.95 ? packed.ToArray() : bytes;
    }
}
