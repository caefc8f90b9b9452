/*
 * Copies the placement of a transform into a plain value and spells out its path in the scene.
 */
using Engine;

namespace VornEngine;

public static class CTransformUtils
{
    /// <summary>
    /// The numbers are a snapshot, but parent refers to the transform itself.
    /// </summary>
    public static TransformData Clone(this Transform transform) => new()
    {
        position = transform.Position,
        rotation = transform.Rotation,
        localPosition = transform.LocalPosition,
        localScale = transform.LocalScale,
        localRotation = transform.LocalRotation,
        parent = transform.Parent,
    };

    /// <summary>/Root/Panel/Button</summary>
    public static string GetPath(this Transform current) => "/" + CUtils.GetSceneObjectPath(current);
}
