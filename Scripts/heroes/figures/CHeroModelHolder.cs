using Engine;

namespace Client;

/// <summary>Knows where a hero stands in a hero scene. It tells the menus that show heroes.</summary>
public sealed class CHeroModelHolder : Component
{
    /// <summary>From here a new hero runs in.</summary>
    [Authored] private Transform spawnPoint = null!;

    [Authored] private Transform standPoint = null!;

    public Transform SpawnPoint => spawnPoint;
    public Transform StandPoint => standPoint;

    private void Ctor(CMainMenuManager? menuManager = null)
    {
        menuManager?.GetMenu<CHeroesMenu>(EMenuId.HeroesMenu)?.SetHeroModelHolder(this);
        menuManager?.GetMenu<CSummoningMenu>(EMenuId.SummoningMenu)?.SetHeroModelHolder(this);
    }
}
