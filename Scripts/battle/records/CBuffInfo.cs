namespace Client;

public sealed class CBuffInfo(CGameAgent? source, CGameAgent target, CBuff buff) : CInfo(source, target)
{
    /// <summary>A shield that only strengthens an older one gives its place to that.</summary>
    public CBuff Buff { get; internal set; } = buff;

    /// <summary>Turned back on whoever sent it.</summary>
    public bool Reflected { get; set; }

    /// <summary>Destroys the buff as soon as it is there.</summary>
    public CGameAgent? DestroyedBy { get; set; }

    public override CGameAgent Target => Reflected && Source != null ? Source : target;
}
