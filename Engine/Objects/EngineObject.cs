namespace Engine;

/// <summary>Anything that the engine can destroy: objects, components and assets.</summary>
public abstract class EngineObject
{
    private static int lastId;

    public string Name { get; set; } = "";

    public int InstanceId { get; } = Interlocked.Increment(ref lastId);

    internal bool IsDestroyed { get; set; }
}

public static class EngineObjectExtensions
{
    /// <summary>False for none and for a destroyed object. <c>== null</c> only asks for none.</summary>
    public static bool Exists([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] this EngineObject? o) => o is { IsDestroyed: false };
}
