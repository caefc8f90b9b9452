using VornEngine;

namespace Scripts.Tests;

/// <summary>Says the same whatever it is asked for.</summary>
internal sealed class OneRecord(string? json) : IRealtimeDatabase
{
    public Task<string?> Read(params string[] path) => Task.FromResult(json);
}
