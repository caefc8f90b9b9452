using Engine;

namespace Client;

// What the battle asks of the menus and the sound before they are there. Whoever brings one of these classes
// deletes it here. None of them is meant to stay.

public sealed class CGameMenuManager : Component;

/// <summary>The fight's pools and state, without a fight that runs by itself.</summary>
public sealed class CFightController : Component
{
    private CFightProvider fightProvider = null!;

    public CPoolManager PoolManager { get; private set; } = null!;
    public bool IsBossRound => false;
    public CRoundInfo RoundInfo => fightProvider.RoundInfo;

    public void Init()
    {
    }

    private void Ctor(CPoolManager poolManager, CFightProvider fightProvider)
    {
        PoolManager = poolManager;
        this.fightProvider = fightProvider;
    }
}
