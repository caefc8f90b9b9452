namespace Engine;

/// <summary>A moment of a clip that calls a method on a component of the player's object, with a number if it has one.</summary>
public readonly record struct ClipEvent(float Time, string Method, int? Argument = null);
