/*
 * Reads a program's uniforms out of its shader text and keeps one record for each that the device
 * can locate. Use selects the program and sends all uniforms but the model matrix; SetModel then
 * sends that one for each mesh. SetModel doesn't select the program, so Use has to come first.
 * Both go through Send, which stores the last number or matrix in the uniform's record and stays
 * silent while it is unchanged.
 */
using System.Numerics;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>One compiled variant of a pass. It remembers what its uniforms hold and sends only what has changed.</summary>
internal sealed partial class ShaderProgram
{
    private readonly Uniform[] uniforms;
    private readonly int handle;

    public ShaderProgram(int handle, string code, IReadOnlyDictionary<string, ShaderValue> defaults)
    {
        this.handle = handle;
        var device = GraphicsDevice.Current;
        var found = new Dictionary<string, Uniform>();
        foreach (Match match in Declaration().Matches(code))
        {
            var name = match.Groups["name"].Value;
            var location = device.FindUniform(handle, name);
            // A negative location means that the device doesn't know the name, so there is nothing
            // to send to. A name declared twice keeps its first entry, as Add would throw on the
            // second. Texture units count the textures found so far: the first gets 0, the next 1,
            // whatever lies between them.
            if (location >= 0 && !found.ContainsKey(name))
                found.Add(name, new Uniform
                {
                    Id = Shader.Id(name),
                    Location = location,
                    Kind = KindOf(match.Groups["type"].Value, match.Groups["array"].Success),
                    Unit = found.Values.Count(uniform => uniform.Kind == ShaderValueKind.Texture),
                    Default = defaults.GetValueOrDefault(name),
                });
        }
        uniforms = [.. found.Values];
        Model = Array.FindIndex(uniforms, uniform => uniform.Id == ShaderIds.Model);
    }

    /// <summary>The index of the uniform that places a mesh in the world; -1 without one.</summary>
    public int Model { get; }

    /// <param name="own">Values of the one thing that is drawn; they come before the material's.</param>
    public void Use(ShaderValues material, ShaderValues? own)
    {
        GraphicsDevice.Current.UseProgram(handle);
        for (var i = 0; i < uniforms.Length; i++)
        {
            // By reference, because Send notes the sent value in the record; a copy would forget
            // it.
            ref var uniform = ref uniforms[i];
            // Its value comes from SetModel; sending it here would overwrite it with a material's
            // value or the default.
            if (i == Model)
                continue;
            Send(ref uniform, ValueOf(uniform, material, own));
        }
    }

    public void SetModel(in Matrix4x4 at)
    {
        if (Model >= 0)
            Send(ref uniforms[Model], new ShaderValue { Matrix = at });
    }

    /// <summary>
    /// The first holder of the id wins: own, material, globals, then the property's default.
    /// Without a default the result is all zeros and no reference.
    /// </summary>
    private static ShaderValue ValueOf(in Uniform uniform, ShaderValues material, ShaderValues? own)
    {
        if (own != null && own.TryGet(uniform.Id, out var value) || material.TryGet(uniform.Id, out value) || Shader.Globals.TryGet(uniform.Id, out value))
            return value;
        return uniform.Default;
    }

    private static void Send(ref Uniform uniform, in ShaderValue value)
    {
        switch (uniform.Kind)
        {
            case ShaderValueKind.Texture:
                // Other programs use the same units, so a texture is bound each time; the device skips what is bound already.
                var texture = value.Reference is Texture { Handle: not 0 } set ? set : Texture.White;
                GraphicsDevice.Current.SetTexture(uniform.Location, uniform.Unit, texture.Handle);
                break;
            case ShaderValueKind.Vectors:
                // Arrays go out on each use without a comparison, since their owner may change the
                // numbers in place. Without an array the uniform keeps what it had.
                if (value.Reference is Vector4[] vectors)
                    GraphicsDevice.Current.SetUniform(uniform.Location, vectors);
                break;
            default:
                // IsSent tells an untouched record from one that was sent zeros; without it a
                // first value of zero would be skipped. Only the half that the declared kind uses
                // is compared.
                if (uniform.IsSent && (uniform.Kind == ShaderValueKind.Matrix ? uniform.Sent.Matrix == value.Matrix : uniform.Sent.Vector == value.Vector))
                    break;

                uniform.Sent = value;
                uniform.IsSent = true;
                SendNumbers(uniform, value);
                break;
        }
    }

    /// <summary>
    /// The declared kind decides how much of the vector goes out: a Vector4 set for a float uniform
    /// sends X alone.
    /// </summary>
    private static void SendNumbers(in Uniform uniform, in ShaderValue value)
    {
        var device = GraphicsDevice.Current;
        var v = value.Vector;
        switch (uniform.Kind)
        {
            case ShaderValueKind.Float:
                device.SetUniform(uniform.Location, v.X);
                break;
            case ShaderValueKind.Int:
                // The cast cuts towards zero: 2.9 becomes 2.
                device.SetUniform(uniform.Location, (int)v.X);
                break;
            case ShaderValueKind.Vector2:
                device.SetUniform(uniform.Location, new Vector2(v.X, v.Y));
                break;
            case ShaderValueKind.Vector3:
                device.SetUniform(uniform.Location, new Vector3(v.X, v.Y, v.Z));
                break;
            case ShaderValueKind.Vector4:
                device.SetUniform(uniform.Location, v);
                break;
            case ShaderValueKind.Matrix:
                device.SetUniform(uniform.Location, value.Matrix);
                break;
        }
    }

    /// <summary>
    /// The array case must stand before plain vec4, which would match as well. Types not listed,
    /// such as sampler2D, count as textures.
    /// </summary>
    private static ShaderValueKind KindOf(string type, bool isArray) => type switch
    {
        "vec4" when isArray => ShaderValueKind.Vectors,
        "float" => ShaderValueKind.Float,
        "int" => ShaderValueKind.Int,
        "vec2" => ShaderValueKind.Vector2,
        "vec3" => ShaderValueKind.Vector3,
        "vec4" => ShaderValueKind.Vector4,
        "mat4" => ShaderValueKind.Matrix,
        _ => ShaderValueKind.Texture,
    };

    [GeneratedRegex(@"^\s*uniform (?<type>\w+) (?<name>\w+)(?<array>\[)?", RegexOptions.Multiline)]
    private static partial Regex Declaration();

    private struct Uniform
    {
        public int Id;
        public int Location;
        public int Unit;
        public ShaderValueKind Kind;
        public ShaderValue Default;
        /// <summary>
        /// Holds a meaning only once IsSent is true; textures and arrays leave both untouched.
        /// </summary>
        public ShaderValue Sent;
        public bool IsSent;
    }
}
