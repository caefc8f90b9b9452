using VornEngine;

namespace Engine;

/// <summary>A shader with all its variants. A variant compiles when it is first used.</summary>
public sealed class Shader : Asset
{
    private static readonly Dictionary<string, int> Ids = [];
    private static readonly Dictionary<string, Shader?> ByName = [];
    private static readonly HashSet<string> GlobalKeywords = [];

    private readonly Dictionary<(int Pass, uint Keywords), ShaderProgram?> programs = [];
    private readonly ShaderText text;
    private int keywordVersion = -1;
    private uint globalMask;

    private static int globalKeywordVersion;

    static Shader() => StaticState.OnRestart(() =>
    {
        ByName.Clear();
        GlobalKeywords.Clear();
        Globals.Clear();
        globalKeywordVersion++;
    });

    public Shader(string name, ShaderText text)
    {
        Name = name;
        this.text = text;
    }

    /// <summary>Values for every shader that has a property of that name and a material that leaves it open, such as the light of the place.</summary>
    public static ShaderValues Globals { get; } = new();

    public int PassCount => text.Passes.Count;

    /// <summary>The shader of that file below Content/Shaders; null, with a line in the log, when there is none.</summary>
    public static Shader? Find(string name)
    {
        if (ByName.TryGetValue(name, out var known))
            return known;

        if (Resources.Text($"Shaders/{name}") is not { } source)
        {
            EngineLog.Write(LogType.Error, $"there is no shader '{name}'");
            return ByName[name] = null;
        }
        var faults = new ContentFaults();
        var text = ShaderText.Parse(ShaderText.Resolve(source, include => Resources.Text($"Shaders/{include}"), name, faults), name, faults);
        foreach (var fault in faults.All)
            EngineLog.Write(LogType.Error, $"Shaders/{fault}");
        return ByName[name] = new Shader(name, text);
    }

    /// <summary>The number of a property, for fast access; every name has one.</summary>
    public static int Id(string property)
    {
        if (!Ids.TryGetValue(property, out var id))
            Ids.Add(property, id = Ids.Count + 1);
        return id;
    }

    /// <summary>Switches a keyword on or off for every shader that lists it.</summary>
    public static void SetKeyword(string name, bool on)
    {
        if (on ? GlobalKeywords.Add(name) : GlobalKeywords.Remove(name))
            globalKeywordVersion++;
    }

    public static bool IsKeywordOn(string name) => GlobalKeywords.Contains(name);

    public ShaderPass Pass(int pass) => text.Passes[pass];

    /// <summary>Compiles a variant before it is needed, so that no frame has to wait for it.</summary>
    public void WarmUp(params string[] keywords)
    {
        Quality.Apply();
        var mask = 0u;
        foreach (var keyword in keywords)
            mask |= Mask(keyword);
        for (var pass = 0; pass < PassCount; pass++)
            Program(pass, mask);
    }

    /// <summary>The bit of a keyword; 0 when this shader does not list it.</summary>
    internal uint Mask(string keyword)
    {
        for (var i = 0; i < text.Keywords.Count; i++)
            if (text.Keywords[i] == keyword)
                return 1u << i;
        return 0;
    }

    /// <summary>Null when the pass does not compile, which the log has told once.</summary>
    internal ShaderProgram? Program(int pass, uint keywords)
    {
        if (keywordVersion != globalKeywordVersion)
        {
            keywordVersion = globalKeywordVersion;
            globalMask = 0;
            foreach (var keyword in GlobalKeywords)
                globalMask |= Mask(keyword);
        }
        keywords |= globalMask;
        return programs.TryGetValue((pass, keywords), out var program) ? program : programs[(pass, keywords)] = Compile(pass, keywords);
    }

    private ShaderProgram? Compile(int pass, uint keywords)
    {
        if (pass >= text.Passes.Count)
        {
            EngineLog.Write(LogType.Error, $"the shader {Name} has no pass {pass}");
            return null;
        }
        var switchedOn = text.Keywords.Where((_, i) => (keywords >> i & 1) != 0).ToArray();
        var (vertex, fragment) = text.Compose(pass, switchedOn);
        var handle = GraphicsDevice.Current.CreateProgram(vertex, fragment, out var fault);
        if (handle != 0)
            return new ShaderProgram(handle, vertex + fragment, text.Defaults);

        EngineLog.Write(LogType.Error, $"the shader {Name} does not compile (pass {pass}{string.Concat(switchedOn.Select(word => ", " + word))}): {fault}");
        return null;
    }
}

/// <summary>Properties that the engine itself sets.</summary>
internal static class ShaderIds
{
    public static readonly int Model = Shader.Id("model");
    public static readonly int ViewProjection = Shader.Id("viewProjection");
    public static readonly int Eye = Shader.Id("eye");
    public static readonly int Color = Shader.Id("color");
}
