using Engine;

namespace VornEngine;

/// <summary>Dims all graphics of an object, whatever colours they have.</summary>
public sealed class CUiButtonInteractable : Component
{
    private const float SmallestModifier = 0.00001f;

    private Graphic[] uiElements = [];
    private Button? button;
    private bool isInited;
    private bool isInteractable = true;

    [Authored] private float dissabledColorMod = 0.5f;
    [Authored] private float dissabledAlphaMod = 1;
    [Authored] private bool affectButtonInteractibility = true;

    public void SetInteractable(bool pState)
    {
        if (pState == isInteractable)
            return;

        Init();
        if (affectButtonInteractibility && button != null)
            button.Interactable = pState;

        var color = pState ? 1 / CMath.Max(SmallestModifier, dissabledColorMod) : dissabledColorMod;
        var alpha = pState ? 1 / CMath.Max(SmallestModifier, dissabledAlphaMod) : dissabledAlphaMod;
        foreach (var graphic in uiElements)
        {
            var now = graphic.Color;
            graphic.Color = new Color(now.R * color, now.G * color, now.B * color, CMath.Clamp01(now.A * alpha));
        }
        isInteractable = pState;
    }

    public void TEST() => SetInteractable(!isInteractable);

    protected override void OnStart() => Init();

    private void Init()
    {
        if (isInited)
            return;

        isInited = true;
        uiElements = Object.GetAllInChildren<Graphic>();
        button = Object.Get<Button>();
    }
}
