using Engine;

namespace VornEngine;

/// <summary>A button that paints everything on it in one colour and material while it cannot be used.</summary>
public class CButton : Button
{
    /// <summary>Runs at a press with the left button, before the click is complete.</summary>
    public Action? OnPointerDownAction;

    private readonly List<SImageData> imageDatas = [];
    private readonly List<STextData> textDatas = [];

    /// <summary>None draws disabled graphics like all others.</summary>
    [Authored] private Material? disabledMaterial;

    /// <summary>Their graphics keep their looks.</summary>
    [Authored] private List<SceneObject> ignoreObjOnDisable = [];

    public bool IsPointerDown { get; private set; }

    /// <summary>Its menu switches it on after each movement, but not without reason.</summary>
    public virtual bool CanBeUsed => true;

    public void SetInteractable(bool pValue)
    {
        foreach (var data in imageDatas)
            Paint(data.Image, data.DefaultColor, data.DefaultMaterial, pValue);
        foreach (var data in textDatas)
            Paint(data.Text, data.DefaultColor, data.DefaultMaterial, pValue);
        Interactable = pValue;
        OnSetInteractable(pValue);
    }

    public void SetEnabled(bool pValue)
    {
        foreach (var data in imageDatas)
            data.Image.Enabled = pValue;
        foreach (var data in textDatas)
            data.Text.Enabled = pValue;
        Enabled = pValue;
        OnSetEnabled(pValue);
    }

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (e.Button != PointerButton.Left)
            return;

        IsPointerDown = true;
        OnPointerDownAction?.Invoke();
    }

    public override void OnPointerUp(PointerEvent e)
    {
        base.OnPointerUp(e);
        if (e.Button == PointerButton.Left)
            IsPointerDown = false;
    }

    protected virtual void OnSetInteractable(bool pValue)
    {
    }

    protected virtual void OnSetEnabled(bool pValue)
    {
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (Object.Get<Image>() is { } own)
            imageDatas.Add(new SImageData(own));
        foreach (var image in Object.GetAllInChildren<Image>())
            imageDatas.Add(new SImageData(image));
        foreach (var text in Object.GetAllInChildren<PlainText>())
            textDatas.Add(new STextData(text));

        SetEnabled(Enabled);
        // A menu that is still opening has only switched it off for the moment.
        if (!KeepsLook)
            SetInteractable(Interactable);
    }

    private void Paint(Graphic graphic, Color color, Material? material, bool isInteractable)
    {
        if (ignoreObjOnDisable.Contains(graphic.Object))
            return;

        graphic.Color = isInteractable ? color : Colors.Disabled;
        graphic.Material = isInteractable ? material : disabledMaterial;
    }

    /// <summary>An image with the look that it had at first.</summary>
    public readonly struct SImageData(Image image)
    {
        public Image Image { get; } = image;
        public Color DefaultColor { get; } = image.Color;
        public Material? DefaultMaterial { get; } = image.Material;
    }

    /// <inheritdoc cref="SImageData"/>
    public readonly struct STextData(PlainText text)
    {
        public PlainText Text { get; } = text;
        public Color DefaultColor { get; } = text.Color;
        public Material? DefaultMaterial { get; } = text.Material;
    }
}
