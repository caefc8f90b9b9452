namespace Engine;

/// <summary>The game did not do what the test asked of it.</summary>
public sealed class GameRunException(string message) : Exception(message);
