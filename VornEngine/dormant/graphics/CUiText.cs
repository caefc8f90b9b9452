/*
 * Writes texts, numbers, times and colours to a label, and touches it as little as it can. The
 * SetValue methods compare with the held value and go through Hold, which stores the new one and
 * shows it by SetText. Init must run first, because it takes the label's text and colour as the
 * starting state.
 */
using System.Numerics;
using Engine;

namespace VornEngine;

public sealed class CUiText : CUiGraphicBase
{
    private const float SmallestAlpha = 0.00005f;

    private Color currentColor;
    private STextValue? value;

    /// <summary>The value is the seconds of a time, whose text says more than the number.</summary>
    private bool isTime;

    [Authored] private Label text = null!;

    public Label TextElement => text;
    public float Alpha => currentColor.A;
    public Color Color => currentColor;
    public Color DefaultColor { get; private set; }

    /// <summary>Kept while the label is switched off.</summary>
    public string Text { get; private set; } = "";

    public void Init()
    {
        BaseInit(text);
        Text = text.Text;
        DefaultColor = currentColor = text.Color;
        value = Text.Length > 0 ? new STextValue(Text) : null;
    }

    public Vector2 GetTextSize() => text.PreferredSize(Text);

    public void ResetColor() => SetColor(DefaultColor);

    public void SetColor(Color color)
    {
        currentColor = color;
        text.Color = color;
    }

    public void SetColor(Color color, bool pSetAlpha)
    {
        // Without pSetAlpha the alpha of the given colour is ignored and the present one kept, so
        // a fade under way survives a change of colour.
        if (!IsRGBEqual(color, currentColor) || (pSetAlpha && !IsFloatEqual(color.A, currentColor.A)))
            SetColor(pSetAlpha ? color : color.WithAlpha(currentColor.A));
    }

    public void SetAlpha(float alpha)
    {
        if (alpha <= SmallestAlpha)
            alpha = 0;
        if (!IsFloatEqual(alpha, currentColor.A))
            SetColor(currentColor.WithAlpha(alpha));
    }

    public void SetActive(bool state)
    {
        // Hiding empties the label but leaves Text alone, from which showing it again restores the
        // words.
        var shown = state ? Text : "";
        if (text.Text != shown)
            text.Text = shown;
    }

    /// <returns>False if the label showed it already.</returns>
    public bool SetValue(string pValue)
    {
        if (value?.stringVal == pValue)
            return false;

        Hold(new STextValue(pValue));
        return true;
    }

    /// <inheritdoc cref="SetValue(string)"/>
    public bool SetValue(int pValue)
    {
        var number = CNumbers.Get(pValue);
        // The number alone is not enough: 2.5 is held with an intVal of 2, and a time of 2 seconds
        // has it too, but their texts differ from that of 2.
        if (value is { } held && held.intVal == pValue && held.stringVal == number)
            return false;

        Hold(new STextValue(number, pValue, pValue));
        return true;
    }

    /// <summary>With at most one decimal.</summary>
    public void SetValue(float pValue)
    {
        var number = CNumbers.Get(pValue);
        if (value is not { } held || !IsFloatEqual(held.floatVal, pValue) || held.stringVal != number)
            Hold(new STextValue(number, (int)pValue, pValue));
    }

    public void SetValue(SVornTimeSpan pValue)
    {
        // Fractions are cut off, so 90.2 and 90.9 seconds are both 90 and the text is built once.
        var seconds = (int)pValue.Seconds;
        if (isTime && value?.intVal == seconds)
            return;

        Hold(new STextValue(pValue.GetTime(), seconds, seconds));
        // Has to follow Hold, which clears the flag for the other kinds of value.
        isTime = true;
    }

    /// <summary>Only for the moment: the next value is compared with the one before this text.</summary>
    public void SetText(string pText)
    {
        text.Text = pText;
        Text = pText;
    }

    public void Clear()
    {
        if (value == null)
            return;

        value = null;
        text.Text = "";
    }

    private void Hold(STextValue next)
    {
        value = next;
        isTime = false;
        SetText(next.stringVal);
    }
}
