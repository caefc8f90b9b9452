/*
 * Accepts calls for debug shapes and does nothing with them: the Draw methods have empty bodies
 * and, being static, need no instance. GetPrimitive differs, for it creates a real body and hangs
 * it under the given parent.
 */
using System.Numerics;
using Engine;

namespace VornEngine;

/// <summary>Draws nothing in the game. Developer tools would show these shapes in the scene. Only bodies are real.</summary>
[CSingleton("", pPersistant: false)]
public sealed class CGizmos : CSingleton<CGizmos>
{
    /// <summary>
    /// The caller still works out the arguments, so a label built from values costs its string even
    /// though nothing is drawn.
    /// </summary>
    public static void DrawSphere(Vector3 pPosition, float pRadius, Color pColor, float pDelay = 0, string? pLabel = null, Matrix4x4? pMatrix = null)
    {
    }

    public static void DrawRay(Vector3 pFrom, Vector3 pDirection, Color pColor, float pDelay = 0, string? pLabel = null, Matrix4x4? pMatrix = null)
    {
    }

    public static void DrawLine(Vector3 pFrom, Vector3 pTo, Color pColor, float pDelay = 0, string? pLabel = null, Matrix4x4? pMatrix = null)
    {
    }

    public static void DrawCube(Vector3 pPosition, Vector3 pSize, Color pColor, float pDelay = 0, string? pLabel = null, Matrix4x4? pMatrix = null)
    {
    }

    public static void DrawWireCube(Vector3 pPosition, Vector3 pSize, Color pColor, float pDelay = 0, string? pLabel = null, Matrix4x4? pMatrix = null)
    {
    }

    public static void DrawIcon(Vector3 pPosition, string pIcon, float pDelay = 0)
    {
    }

    public static void DrawSphereCast(Vector3 pFrom, Vector3 pDirection, float pRadius, float pDistance, Color pColor, float pDelay = 0)
    {
    }

    public static void DrawSphereCast(Ray pRay, float pRadius, float pDistance, Color pColor, float pDelay = 0)
    {
    }

    /// <summary>Nobody can click it or bump into it.</summary>
    public static Transform GetPrimitive(PrimitiveShape pShape, Transform? pParent)
    {
        // Each call makes a new body and nothing here keeps track of it, so a caller that wants it
        // gone later must hold on to the result.
        var body = Primitives.Create(pShape).Transform;
        body.SetParent(pParent);
        return body;
    }
}
