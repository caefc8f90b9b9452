namespace VornEngine;

/// <summary>Two keys that pull in opposite directions. 0 is no key.</summary>
public sealed class CInputAxis
{
    public int Positive;
    public int Negative;

    public CInputAxis Clone() => new() { Positive = Positive, Negative = Negative };
}

/// <summary>Which keys a player has bound to which actions.</summary>
public class CInputData<T> where T : CInputData<T>
{
    public Dictionary<int, int> Buttons { get; } = new(new IntDictionaryComparer());
    public Dictionary<int, CInputAxis> Axis { get; } = new(new IntDictionaryComparer());

    /// <summary>Axes that the engine knows by name.</summary>
    public Dictionary<int, string> EngineAxis { get; } = new(new IntDictionaryComparer());

    public bool MouseInvert { get; set; }
    public float MouseSensitivity { get; set; }

    public virtual void CloneFrom(T source)
    {
        foreach (var (id, key) in source.Buttons)
            Buttons.Add(id, key);
        foreach (var (id, axis) in source.Axis)
            Axis.Add(id, axis.Clone());
        foreach (var (id, name) in source.EngineAxis)
            EngineAxis.Add(id, name);
        (MouseInvert, MouseSensitivity) = (source.MouseInvert, source.MouseSensitivity);
    }
}

/// <summary>The bindings as they lie in their file.</summary>
public class CInputDataSerializer
{
    public string? Version;
    public bool MouseInvert;
    public float MouseSensitivity;
    public SButtonSerializer[] Buttons = [];
    public SAxisSerializer[] Axis = [];
    public SEngineAxisSerializer[] EngineAxis = [];

    public struct SButtonSerializer
    {
        public int Key;
        public int Value;
    }

    public struct SAxisSerializer
    {
        public int Key;
        public CInputAxis Value;
    }

    public struct SEngineAxisSerializer
    {
        public int Key;
        public string Value;
    }
}
