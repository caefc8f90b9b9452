namespace Client;

/// <summary>Stands for a target, as a part of its body does.</summary>
public interface ITargetableReference : IClickable
{
    ITargetable? Targetable { get; }
}
