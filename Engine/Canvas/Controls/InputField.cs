using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>A line that the player writes. It takes the keyboard while it is selected and can be seen.</summary>
public sealed class InputField : Selectable
{
    private const float SecondsToRepeat = 0.4f, SecondsBetweenRepeats = 0.04f;
    private const float BlinkSeconds = 1, ShownSeconds = 0.6f;

    private string text = "";
    private int caret;
    private float nextRepeat, lastMove;
    private float home, scrolled;
    private bool hadKeyboard;

    [Authored]
    public Signal<string> Changed { get; } = new();

    /// <summary>Raised by the enter key.</summary>
    [Authored]
    public Signal<string> Submitted { get; } = new();

    [Authored]
    public string Text
    {
        get => text;
        set => Edit(value, value.Length);
    }

    /// <summary>Moves to the left when the text is too long for it, so a mask should lie around it.</summary>
    [Authored]
    public PlainText? Display { get; set; }

    /// <summary>Seen as long as nothing is written.</summary>
    [Authored]
    public Graphic? Hint { get; set; }

    /// <summary>Stands where the next letter will be, while the field has the keyboard. It is a child of the display.</summary>
    [Authored]
    public RectTransform? Caret { get; set; }

    /// <summary>0 for any length.</summary>
    [Authored]
    public int MaxLength { get; set; }

    private bool HasKeyboard => IsInteractable && EventSystem.Current.Selected == Object && Object.GetInParents<Canvas>() is { IsShown: true };

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (Display != null)
            Edit(text, IndexAt(EventSystem.PointOn(Display.Rectangle, e.Position).X - Display.Rectangle.Rect.X));
    }

    protected internal override void OnCreate()
    {
        home = Display?.Rectangle.AnchoredPosition.X ?? 0;
        Show();
    }

    protected internal override void OnUpdate()
    {
        var hasKeyboard = HasKeyboard;
        Caret?.Object.SetActive(hasKeyboard && (Time.UnscaledNow - lastMove) % BlinkSeconds < ShownSeconds);
        if (hasKeyboard != hadKeyboard)
            Show();
        hadKeyboard = hasKeyboard;
        if (!hasKeyboard)
            return;

        Write();
        ReadKeys();
        if (Keyboard.Pressed(Key.Escape))
            EventSystem.Current.Selected = null;
        if (!Keyboard.Pressed(Key.Enter) && !Keyboard.Pressed(Key.NumpadEnter))
            return;

        EventSystem.Current.Selected = null;
        Submitted.Raise(text);
    }

    private void Write()
    {
        if (Keyboard.Typed.Count == 0)
            return;

        foreach (var character in string.Concat(Keyboard.Typed).EnumerateRunes())
            if (!Rune.IsControl(character) && (MaxLength == 0 || text.Length + character.Utf16SequenceLength <= MaxLength))
                Edit(text.Insert(caret, character.ToString()), caret + character.Utf16SequenceLength);
    }

    private void ReadKeys()
    {
        if (Strikes(Key.Backspace))
            Edit(text.Remove(Before(caret), caret - Before(caret)), Before(caret));
        if (Strikes(Key.Delete))
            Edit(text.Remove(caret, After(caret) - caret), caret);
        if (Strikes(Key.LeftArrow))
            Edit(text, Before(caret));
        if (Strikes(Key.RightArrow))
            Edit(text, After(caret));
        if (Keyboard.Pressed(Key.Home))
            Edit(text, 0);
        if (Keyboard.Pressed(Key.End))
            Edit(text, text.Length);
    }

    /// <summary>A key that is held down strikes again and again.</summary>
    private bool Strikes(Key key)
    {
        var isNew = Keyboard.Pressed(key);
        if (!isNew && (!Keyboard.Held(key) || Time.UnscaledNow < nextRepeat))
            return false;

        nextRepeat = Time.UnscaledNow + (isNew ? SecondsToRepeat : SecondsBetweenRepeats);
        return true;
    }

    /// <summary>The place behind the next letter, whose accents belong to it.</summary>
    private int After(int index) => index + StringInfo.GetNextTextElementLength(text.AsSpan(index));

    private int Before(int index)
    {
        var before = 0;
        for (var next = 0; next < index; next = After(next))
            before = next;
        return before;
    }

    /// <summary>The place between two letters that is nearest to this distance from the text's start.</summary>
    private int IndexAt(float x)
    {
        var index = 0;
        while (index < text.Length && (Display!.WidthOf(text[..index]) + Display.WidthOf(text[..After(index)])) / 2 < x)
            index = After(index);
        return index;
    }

    private void Edit(string newText, int newCaret)
    {
        var isNew = text != newText;
        (text, caret, lastMove) = (newText, newCaret, Time.UnscaledNow);
        Show();
        if (isNew && IsCreated)
            Changed.Raise(text);
    }

    private void Show()
    {
        if (Hint != null)
            Hint.Enabled = text.Length == 0;
        if (Display == null)
            return;

        Display.Text = text;
        var at = Display.WidthOf(text[..caret]);
        if (Caret != null)
            Caret.AnchoredPosition = Caret.AnchoredPosition with { X = at };
        // While the player writes, the place where he does so stays in sight.
        scrolled = HasKeyboard ? Math.Clamp(scrolled, Math.Max(0, at - Display.Rectangle.Rect.Width), at) : 0;
        Display.Rectangle.AnchoredPosition = Display.Rectangle.AnchoredPosition with { X = home - scrolled };
    }
}
