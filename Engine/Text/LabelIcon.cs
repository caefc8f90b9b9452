using System.Numerics;

namespace Engine;

/// <summary>Draws one of the icons in a label's text, everywhere that it occurs. The label makes it; its place among the label's children may be changed.</summary>
public sealed class LabelIcon : Graphic
{
    private const string Folder = "Icons/";
    private const string BackgroundEnding = "BgIcon";

    private readonly List<(Rect Area, Color Color)> places = [];
    private string iconName = "";
    private Sprite? sprite;

    [Authored]
    public string IconName
    {
        get => iconName;
        set
        {
            if (!Change(ref iconName, value))
                return;

            sprite = FindSprite(value);
            Object.Name = value;
        }
    }

    internal bool IsUsed { get; set; }

    /// <summary>It fades with its label.</summary>
    internal override Color Tint => Transform.Parent?.Object.Get<Label>() is { } label ? label.Tint * base.Tint : base.Tint;

    internal override Texture? MainTexture => sprite?.Texture;

    internal override float TexelsPerUnit => sprite != null && places.Count > 0 ? sprite.Rect.Height / places[0].Area.Height : 0;

    /// <summary>An icon by its short name, or any other sprite by its whole one; null when there is neither.</summary>
    internal static Sprite? FindSprite(string name) => Content.Find<Sprite>(Folder + name) ?? Content.Find<Sprite>(name);

    /// <summary>An icon of such a name is the background of the icon before it.</summary>
    internal static bool IsBackground(string? name) => name != null && name.EndsWith(BackgroundEnding, StringComparison.Ordinal);

    internal static LabelIcon AddTo(Label label)
    {
        var rect = (RectTransform)new SceneObject("icon", label.Transform).Transform;
        (rect.AnchorMin, rect.AnchorMax, rect.SizeDelta) = (Vector2.Zero, Vector2.One, Vector2.Zero);
        var icon = rect.Object.Add<LabelIcon>();
        icon.RaycastTarget = false;
        return icon;
    }

    /// <summary>Takes its places from the label's layout.</summary>
    internal void Take(TextLayout layout, float alpha)
    {
        places.Clear();
        if (IsUsed && sprite != null)
        {
            var height = layout.Size * TextLayout.IconSize;
            var width = height * sprite.Size.X / sprite.Size.Y;
            foreach (ref readonly var glyph in layout.Glyphs)
                if (glyph.Icon == iconName)
                    places.Add((new Rect(glyph.Position.X, glyph.Position.Y, width, height), (glyph.Color ?? Color.White) * Color.White.WithAlpha(alpha)));
        }
        MarkDirty();
    }

    public override void Build(MeshBuilder m)
    {
        if (sprite == null)
            return;

        var rect = Rectangle.Rect;
        foreach (var (area, color) in places)
            m.AddQuad(area with { X = area.X + rect.X, Y = area.Y + rect.Y }, sprite.Uv, color);
    }
}
