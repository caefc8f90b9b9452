using System.Collections;
using System.Text;
using System.Text.RegularExpressions;
using Engine;

namespace VornEngine;

/// <summary>Types a text onto its label. Lines break where they will break in the whole text, so that no word jumps while it is typed.</summary>
public partial class CGradualTextEffect : Component
{
    private readonly StringBuilder outputStringBuilder = new();

    [Authored] private Label richTextLabel = null!;
    [Authored] private int charactersPerTick = 2;

    /// <summary>Seconds.</summary>
    [Authored] private float delayBetweenTicks = 0.035f;

    private string targetText = "";

    /// <summary>How many characters each line of the whole text has; none until a text was set that can be typed.</summary>
    private int[]? targetTextBlock;

    private Routine? gradualTextAnimation;

    public Label Text => richTextLabel;
    public bool IsRunning => gradualTextAnimation is { IsDone: false };

    /// <param name="forceInitialText">Shows the whole text at once. Otherwise the label is empty until the text is typed.</param>
    public void SetText(string pText, bool forceInitialText)
    {
        richTextLabel.Text = targetText = pText;
        if (forceInitialText)
            return;

        richTextLabel.LayoutNow();
        targetTextBlock = [.. richTextLabel.Lines.Select(line => line.CharacterCount)];
        richTextLabel.Text = "";
    }

    /// <summary>Types from the first character on. Without a text to type nothing happens, and nobody is called back.</summary>
    public void DoPlayAnim(Action? onComplete)
    {
        if (!Object.ActiveSelf || targetTextBlock == null)
            return;

        Stop(gradualTextAnimation);
        gradualTextAnimation = Run(PlayAnim(onComplete));
    }

    public void ResetAnimation(bool pResetText)
    {
        if (!IsRunning)
            return;

        Stop(gradualTextAnimation);
        gradualTextAnimation = null;
        if (pResetText)
            SetText("", forceInitialText: false);
    }

    protected virtual IEnumerator PlayAnim(Action? onComplete)
    {
        outputStringBuilder.Clear();
        var (next, lines) = (0, targetTextBlock!);
        for (var line = 0; line < lines.Length; line++)
        {
            if (line > 0 && lines[line] > 0)
                outputStringBuilder.Append('\n');

            var isStart = true;
            for (var left = lines[line]; left > 0; left -= charactersPerTick)
            {
                next = Type(next, Math.Min(charactersPerTick, left), isStart);
                isStart = false;
                richTextLabel.Text = outputStringBuilder.ToString();
                yield return Wait.Seconds(delayBetweenTicks);
            }
        }
        gradualTextAnimation = null;
        onComplete?.Invoke();
    }

    /// <summary>Tags come along with the character that they stand before. Until a tag is closed, the label closes it by itself.</summary>
    /// <param name="isStart">Blanks at the start of a line are left out.</param>
    /// <returns>Where the text goes on.</returns>
    private int Type(int from, int count, bool isStart)
    {
        while (count > 0 && from < targetText.Length)
        {
            if (RichTag().Match(targetText, from) is { Success: true } tag)
            {
                outputStringBuilder.Append(tag.ValueSpan);
                from += tag.Length;
                continue;
            }

            isStart &= char.IsWhiteSpace(targetText[from]);
            if (!isStart)
                outputStringBuilder.Append(targetText[from]);
            from++;
            count--;
        }
        return from;
    }

    [GeneratedRegex(@"\G<[^>]*>")]
    private static partial Regex RichTag();
}
