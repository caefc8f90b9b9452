namespace VornEngine;

/// <summary>Settings to be stored or sent.</summary>
public sealed record CRemoteConfigValuesCollection(CRemoteConfigValueShort[] Records);

public sealed record CRemoteConfigValueShort(string Key, string Value);
