namespace Engine;

/// <summary>The machine lacks what a window needs. The message is for whoever has started the game.</summary>
public sealed class NoWindowException(string message) : Exception(message);
