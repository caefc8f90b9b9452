namespace Engine;

/// <summary>A line that the player writes. It takes the keyboard while it is selected.</summary>
public sealed class InputField : Selectable
{
    private string text = "";

    [Authored]
    public Signal<string> Changed { get; } = new();

    /// <summary>Raised by the enter key.</summary>
    [Authored]
    public Signal<string> Submitted { get; } = new();

    [Authored]
    public string Text
    {
        get => text;
        set
        {
            if (text == value)
                return;

            text = value;
            Show();
            if (IsCreated)
                Changed.Raise(text);
        }
    }

    [Authored]
    public PlainText? Display { get; set; }

    /// <summary>Seen as long as nothing is written.</summary>
    [Authored]
    public Graphic? Hint { get; set; }

    /// <summary>Stands behind the last letter while the field has the keyboard.</summary>
    [Authored]
    public RectTransform? Caret { get; set; }

    /// <summary>0 for any length.</summary>
    [Authored]
    public int MaxLength { get; set; }

    private bool HasKeyboard => IsInteractable && EventSystem.Current.Selected == Object;

    protected internal override void OnCreate() => Show();

    protected internal override void OnUpdate()
    {
        Caret?.Object.SetActive(HasKeyboard && Time.UnscaledNow % 1 < 0.6f);
        if (!HasKeyboard)
            return;

        foreach (var character in Keyboard.Typed)
            if (!char.IsControl(character) && (MaxLength == 0 || text.Length < MaxLength))
                Text += character;
        if (Keyboard.Pressed(Key.Backspace) && text.Length > 0)
            Text = text[..^(text.Length > 1 && char.IsLowSurrogate(text[^1]) ? 2 : 1)];
        if (Keyboard.Pressed(Key.Escape))
            EventSystem.Current.Selected = null;
        if (!Keyboard.Pressed(Key.Enter) && !Keyboard.Pressed(Key.NumpadEnter))
            return;

        EventSystem.Current.Selected = null;
        Submitted.Raise(text);
    }

    private void Show()
    {
        if (Display != null)
            Display.Text = text;
        if (Hint != null)
            Hint.Enabled = text.Length == 0;
        if (Caret != null && Display != null)
            Caret.AnchoredPosition = Caret.AnchoredPosition with { X = Display.NaturalWidth };
    }
}
