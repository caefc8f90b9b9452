namespace Engine;

/// <summary>Unpacks a clip from its start to its end, and from there to its start again when it loops.</summary>
internal sealed class SoundDecoder(byte[] data, int channels, int frames, bool loop)
{
    private readonly float[] left = new float[SoundCodec.BlockLength];
    private readonly float[] right = new float[SoundCodec.BlockLength];
    private readonly int channelBytes = SoundCodec.PackedLength(frames);
    private SoundCodec.Line leftLine, rightLine;
    private int at;

    /// <summary>Silence once there is no more.</summary>
    public void Next(out float left, out float right)
    {
        if (at == frames && loop)
            at = 0;
        if (at == frames)
        {
            left = right = 0;
            return;
        }

        var place = at % SoundCodec.BlockLength;
        if (place == 0)
            Unpack();
        at++;
        left = this.left[place];
        right = channels == 1 ? left : this.right[place];
    }

    private void Unpack()
    {
        SoundCodec.Decode(data, at, ref leftLine, left);
        if (channels == 2)
            SoundCodec.Decode(data.AsSpan(channelBytes), at, ref rightLine, right);
    }
}
