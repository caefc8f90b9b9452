using Engine;

namespace VornEngine;

/// <summary>Knows the name that this machine has for advertisers.</summary>
public sealed class CAdvertisingIdProvider
{
    /// <summary>Null where there is none.</summary>
    public string? Advertisingid { get; } = Device.AdvertisingId;

    public bool Trackingenabled => Advertisingid != null;
}
