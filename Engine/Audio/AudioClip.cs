namespace Engine;

/// <summary>A sound. Its data stays packed and is unpacked while it plays.</summary>
public sealed class AudioClip : Asset
{
    private readonly Func<byte[]> read;
    private Lazy<byte[]>? data;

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

    /// <summary>The packed channels, one after the other.</summary>
    public static byte[] Pack(bool loops, params short[][] channels)
    {
        var length = SoundCodec.PackedLength(channels[0].Length);
        var packed = new byte[channels.Length * length];
        Parallel.For(0, channels.Length, i => SoundCodec.Encode(channels[i], loops).CopyTo(packed, i * length));
        return packed;
    }

    /// <summary>Lets another thread read the data, so that the first playing need not wait for it. Sounds of places have up to 3 MB.</summary>
    public void LoadData()
    {
        if (data != null)
            return;

        var coming = data = new Lazy<byte[]>(ReadData);
        Task.Run(() => coming.Value);    // what fails is told to whoever plays it
    }

    /// <summary>Gives the memory back. What plays now plays on.</summary>
    public void UnloadData() => data = null;

    /// <summary>Waits only if another thread is reading it right now.</summary>
    internal byte[] TakeData() => (data ??= new Lazy<byte[]>(ReadData)).Value;

    private byte[] ReadData()
    {
        // The thread of the sound card could only end the program when it found them too short.
        var packed = read();
        return packed.Length == SoundCodec.PackedLength(Frames) * Channels
            ? packed
            : throw new InvalidDataException($"the sound {Name} has {packed.Length} bytes, which do not fit its length");
    }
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
