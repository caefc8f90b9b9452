using ServerData;

namespace Server;

/// <summary>How a server runs. What is not set is right for a player's own machine.</summary>
public sealed record ServerOptions
{
    /// <summary>Holds the players and the secrets of this installation. The game must use the same folder.</summary>
    public required string Folder { get; init; }

    /// <summary>0 takes any free port.</summary>
    public int Port { get; init; }

    /// <summary>Requests come enciphered, and answers go out so.</summary>
    public bool DoCrypt { get; init; } = true;

    /// <summary>Clients of another version are told to update. Null takes every version.</summary>
    public string? GameVersion { get; init; }

    /// <summary>Others wait in the system's queue until a connection is closed.</summary>
    public int MaxConnections { get; init; } = 200;

    /// <summary>In bytes, also after unpacking.</summary>
    public int MaxRequestLength { get; init; } = CSettings.BUFFER_BLOCK_SIZE;

    /// <summary>For a request to arrive whole, and again for its answer to be taken.</summary>
    public TimeSpan Patience { get; init; } = TimeSpan.FromSeconds(CSettings.TIMEOUT_TIME_IN_SEC);

    // What follows is for development.

    /// <summary>Heeds requests that give players heroes, currencies, time or another account.</summary>
    public bool IsDeveloper { get; init; }

    /// <summary>By how many seconds the server's clock is ahead of the machine's.</summary>
    public long ClockOffset { get; init; }

    /// <summary>
    /// After so many seconds everything daily begins anew; weeks and months have 7 and 30 such days. A game that stays connected
    /// asks for it only at midnight.
    /// </summary>
    public int SecondsPerDay { get; init; } = 86400;

    /// <summary>The length of a season of the hero pass and of a league, in days.</summary>
    public int? DaysPerSeason { get; init; }
}
