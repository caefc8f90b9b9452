namespace VornEngine;

/// <summary>The axis about which a model turns.</summary>
public enum EAxis
{
    None = 0,
    X = 1,
    Y = 2,
    Z = 3,
}

/// <summary>The direction in which the player drags.</summary>
public enum EControlAxis
{
    None = 0,
    X = 1,
    Y = 2,
}

/// <summary>Whose the present gesture is.</summary>
public enum EControlLock
{
    None = 0,

    /// <summary>The scroll view around the model takes it.</summary>
    Parent = 1,
    Rotator = 2,
}
