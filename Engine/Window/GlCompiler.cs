/*
 * Turns the source of a vertex and a fragment shader into one linked program. The public Compile
 * runs the private one for both stages, then links; if a stage or the link fails, it deletes what
 * it has made so far and returns 0 with the driver's log in fault. The calls need a current OpenGL
 * context.
 */
using System.Text;

namespace Engine;

/// <summary>Lets the graphics driver compile programs.</summary>
internal static unsafe class GlCompiler
{
    /// <returns>The program; 0 on a fault, which the compiler tells in its own words.</returns>
    public static int Compile(string vertexCode, string fragmentCode, out string? fault)
    {
        var vertex = Compile(Gl.VertexShader, vertexCode, out fault);
        if (vertex == 0)
            return 0;

        var fragment = Compile(Gl.FragmentShader, fragmentCode, out fault);
        if (fragment == 0)
        {
            Gl.DeleteShader(vertex);
            return 0;
        }

        var program = Gl.CreateProgram();
        Gl.AttachShader(program, vertex);
        Gl.AttachShader(program, fragment);
        Gl.LinkProgram(program);
        // A shader that is still attached is only marked for deletion, so both live as long as the
        // program and go with it.
        Gl.DeleteShader(vertex);
        Gl.DeleteShader(fragment);
        int linked;
        Gl.GetProgram(program, Gl.LinkStatus, &linked);
        if (linked != 0)
            return (int)program;

        fault = ReadLog(program, Gl.GetProgramLog);
        Gl.DeleteProgram(program);
        return 0;
    }

    private static uint Compile(int kind, string code, out string? fault)
    {
        fault = null;
        var shader = Gl.CreateShader(kind);
        var text = Encoding.UTF8.GetBytes(code);
        fixed (byte* start = text)
        {
            // The array has no closing zero, so its length goes along, counted in bytes and not in
            // characters.
            var from = start;
            var length = text.Length;
            Gl.ShaderSource(shader, 1, &from, &length);
        }
        Gl.CompileShader(shader);
        int compiled;
        Gl.GetShader(shader, Gl.CompileStatus, &compiled);
        if (compiled != 0)
            return shader;

        fault = ReadLog(shader, Gl.GetShaderLog);
        Gl.DeleteShader(shader);
        return 0;
    }

    private static string ReadLog(uint of, delegate* unmanaged<uint, int, int*, byte*, void> read)
    {
        // A longer log is cut: the driver writes at most 1999 bytes and a closing zero, which
        // length leaves out.
        const int longest = 2000;
        var text = stackalloc byte[longest];
        int length;
        read(of, longest, &length, text);
        return Encoding.UTF8.GetString(text, length).Trim();
    }
}
