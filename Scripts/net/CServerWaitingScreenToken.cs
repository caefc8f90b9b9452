namespace Client;

/// <summary>Somebody who makes the player wait. Keep one for all requests of a screen.</summary>
public sealed class CServerWaitingScreenToken
{
    public Guid Guid { get; } = Guid.NewGuid();
}
