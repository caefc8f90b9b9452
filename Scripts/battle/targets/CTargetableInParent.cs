using Engine;

namespace Client;

/// <summary>Lets a model's collider stand for the fighter that wears the model.</summary>
public sealed class CTargetableInParent : Component, ITargetableReference
{
    public ITargetable? Targetable => Object.GetInParents<ITargetable>();
}
