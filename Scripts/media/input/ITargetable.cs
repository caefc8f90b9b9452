using Engine;

namespace Client;

/// <summary>What a skill can be aimed at: a fighter, or a place where one can stand.</summary>
public interface ITargetable
{
    string Name { get; }
    Transform Transform { get; }
}
