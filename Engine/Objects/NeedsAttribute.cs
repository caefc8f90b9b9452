namespace Engine;

/// <summary>Components that an object gets along with this one, unless it has them already.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class NeedsAttribute(params Type[] components) : Attribute
{
    public IReadOnlyList<Type> Components { get; } = components;
}
