using System.Numerics;

namespace Engine;

internal enum ShaderValueKind
{
    Float,
    Int,
    Vector2,
    Vector3,
    Vector4,
    Matrix,
    Vectors,
    Texture,
}

/// <summary>One value of any kind. Its kind is the one that the shader declares, not the one that was set.</summary>
internal struct ShaderValue
{
    public Vector4 Vector;
    public Matrix4x4 Matrix;
    public object? Reference;
}

/// <summary>Values for the properties of shaders, by the numbers that <see cref="Shader.Id"/> gives them.</summary>
public sealed class ShaderValues
{
    private readonly Dictionary<int, ShaderValue> values = [];

    /// <summary>Counts the changes, for those who keep what they have made from the values.</summary>
    internal int Version { get; private set; }

    public void Set(int id, float value) => Set(id, new Vector4(value, 0, 0, 0));
    public void Set(int id, Vector2 value) => Set(id, new Vector4(value, 0, 0));
    public void Set(int id, Vector3 value) => Set(id, new Vector4(value, 0));
    public void Set(int id, Vector4 value) => Set(id, new ShaderValue { Vector = value });
    public void Set(int id, Color value) => Set(id, value.ToVector());
    public void Set(int id, in Matrix4x4 value) => Set(id, new ShaderValue { Matrix = value });
    public void Set(int id, Texture? value) => Set(id, new ShaderValue { Reference = value });

    /// <summary>The array is used as it is at each draw call: its owner may change its numbers.</summary>
    public void Set(int id, Vector4[] value) => Set(id, new ShaderValue { Reference = value });

    public Vector4 GetVector(int id) => values.GetValueOrDefault(id).Vector;

    public bool Has(int id) => values.ContainsKey(id);

    public void Remove(int id)
    {
        values.Remove(id);
        Version++;
    }

    public void Clear()
    {
        values.Clear();
        Version++;
    }

    internal bool TryGet(int id, out ShaderValue value) => values.TryGetValue(id, out value);

    internal void CopyFrom(ShaderValues other)
    {
        Clear();
        foreach (var (id, value) in other.values)
            values.Add(id, value);
    }

    private void Set(int id, in ShaderValue value)
    {
        values[id] = value;
        Version++;
    }
}
