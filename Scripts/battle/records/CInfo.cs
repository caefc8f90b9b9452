namespace Client;

/// <summary>One effect on its way from one fighter to another. Whoever meets it underway may change it or call it off.</summary>
public class CInfo(CGameAgent? source, CGameAgent target)
{
    protected readonly CGameAgent target = target;

    /// <summary>None when nobody is to blame, as for those who fall with their boss.</summary>
    public CGameAgent? Source { get; } = source;

    public virtual CGameAgent Target => target;

    /// <summary>Called off: all later steps pass it by.</summary>
    public bool Ignored { get; set; }
}
