namespace Client;

/// <summary>The hero behind a fighter, and the side on which it fights. Enemies are heroes too.</summary>
public sealed class CAgentDataController
{
    public CHero Hero { get; private set; } = null!;
    public bool IsPlayer { get; private set; }

    /// <summary>Taken once, since it takes some work to tell.</summary>
    public float HeroPower { get; private set; }

    public void Setup(CHero hero, bool isPlayer)
    {
        Hero = hero;
        IsPlayer = isPlayer;
        HeroPower = hero.Power;
    }

    /// <summary>The factor for hits on somebody; above 1 where the hero's affinity has the advantage.</summary>
    public float GetAffinityCoef(CGameAgent target) => Hero.Affinity.GetAffinityCoef(target.DataController.Hero.Affinity.Id, Hero.RespectLevels);

    public void Reset()
    {
        Hero = null!;
        IsPlayer = false;
        HeroPower = 0;
    }
}
