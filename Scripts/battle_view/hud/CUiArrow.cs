using System.Numerics;
using Engine;

namespace Client;

/// <summary>Points at something on the screen.</summary>
public sealed class CUiArrow : Component
{
    public void Init()
    {
    }

    /// <param name="rotation">Degrees.</param>
    public void Show(Vector3 position, Vector3 offset, float rotation, Transform? newParent)
    {
    }

    /// <summary>Touches an area from the side on which there is room. Called again whenever the area may have moved.</summary>
    /// <param name="area">In pixels.</param>
    public void PointAt(Rect area)
    {
    }

    public void Hide()
    {
    }
}
