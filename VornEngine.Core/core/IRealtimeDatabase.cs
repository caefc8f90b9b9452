namespace VornEngine;

/// <summary>Public records that the game reads before it knows its server: where the server is, and whether it is up.</summary>
public interface IRealtimeDatabase
{
    /// <summary>The value at a path as JSON, one element of the path per level; null where there is none.</summary>
    Task<string?> Read(params string[] path);
}
