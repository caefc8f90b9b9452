using System.Numerics;
using Engine;

namespace VornEngine;

/// <summary>Where a transform was at one moment.</summary>
public struct TransformData
{
    public Vector3 position;
    public Quaternion rotation;
    public Vector3 localPosition;
    public Vector3 localScale;
    public Quaternion localRotation;
    public Transform? parent;
}
