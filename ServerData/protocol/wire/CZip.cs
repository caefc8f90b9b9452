using System.IO.Compression;

namespace ServerData;

public static class CZip
{
    public static byte[] Zip(byte[] pBytes)
    {
        using var result = new MemoryStream();
        using (var zip = new GZipStream(result, CompressionMode.Compress))
            zip.Write(pBytes);
        return result.ToArray();
    }

    /// <summary>A few bytes can unfold to more than the memory holds, so the reader says how much it takes.</summary>
    /// <exception cref="InvalidDataException">The data is damaged or unfolds to more than <paramref name="maxLength"/> bytes.</exception>
    public static byte[] Unzip(byte[] pBytes, int pOffset, int pCount, int maxLength = CSettings.MAX_MESSAGE_LENGTH)
    {
        using var zip = new GZipStream(new MemoryStream(pBytes, pOffset, pCount), CompressionMode.Decompress);
        using var result = new MemoryStream();
        var buffer = new byte[16_384];
        while (zip.Read(buffer) is var count and > 0)
        {
            if (result.Length + count > maxLength)
                throw new InvalidDataException($"The data unfolds to more than {maxLength} bytes.");
            result.Write(buffer, 0, count);
        }
        return result.ToArray();
    }
}
