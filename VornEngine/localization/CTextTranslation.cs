using Engine;

namespace VornEngine;

/// <summary>Writes the text into the rich label of its object, or into the plain one where it has no other.</summary>
public class CTextTranslation : CTextMeshTranslationBase
{
    private Label? _richText;
    private PlainText? _textComponent;

    public Label? richText => _richText ??= Object.Get<Label>();
    public PlainText? textComponent => _textComponent ??= Object.Get<PlainText>();

    public override void SetText(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return;

        if (capitalize)
            text = text.ToUpperInvariant();
        if (richText != null)
            richText.Text = text;
        else if (textComponent != null)
            textComponent.Text = text;
    }
}
