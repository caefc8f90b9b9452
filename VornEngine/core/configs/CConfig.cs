using Engine;

namespace VornEngine;

/// <summary>What the game shows for one id: pictures, models, sounds. Its content file lists all ids of that kind.</summary>
public abstract class CConfig<TId> : Asset where TId : struct, Enum
{
    [Authored] private TId id;

    public TId Id => id;
}
