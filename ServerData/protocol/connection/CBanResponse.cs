namespace ServerData;

/// <summary>The answer to any request of a player who is banned.</summary>
public sealed class CBanResponse() : CHitResponseBase(EHitId.BanResponse);
