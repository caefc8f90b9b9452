namespace Client;

/// <summary>Tells where a hero's values come from.</summary>
public sealed class CHeroStatsDetailsMenu : CMenu
{
    public void Initialize(CHero hero)
    {
    }
}
