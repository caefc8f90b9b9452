using System.Numerics;
using Engine;
using VornEngine;

namespace Client;

/// <summary>Shows short texts above the fighters.</summary>
public class CQrFloatingTextController : CFloatingTextControllerBase, IInitializable
{
    public void Initialize() => Init();

    /// <param name="icon">Beside the text; none where there is nothing to add.</param>
    public virtual void AddText(EFloatingText textType, string text, Vector3 worldPosition, Sprite? icon) =>
        ((CQrFloatingTextPart)AddText((int)textType, text, worldPosition)).SetSprite(icon);
}
