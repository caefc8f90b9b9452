using System.Runtime.Intrinsics;

namespace ContentBuilder;

/// <summary>The echo of a room: eight paths of different lengths that lead into each other. Each has a lane.</summary>
internal sealed class Room
{
    /// <summary>Frames that go through the room together.</summary>
    private const int Piece = 1024;

    /// <summary>Frames that are on their way; more than the longest path has.</summary>
    private const int Remembered = 4096;

    /// <summary>What comes back is quieter and duller.</summary>
    private const float Dullness = 0.35f;

    private static readonly int[] PathLengths = [1423, 1693, 1901, 2203, 2437, 2711, 2999, 3307];
    private static readonly int[] SpreadLengths = [149, 211, 317, 421];

    /// <summary>Every second path leads to the left.</summary>
    private static readonly Lanes ToLeft = Vector256.Create(1f, 0, -1, 0, 1, 0, -1, 0), ToRight = Vector256.Create(0f, 1, 0, -1, 0, 1, 0, -1);

    private readonly Lanes loss;
    private readonly float[] sent = new float[Remembered * Lanes.Count];
    private readonly Spread[] leftSpreads = [.. SpreadLengths.Select(length => new Spread(length))];
    private readonly Spread[] rightSpreads = [.. SpreadLengths.Select(length => new Spread(length + 23))];
    private readonly StateFilter rumble = new(FilterKind.High);
    private Lanes heard;
    private int now;

    /// <param name="seconds">Until the echo cannot be heard any more.</param>
    private Room(float seconds)
    {
        loss = Vector256.Create([.. PathLengths.Select(length => MathF.Pow(0.001f, length / (seconds * StereoSound.Rate)))]);
        rumble.SetCut(180);
    }

    /// <summary>Adds the echo to a sound. In a loop the echo of the end sounds at the start.</summary>
    public static void Fill(StereoSound sound, float seconds, float gain)
    {
        var room = new Room(seconds);
        float[] left = new float[Piece], right = new float[Piece];
        if (sound.Loops)
            for (var at = Math.Max(0, sound.Length - StereoSound.Frames(seconds)); at < sound.Length; at += Piece)
                room.Echo(left.AsSpan(0, sound.CopyTo(left, right, at)), right);
        for (var at = 0; at < sound.Length; at += Piece)
        {
            room.Echo(left.AsSpan(0, sound.CopyTo(left, right, at)), right);
            sound.Add(left, right, at, gain);
        }
    }

    /// <summary>Turns the next piece of the sound into what comes back meanwhile.</summary>
    private void Echo(Span<float> left, Span<float> right)
    {
        foreach (var spread in leftSpreads)
            spread.Run(left);
        foreach (var spread in rightSpreads)
            spread.Run(right[..left.Length]);

        for (var i = 0; i < left.Length; i++)
        {
            var arriving = Vector256.Create(Arriving(0), Arriving(1), Arriving(2), Arriving(3), Arriving(4), Arriving(5), Arriving(6), Arriving(7));
            heard = arriving * loss * (1 - Dullness) + heard * Dullness;
            var entering = Vector256.Create(left[i], right[i], left[i], right[i], left[i], right[i], left[i], right[i]);
            (entering + heard - Vector256.Create(Vector256.Sum(heard) / 4)).CopyTo(sent, now * Lanes.Count);
            (left[i], right[i]) = (Vector256.Sum(heard * ToLeft), Vector256.Sum(heard * ToRight));
            now = (now + 1) % Remembered;
        }
        rumble.Run(left, right);
    }

    private float Arriving(int path) => sent[(now - PathLengths[path] & Remembered - 1) * Lanes.Count + path];

    /// <summary>Makes one click many, without changing its colour.</summary>
    private sealed class Spread(int length)
    {
        private const float Share = 0.6f;

        private readonly float[] line = new float[length];
        private int at;

        public void Run(Span<float> samples)
        {
            while (samples.Length > 0)
            {
                var piece = samples[..Math.Min(samples.Length, line.Length - at)];
                var past = line.AsSpan(at, piece.Length);
                var i = 0;
                for (; i <= piece.Length - Lanes.Count; i += Lanes.Count)
                {
                    Lanes late = Vector256.Create(past[i..]), entering = Vector256.Create(piece[i..]) + late * Share;
                    entering.CopyTo(past[i..]);
                    (late - entering * Share).CopyTo(piece[i..]);
                }
                for (; i < piece.Length; i++)
                {
                    var late = past[i];
                    past[i] = piece[i] + late * Share;
                    piece[i] = late - past[i] * Share;
                }
                at = (at + piece.Length) % line.Length;
                samples = samples[piece.Length..];
            }
        }
    }
}
