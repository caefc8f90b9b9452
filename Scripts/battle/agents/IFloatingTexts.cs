using System.Numerics;
using Engine;

namespace Client;

/// <summary>Shows short texts above the fighters.</summary>
public interface IFloatingTexts
{
    /// <param name="icon">Beside the text; none where there is nothing to add.</param>
    void AddText(EFloatingText textType, string text, Vector3 worldPosition, Sprite? icon);
}
