namespace Engine;

/// <summary>Marks a method that the container calls as it does those named <c>Ctor</c>, or the constructor that it shall take.</summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Constructor)]
public sealed class InjectAttribute : Attribute;

/// <summary>Asks for the binding with this id among several of one type.</summary>
[AttributeUsage(AttributeTargets.Parameter)]
public sealed class IdAttribute(object id) : Attribute
{
    public object Id { get; } = id;
}
