using System.Numerics;
using VornEngine;

namespace Engine;

/// <summary>
/// Shows a text with tags: <c>&lt;b&gt;</c>, <c>&lt;color=#RRGGBB&gt;</c> or a colour of the theme, and
/// <c>&lt;sprite="Name" index=0&gt;</c> for an icon. An open tag closes at the end. Its material carries outline, shadow
/// and gradient.
/// </summary>
public sealed class Label() : TextGraphic(hasTags: true)
{
    private const float SmallestSize = 9;

    private readonly List<TextLine> lines = [];
    private readonly List<LabelIcon> icons = [];
    private bool shrinks;

    static Label() => StaticState.OnRestart(TextChanged.RemoveAll);

    /// <summary>Raised with each label whose text has changed.</summary>
    public static Signal<Label> TextChanged { get; } = new();

    [Authored]
    public bool Bold
    {
        get => Format.Bold;
        set => SetFormat(Format with { Bold = value });
    }

    /// <summary>Lines that are too long break at their blanks.</summary>
    [Authored]
    public bool Wrap
    {
        get => Format.Wrap;
        set => SetFormat(Format with { Wrap = value });
    }

    /// <summary>A text that does not fit is set in a smaller size.</summary>
    [Authored]
    public bool ShrinkToFit
    {
        get => shrinks;
        set
        {
            shrinks = value;
            SetFormat(Format with { MinSize = value ? SmallestSize : 0 });
        }
    }

    /// <summary>From one baseline to the next, in ems.</summary>
    [Authored]
    public float LineHeight
    {
        get => Format.LineHeight;
        set => SetFormat(Format with { LineHeight = value });
    }

    /// <summary>Additional room between the letters, in ems.</summary>
    [Authored]
    public float Tracking
    {
        get => Format.Tracking;
        set => SetFormat(Format with { Tracking = value });
    }

    /// <summary>Its letters are not chosen anew when its object is scaled: for texts that pulse or fly.</summary>
    [Authored]
    public bool StaticScale { get; set; }

    public Material? SharedMaterial
    {
        get => Material;
        set => Material = value;
    }

    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    /// <summary>The width when no line breaks.</summary>
    public float PreferredWidth => Layout.NaturalSize.X;

    /// <summary>The height in its present width.</summary>
    public float PreferredHeight => Layout.HeightIn(Rectangle.Rect.Width);

    /// <summary>The width of the widest line that is shown.</summary>
    public float RenderedWidth => Arranged().WidestLine;

    /// <summary>Whether <see cref="Lines"/> belong to the present text.</summary>
    public bool HasLayout { get; private set; }

    /// <summary>As of the last layout.</summary>
    public IReadOnlyList<TextLine> Lines => lines;

    /// <summary>Makes the tags in a foreign text harmless, such as another player's name.</summary>
    public static string Escape(string text) => text.Replace("<", $"<{RichText.Guard}", StringComparison.Ordinal);

    /// <summary>The size that another text would take here if nothing limited it.</summary>
    public Vector2 PreferredSize(string text) => SizeOf(text);

    public void LayoutNow() => Arranged();

    internal override float StepOf(float growth) => StaticScale ? 1 : base.StepOf(growth);

    protected internal override void OnEnable()
    {
        base.OnEnable();
        FindIcons();
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        foreach (var icon in icons)
            icon.Enabled = false;
    }

    private protected override void OnTextChanged()
    {
        HasLayout = false;
        FindIcons();
        if (IsCreated)
            TextChanged.Raise(this);
    }

    private protected override void OnArranged()
    {
        HasLayout = true;
        Layout.GetLines(lines);
    }

    private protected override void OnBuild(TextLayout placed)
    {
        foreach (var icon in icons)
            icon.Take(placed, Color.A);
    }

    /// <summary>Each icon of the text has a child that draws it wherever it occurs. Children that are not needed wait for another icon.</summary>
    private void FindIcons()
    {
        if (!IsLive || (icons.Count == 0 && !Text.Contains("<sprite=", StringComparison.Ordinal)))
            return;

        icons.Clear();
        for (var i = 0; i < Transform.ChildCount; i++)
        {
            if (Transform.Child(i).Object.Get<LabelIcon>() is not { } known)
                continue;

            (known.IsUsed, known.Enabled) = (false, true);
            icons.Add(known);
        }
        foreach (var name in Layout.IconNames())
        {
            var icon = icons.Find(icon => icon.IconName == name) ?? icons.Find(icon => !icon.IsUsed);
            if (icon == null)
                icons.Add(icon = LabelIcon.AddTo(this));
            icon.IconName = name;
            icon.IsUsed = true;
            if (LabelIcon.IsBackground(name))
                icon.Transform.SetFirst();
        }
    }
}
