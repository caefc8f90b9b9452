using System.Numerics;

namespace Engine;

/// <summary>A shader with values for its properties. What it leaves open comes from <see cref="Shader.Globals"/>, then from the shader's file.</summary>
public class Material : Asset
{
    /// <summary>From this <see cref="Order"/> on, things are drawn from the back to the front.</summary>
    public const int Transparent = 1000;

    private uint keywords;

    public Material(Shader shader)
    {
        Shader = shader;
        Name = shader.Name;
    }

    /// <summary>A copy whose values can be changed alone.</summary>
    public Material(Material from) : this(from.Shader)
    {
        Name = from.Name;
        keywords = from.keywords;
        Order = from.Order;
        Values.CopyFrom(from.Values);
    }

    public Shader Shader { get; }
    public ShaderValues Values { get; } = new();

    /// <summary>Materials of a lower order are drawn first.</summary>
    public int Order { get; set; }

    public void SetFloat(int id, float v) => Values.Set(id, v);
    public void SetVector(int id, Vector4 v) => Values.Set(id, v);
    public void SetColor(int id, Color v) => Values.Set(id, v);
    public void SetMatrix(int id, in Matrix4x4 v) => Values.Set(id, v);
    public void SetTexture(int id, Texture? v) => Values.Set(id, v);

    public float GetFloat(int id) => Values.GetVector(id).X;
    public Vector4 GetVector(int id) => Values.GetVector(id);
    public Color GetColor(int id) => Color.FromVector(Values.GetVector(id));

    public void SetKeyword(string name, bool on)
    {
        var mask = Shader.Mask(name);
        if (mask == 0)
            EngineLog.Write(LogType.Warning, $"the shader {Shader.Name} has no keyword '{name}'");
        keywords = on ? keywords | mask : keywords & ~mask;
    }

    public bool IsKeywordOn(string name) => (keywords & Shader.Mask(name)) != 0;

    /// <summary>False when the graphics card refuses the shader, which the log has told once.</summary>
    public bool CanDraw(int pass = 0) => Shader.Program(pass, keywords) != null;

    /// <summary>Makes this the material of the following <see cref="Draw.Mesh(Mesh, in Matrix4x4)"/>. Nothing is drawn while its shader does not compile.</summary>
    public void Use(int pass = 0) => Activate(pass, null, isMirrored: false);

    /// <summary>Draws a mesh with every pass that is meant for the picture, or for the shadow map.</summary>
    internal void Draw(Mesh mesh, Mesh outline, in Matrix4x4 at, ShaderValues? own, bool asShadow, int firstIndex = 0, int indexCount = -1)
    {
        var isMirrored = at.GetDeterminant() < 0;
        for (var pass = 0; pass < Shader.PassCount; pass++)
        {
            var wanted = Shader.Pass(pass);
            if (wanted.CastsShadow != asShadow || wanted.OnlyWith is { } keyword && !Shader.IsKeywordOn(keyword))
                continue;

            Activate(pass, own, isMirrored);
            Engine.Draw.Mesh(wanted.OnlyWith == null ? mesh : outline, at, firstIndex, indexCount);
        }
    }

    /// <param name="isMirrored">The triangles run the other way round.</param>
    private void Activate(int pass, ShaderValues? own, bool isMirrored)
    {
        if (Shader.Program(pass, keywords) is not { } program)
        {
            Engine.Draw.Program = null;
            return;
        }
        var state = Shader.Pass(pass).State;
        if (isMirrored && state.Cull != Cull.None)
            state = state with { Cull = state.Cull == Cull.Back ? Cull.Front : Cull.Back };
        GraphicsDevice.Current.SetState(state);
        program.Use(Values, own);
        Engine.Draw.Program = program;
    }
}
