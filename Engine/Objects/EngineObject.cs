using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>Anything that the engine can destroy: objects, components and assets.</summary>
public abstract class EngineObject
{
    private static int lastId;

    /// <summary>A component answers with the name of its object.</summary>
    public virtual string Name { get; set; } = "";

    public int InstanceId { get; } = Interlocked.Increment(ref lastId);

    internal bool IsDestroyed { get; set; }

    /// <summary>Its copy while a template is being copied.</summary>
    internal EngineObject? CopiedTo { get; set; }

    public override string ToString() => $"{Name} ({GetType().Name})";
}

public static class EngineObjectExtensions
{
    /// <summary>False for none and for a destroyed object. <c>== null</c> only asks for none.</summary>
    public static bool Exists([NotNullWhen(true)] this EngineObject? o) => o is { IsDestroyed: false };
}
