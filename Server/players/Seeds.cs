using System.Security.Cryptography;

namespace Server;

/// <summary>Draws the seeds that the server hands to the game. Nobody can tell the next one.</summary>
internal static class Seeds
{
    public static int New() => RandomNumberGenerator.GetInt32(int.MinValue, int.MaxValue);
}
