/*
 * Hands itself to the floating text controller of each fighter that the factory reports as
 * created, and adds an icon to the texts that its base class places.
 */
using System.Numerics;
using Engine;
using VornEngine;

namespace Client;

/// <summary>Shows short texts above the fighters.</summary>
public class CQrFloatingTextController : CFloatingTextControllerBase, IFloatingTexts, IInitializable
{
    public void Initialize() => Init();

    /// <summary>
    /// The cast fails unless the base hands out a CQrFloatingTextPart. Without an icon, SetSprite
    /// still runs and clears the last one.
    /// </summary>
    public virtual void AddText(EFloatingText textType, string text, Vector3 worldPosition, Sprite? icon) =>
        ((CQrFloatingTextPart)AddText((int)textType, text, worldPosition)).SetSprite(icon);

    private void Ctor(CFighterFactory fighterFactory) => Listen(fighterFactory.OnCreated, agent => agent.FloatingTextController.Setup(this));
}
