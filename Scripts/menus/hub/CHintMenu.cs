namespace Client;

/// <summary>Explains something in a few words and a picture.</summary>
public sealed class CHintMenu : CMenu
{
    public void Initialize(EMenuHintId hintId)
    {
    }
}
