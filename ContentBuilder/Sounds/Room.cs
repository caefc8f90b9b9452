namespace ContentBuilder;

/// <summary>The echo of a room: eight paths of different lengths that lead into each other.</summary>
internal sealed class Room
{
    private static readonly int[] PathLengths = [1423, 1693, 1901, 2203, 2437, 2711, 2999, 3307];
    private static readonly int[] SpreadLengths = [149, 211, 317, 421];

    private readonly Path[] paths;
    private readonly Spread[] leftSpreads = [.. SpreadLengths.Select(length => new Spread(length))];
    private readonly Spread[] rightSpreads = [.. SpreadLengths.Select(length => new Spread(length + 23))];
    private readonly StateFilter leftRumble = new(FilterKind.High), rightRumble = new(FilterKind.High);

    /// <param name="seconds">Until the echo cannot be heard any more.</param>
    private Room(float seconds)
    {
        paths = [.. PathLengths.Select(length => new Path(length, MathF.Pow(0.001f, length / (seconds * StereoSound.Rate))))];
        leftRumble.SetCut(180);
        rightRumble.SetCut(180);
    }

    /// <summary>Adds the echo to a sound. In a loop the echo of the end sounds at the start.</summary>
    public static void Fill(StereoSound sound, float seconds, float gain)
    {
        var room = new Room(seconds);
        var (left, right) = (sound.Left, sound.Right);
        if (sound.Loops)
            for (var i = Math.Max(0, left.Length - StereoSound.Frames(seconds)); i < left.Length; i++)
                room.Next(left[i], right[i]);
        for (var i = 0; i < left.Length; i++)
        {
            var (echoLeft, echoRight) = room.Next(left[i], right[i]);
            left[i] += gain * echoLeft;
            right[i] += gain * echoRight;
        }
    }

    private (float Left, float Right) Next(float left, float right)
    {
        foreach (var spread in leftSpreads)
            left = spread.Next(left);
        foreach (var spread in rightSpreads)
            right = spread.Next(right);

        var (sum, echoLeft, echoRight) = (0f, 0f, 0f);
        for (var i = 0; i < paths.Length; i++)
        {
            var heard = paths[i].Hear();
            sum += heard;
            if (i % 2 == 0)
                echoLeft += i % 4 == 0 ? heard : -heard;
            else
                echoRight += i % 4 == 1 ? heard : -heard;
        }
        for (var i = 0; i < paths.Length; i++)
            paths[i].Send((i % 2 == 0 ? left : right) - sum / 4);
        return (leftRumble.Next(echoLeft), rightRumble.Next(echoRight));
    }

    /// <summary>What comes back is quieter and duller.</summary>
    private sealed class Path(int length, float loss)
    {
        private const float Dullness = 0.35f;

        private readonly float[] line = new float[length];
        private int at;
        private float last;

        public float Hear() => last = line[at] * loss * (1 - Dullness) + last * Dullness;

        public void Send(float sample)
        {
            line[at] = sample + last;
            at = at + 1 == line.Length ? 0 : at + 1;
        }
    }

    /// <summary>Makes one click many, without changing its colour.</summary>
    private sealed class Spread(int length)
    {
        private const float Share = 0.6f;

        private readonly float[] line = new float[length];
        private int at;

        public float Next(float sample)
        {
            var late = line[at];
            var entering = sample + Share * late;
            line[at] = entering;
            at = at + 1 == line.Length ? 0 : at + 1;
            return late - Share * entering;
        }
    }
}
