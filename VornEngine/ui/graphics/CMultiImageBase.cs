using Engine;

namespace VornEngine;

/// <summary>An image with several looks.</summary>
public abstract class CMultiImageBase : Component
{
    private bool visible = true;
    private int activeIndex;

    /// <summary>Created when it is first needed.</summary>
    private CUiImage? uiImage;

    [Authored] private Sprite[] sprites = [];
    [Authored] private bool switchMaterials;
    [Authored] private Material[] materials = [];
    [Authored] private bool switchTints;
    [Authored] private Color[] tints = [];

    /// <summary>Each sprite is shown in the size in which it was drawn.</summary>
    [Authored] private bool setNativeSize;

    [Authored] private EDimensions setNativeDimensions = EDimensions.All;

    [Flags]
    public enum EDimensions
    {
        None = 0,
        Width = 1,
        Height = 2,
        All = Width | Height,
    }

    public CUiImage UiImage => uiImage ??= Wrap();
    public int Size { get; private set; }

    public void Init()
    {
        uiImage = Wrap();
        Size = sprites.Length;
        if (switchMaterials && materials.Length != Size)
            throw new InvalidOperationException("There must be one material for each sprite");
        if (switchTints && tints.Length != Size)
            throw new InvalidOperationException("There must be one color for each sprite");
    }

    public void SetImage(int index)
    {
        if (!this.Exists())
        {
            CEngineDebug.LogError("MultiImage is null");
            return;
        }
        if (!Object.Exists())
            return;

        activeIndex = index;
        UiImage.SetSprite(sprites[index]);
        if (switchMaterials)
            UiImage.Image.Material = materials[index];
        if (switchTints && visible)
            UiImage.Image.Color = tints[index];
        if (setNativeSize)
            SetNativeSize();
    }

    public void SetVisible(bool pState)
    {
        visible = pState;
        var color = !pState ? Color.Clear : switchTints ? tints[activeIndex] : Color.White;
        UiImage.SetColor(color);
    }

    public void SetNativeSize()
    {
        if (UiImage.Image.Sprite is not { } sprite)
            return;

        if (setNativeDimensions.HasFlag(EDimensions.Width))
            UiImage.RectTransform.SetSize(Axis.Horizontal, sprite.Size.X);
        if (setNativeDimensions.HasFlag(EDimensions.Height))
            UiImage.RectTransform.SetSize(Axis.Vertical, sprite.Size.Y);
    }

    private CUiImage Wrap()
    {
        var wrapper = new CUiImage();
        wrapper.Init(Object.Get<Image>());
        return wrapper;
    }
}
