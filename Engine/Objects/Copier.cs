namespace Engine;

/// <summary>Copies everything that content files can set.</summary>
internal static class Copier
{
    public static EngineObject Copy(EngineObject template) => throw new NotImplementedException(template.Name);

    public static Asset Clone(Asset template) => throw new NotImplementedException(template.Name);
}
