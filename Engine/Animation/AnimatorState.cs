namespace Engine;

/// <summary>Where an animator is. The time is 0 at the start of the clip and 1 at its end; a looping state goes on beyond.</summary>
public readonly record struct AnimatorState(int NameHash, float NormalizedTime, float Length);
