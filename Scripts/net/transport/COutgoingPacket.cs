using ServerData;

namespace Client;

/// <summary>A request to send. One of the two is called once, on a worker thread.</summary>
public sealed record COutgoingPacket(CHitBase Hit, Action<CHitBase> RaiseOnComplete, Action<EErrorState> RaiseOnError);
