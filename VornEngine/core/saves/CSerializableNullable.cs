using Engine;

namespace VornEngine;

/// <summary>A value of a content file that may be left out.</summary>
public class CSerializableNullable<T> where T : struct
{
    [Authored] protected bool activator;
    [Authored] protected T value;

    public T? Value => activator ? value : null;
}
