namespace ServerData;

/// <summary>The sizes and times on which client and server have agreed.</summary>
public static class CSettings
{
    /// <summary>The bytes of one block of a frame in memory.</summary>
    public const int BUFFER_BLOCK_SIZE = 409_600;

    /// <summary>The largest frame, with its header. It fills 40 blocks.</summary>
    public const int MAX_MESSAGE_LENGTH = 16_384_000;

    /// <summary>For a single read or write.</summary>
    public const int TIMEOUT_TIME_IN_SEC = 20;

    public const int SIZE_OF_DATA_LENGHT = 4;

    /// <summary>A longer payload is compressed.</summary>
    public const int MIN_SIZE_TO_USE_ZIP = 4_096;
}
