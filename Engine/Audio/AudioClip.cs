namespace Engine;

/// <summary>A sound. Its data stays packed and is unpacked while it plays.</summary>
public sealed class AudioClip : Asset
{
    private readonly Func<byte[]> read;

    /// <param name="frames">Samples of one channel.</param>
    /// <param name="read">Gives what <see cref="Pack"/> has made. It is asked again after <see cref="UnloadData"/>.</param>
    public AudioClip(int channels, int rate, int frames, Func<byte[]> read)
    {
        (Channels, Rate, Frames) = (channels, rate, frames);
        this.read = read;
    }

    /// <summary>In seconds.</summary>
    public float Length => (float)Frames / Rate;

    internal int Channels { get; }
    internal int Rate { get; }
    internal int Frames { get; }
    internal byte[]? Data { get; private set; }

    /// <summary>The packed channels, one after the other.</summary>
    public static byte[] Pack(bool loops, params short[][] channels)
    {
        var length = SoundCodec.PackedLength(channels[0].Length);
        var packed = new byte[channels.Length * length];
        Parallel.For(0, channels.Length, i => SoundCodec.Encode(channels[i], loops).CopyTo(packed, i * length));
        return packed;
    }

    /// <summary>Reads the data, so that the first playing need not wait for it.</summary>
    public void LoadData()
    {
        if (Data != null)
            return;

        // The thread of the sound card could only end the program when it found them too short.
        var data = read();
        if (data.Length != SoundCodec.PackedLength(Frames) * Channels)
            throw new InvalidDataException($"the sound {Name} has {data.Length} bytes, which do not fit its length");
        Data = data;
    }

    /// <summary>Gives the memory back. What plays now plays on.</summary>
    public void UnloadData() => Data = null;
}

public sealed class AudioClipKind() : AssetKind(KindName, typeof(AudioClip))
{
    public const string KindName = "Sound";

    private const int HeadBytes = 3 * sizeof(int);

    /// <summary>A sound reads its data when it is first needed.</summary>
    public override int HeadLength => HeadBytes;

    /// <param name="loops">The end leads into the start.</param>
    /// <param name="channels">One or two of the same length.</param>
    public static void Write(BinaryWriter writer, int rate, bool loops, params short[][] channels)
    {
        writer.Write(channels.Length);
        writer.Write(rate);
        writer.Write(channels[0].Length);
        writer.Write(AudioClip.Pack(loops, channels));
    }

    public override Asset Read(AssetReader reader, object? prepared)
    {
        var (channels, rate, frames) = (reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32());
        return new AudioClip(channels, rate, frames, () => reader.ReadAgain()[HeadBytes..]);
    }
}
