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

    public void Hide()
    {
    }
}
