namespace Client;

// Screens that take part in a lesson reach it through the player.
public sealed partial class CPlayer
{
    public CQrTutorial Tutorial { get; private set; } = null!;

    private void Ctor(CQrTutorial tutorial)
    {
        Tutorial = tutorial;
        tutorial.Init(this);
    }
}
