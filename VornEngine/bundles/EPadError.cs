namespace VornEngine;

/// <summary>What keeps a bundle that a store delivers from arriving.</summary>
public enum EPadError
{
    Other = -1,
    NoError = 0,
    NetworkError = 3,
    InsufficientStorage = 7,
    Canceled = 9,
}
