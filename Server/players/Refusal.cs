using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Server;

/// <summary>
/// The rules do not allow what a request asks for. The game never asks for such a thing by itself, so it is out of step or not the
/// game at all: nothing of the request is kept, and the game has to connect anew.
/// </summary>
public sealed class Refusal(string message) : Exception(message)
{
    /// <summary>Refuses unless the condition holds. The message is the condition itself.</summary>
    public static void Unless([DoesNotReturnIf(false)] bool condition, [CallerArgumentExpression(nameof(condition))] string? message = null)
    {
        if (!condition)
            throw new Refusal($"It must hold that {message}");
    }
}
