using System.Numerics;
using Engine;

namespace Client;

/// <summary>Shows short texts above the fighters.</summary>
public sealed class CQrFloatingTextController : Component
{
    public void AddText(EFloatingText textType, string text, Vector3 worldPosition, Sprite? icon)
    {
    }
}
