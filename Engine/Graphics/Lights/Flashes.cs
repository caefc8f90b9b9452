using System.Numerics;
using VornEngine;

namespace Engine;

/// <summary>
/// The lights of the moment, such as explosions and lamps that move. Each picture has room for two: the strongest ones
/// near the middle of what it shows.
/// </summary>
public static class Flashes
{
    private const int Room = 2;

    /// <summary>Place and reach, then colour, for each.</summary>
    private static readonly Vector4[] Shown = new Vector4[Room * 2];
    private static readonly Vector4[] Dark = [Vector4.UnitW, Vector4.Zero, Vector4.UnitW, Vector4.Zero];
    private static readonly float[] Strengths = new float[Room];
    private static readonly int Id = Shader.Id("flashes");

    static Flashes() => StaticState.OnRestart(Begin);

    /// <summary>Call it while a picture is drawn, from <see cref="IEffectSource.Draw"/>.</summary>
    public static void Add(Vector3 at, float reach, Vector3 light)
    {
        var strength = (light.X + light.Y + light.Z) * reach;
        var weakest = Strengths[0] <= Strengths[1] ? 0 : 1;
        if (strength <= Strengths[weakest])
            return;

        Strengths[weakest] = strength;
        Shown[weakest * 2] = new Vector4(at, MathF.Max(reach, 0.01f));
        Shown[weakest * 2 + 1] = new Vector4(light, 0);
    }

    internal static void Begin()
    {
        Array.Clear(Strengths);
        for (var i = 0; i < Room; i++)
            (Shown[i * 2], Shown[i * 2 + 1]) = (Vector4.UnitW, Vector4.Zero);
    }

    internal static void Apply()
    {
        Show();
        for (var i = 0; i < Room; i++)
            if (Strengths[i] > 0)
                GroundChanges.AddFlash(new Vector3(Shown[i * 2].X, Shown[i * 2].Y, Shown[i * 2].Z), Shown[i * 2].W);
    }

    internal static void Show() => Shader.Globals.Set(Id, Shown);

    /// <summary>For what is kept: it must not glow on.</summary>
    internal static void Hide() => Shader.Globals.Set(Id, Dark);
}
