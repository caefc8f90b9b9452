using Engine;

namespace VornEngine;

/// <summary>An asset of which tools keep one instance at hand. The game gets it handed in.</summary>
public abstract class CScriptableSingletonEditorOnly<T> : Asset where T : CScriptableSingletonEditorOnly<T>
{
}
