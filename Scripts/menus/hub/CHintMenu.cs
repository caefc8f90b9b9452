/*
 * Holds the contents of several hints in one menu; Initialize shows those with the wanted id and
 * hides the others, and either of two buttons closes the menu.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>Explains something in a few words and pictures.</summary>
public sealed class CHintMenu : CMenu
{
    [Authored] private Button closeButton = null!;
    [Authored] private Button backgroundButton = null!;
    [Authored] private HintContent[] contents = [];

    public void Initialize(EMenuHintId hintId)
    {
        var isKnown = false;
        foreach (var content in contents)
        {
            // The loop does not stop at a match, since a content left on by an earlier hint has to
            // be switched off.
            content.Content.SetActive(content.HintId == hintId);
            isKnown |= content.HintId == hintId;
        }
        // Without a match all contents are off and the menu is empty, which the warning reports.
        if (!isKnown)
            CDebug.LogWarning($"HintId: {hintId} neni nastaven v seznamu hintu, je nutne doplnit!", ELogCategory.Osk);
    }

    public override CMenuBase Init(CMenuManagerBase manager)
    {
        Listen(closeButton.Click, QueuCloseThisMenu);
        Listen(backgroundButton.Click, QueuCloseThisMenu);
        return base.Init(manager);
    }

    public struct HintContent
    {
        [Authored] public EMenuHintId HintId;
        [Authored] public SceneObject Content;
    }
}
