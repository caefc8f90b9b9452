using System.Buffers.Binary;
using System.IO.Compression;
using System.IO.Hashing;

namespace Engine;

/// <summary>Pixels in memory: red, green, blue and alpha, from the lowest row up.</summary>
public sealed record Picture(int Width, int Height, byte[] Pixels)
{
    private const int BytesPerPixel = 4;

    /// <summary>Smaller steps of a colour are noise of the graphics card.</summary>
    private const int SmallestDifference = 8;

    /// <summary>Whether at least this share of the pixels has another colour.</summary>
    public bool DiffersFrom(Picture other, float share) =>
        other.Width != Width || other.Height != Height || CountDifferent(other) >= share * Width * Height;

    /// <summary>Writes a PNG file, without the alpha.</summary>
    public void Save(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var file = File.Create(path);
        file.Write([137, 80, 78, 71, 13, 10, 26, 10]);
        Span<byte> header = stackalloc byte[13];
        BinaryPrimitives.WriteInt32BigEndian(header, Width);
        BinaryPrimitives.WriteInt32BigEndian(header[4..], Height);
        (header[8], header[9]) = (8, 2);        // eight bits for each of three colours
        WriteChunk(file, "IHDR"u8, header);
        WriteChunk(file, "IDAT"u8, PackRows());
        WriteChunk(file, "IEND"u8, []);
    }

    private int CountDifferent(Picture other)
    {
        var count = 0;
        for (var i = 0; i < Pixels.Length; i += BytesPerPixel)
            for (var part = 0; part < 3; part++)
            {
                if (Math.Abs(Pixels[i + part] - other.Pixels[i + part]) < SmallestDifference)
                    continue;

                count++;
                break;
            }
        return count;
    }

    /// <summary>From the top row down, each behind a zero that says that it is not filtered.</summary>
    private byte[] PackRows()
    {
        using var packed = new MemoryStream();
        using (var packer = new ZLibStream(packed, CompressionLevel.Fastest))
        {
            var row = new byte[1 + Width * 3];
            for (var y = Height - 1; y >= 0; y--)
            {
                for (var x = 0; x < Width; x++)
                    Pixels.AsSpan((y * Width + x) * BytesPerPixel, 3).CopyTo(row.AsSpan(1 + x * 3));
                packer.Write(row);
            }
        }
        return packed.ToArray();
    }

    private static void WriteChunk(Stream file, ReadOnlySpan<byte> kind, ReadOnlySpan<byte> data)
    {
        Span<byte> number = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(number, data.Length);
        file.Write(number);
        file.Write(kind);
        file.Write(data);
        var checksum = new Crc32();
        checksum.Append(kind);
        checksum.Append(data);
        BinaryPrimitives.WriteUInt32BigEndian(number, checksum.GetCurrentHashAsUInt32());
        file.Write(number);
    }
}
