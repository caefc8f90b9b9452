/*
 * Holds the rotation that turns nothing: W is 1, the rest 0.
 */
using System.Numerics;

namespace VornEngine;

public static class CQuaternion
{
    public static readonly Quaternion identity = new(0, 0, 0, 1);
}
