namespace Engine;

/// <summary>
/// Groups of sounds with a volume each. The parameter of a group is its name with "Volume" behind it, in decibels;
/// "MasterVolume" is over all of them.
/// </summary>
public sealed class AudioMixer : Asset
{
    private const string Master = "Master";
    private const string Parameter = "Volume";

    private readonly Dictionary<string, MixerGroup> groups;

    public AudioMixer(params IEnumerable<string> groups)
    {
        var master = new MixerGroup(null);
        this.groups = groups.ToDictionary(group => group, _ => new MixerGroup(master));
        this.groups.Add(Master, master);
    }

    /// <summary>False when no group has that parameter.</summary>
    public bool TryGet(string parameter, out float decibels)
    {
        var group = Find(parameter);
        decibels = group?.Decibels ?? 0;
        return group != null;
    }

    public void Set(string parameter, float decibels)
    {
        if (Find(parameter) is { } group)
            group.Decibels = decibels;
        else
            EngineLog.Write(LogType.Warning, $"the mixer has no parameter '{parameter}'", this);
    }

    public MixerGroup Group(string name) => groups.TryGetValue(name, out var group) ? group : throw new ArgumentException($"The mixer {Name} has no group '{name}'");

    private MixerGroup? Find(string parameter) => parameter.EndsWith(Parameter, StringComparison.Ordinal) ? groups.GetValueOrDefault(parameter[..^Parameter.Length]) : null;
}

/// <summary>Sounds whose volume is set together.</summary>
public sealed class MixerGroup : Asset
{
    /// <summary>From here down a group is silent.</summary>
    private const float Silence = -80;

    private readonly MixerGroup? above;
    private float ownGain = 1;

    internal MixerGroup(MixerGroup? above) => this.above = above;

    internal float Decibels
    {
        get;
        set
        {
            field = value;
            ownGain = value <= Silence ? 0 : MathF.Pow(10, value / 20);
        }
    }

    /// <summary>What the sounds of this group are multiplied by.</summary>
    internal float Gain => ownGain * (above?.Gain ?? 1);
}

public sealed class AudioMixerKind() : AssetKind(KindName, typeof(AudioMixer))
{
    public const string KindName = "Mixer";

    public static void Write(BinaryWriter writer, IReadOnlyList<string> groups)
    {
        writer.Write(groups.Count);
        foreach (var group in groups)
            writer.Write(group);
    }

    public override Asset Read(AssetReader reader, object? prepared)
    {
        var groups = new string[reader.ReadInt32()];
        for (var i = 0; i < groups.Length; i++)
            groups[i] = reader.ReadString();
        return new AudioMixer(groups);
    }
}

/// <summary>A group of its own, so that content files can name it: the mixer's name and the group's, such as <c>Mixer/Music</c>.</summary>
public sealed class MixerGroupKind() : AssetKind(KindName, typeof(MixerGroup))
{
    public const string KindName = "MixerGroup";

    public override Asset Read(AssetReader reader, object? prepared)
    {
        var at = reader.Name.LastIndexOf('/');
        return reader.Part<AudioMixer>(reader.Name[..at]).Group(reader.Name[(at + 1)..]);
    }
}
