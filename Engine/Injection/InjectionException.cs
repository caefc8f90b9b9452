namespace Engine;

/// <summary>An object cannot get what it needs. The message has the whole path that led there.</summary>
public sealed class InjectionException(string message) : Exception(message);
