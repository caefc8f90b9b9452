using VornEngine;

namespace Client;

/// <summary>The text of a template that serves many places. Without a key it leaves the label to others.</summary>
public sealed class CCaption : CTextTranslation
{
    public override void OnLanguageChanged(CTranslation trans)
    {
        if (Key.Length > 0)
            base.OnLanguageChanged(trans);
    }
}
