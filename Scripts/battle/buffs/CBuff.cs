using ServerData;

namespace Client;

/// <summary>An effect that stays with a fighter for some turns.</summary>
public abstract class CBuff(CBuffConfig config, CFightProvider fightProvider, CGameAgent caster, int duration)
{
    /// <summary>Never ends by itself.</summary>
    public const int Permanent = -1;

    private bool ignoreFirstTick;

    /// <summary>Turns left.</summary>
    public int Duration { get; private set; } = duration;

    public CBuffConfig BaseConfig { get; } = config;
    public EBuffId Id => BaseConfig.Id;

    /// <summary>Whoever has it; none before it is added.</summary>
    public CGameAgent Owner { get; private set; } = null!;

    public CGameAgent Caster { get; } = caster;
    protected CFightProvider FightProvider { get; } = fightProvider;

    /// <summary>The size of the effect, without a sign. A copy of the buff is made with it.</summary>
    public abstract float Power { get; }

    public virtual string GetDescription(CQrTranslation translation) => $"{CDescriptionNumbers.PlainPercent(Power)}% {CBuffConfig.GetBuffName(Id, translation)}";

    /// <summary>Whether it takes the place of the other, of the same kind. Of equals the newer one stays.</summary>
    public virtual bool IsStrongerThan(CBuff other) => (other.GetType() == GetType() ? other.Power : 0) <= Power;

    public void Add(CGameAgent target)
    {
        Owner = target;
        // The turn in which it was cast is not over yet and must not count. Whoever is stopped for his attack would lose none.
        ignoreFirstTick = target == Caster || (Id is EBuffId.Freeze or EBuffId.Stun && target.TurnController.IsInTurn);
        OnAdd();
    }

    /// <summary>True when its time is up.</summary>
    public bool Tick()
    {
        if (ignoreFirstTick)
        {
            ignoreFirstTick = false;
            return false;
        }

        if (Duration > 0)
            Duration--;
        OnTick();
        return Duration == 0;
    }

    /// <summary>It has run out, or its time is over for another reason.</summary>
    public void End()
    {
        OnEnd();
        OnRemove();
    }

    /// <summary>Somebody has taken it away.</summary>
    public void Destroy()
    {
        OnDestroy();
        OnRemove();
    }

    public void AddDuration(int addition)
    {
        if (Duration != Permanent)
            Duration += addition;
    }

    protected virtual void OnAdd()
    {
    }

    protected virtual void OnTick()
    {
        if (BaseConfig.TickVisual != null)
            FightProvider.VisualEffectProvider.SpawnVisualEffect(BaseConfig.TickVisual)?.SetParent(Owner.Transform);
    }

    protected virtual void OnEnd()
    {
    }

    /// <summary>After the end as well as after the destruction.</summary>
    protected virtual void OnRemove()
    {
    }

    protected virtual void OnDestroy()
    {
    }
}
