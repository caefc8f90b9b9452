namespace ServerData;

/// <summary>The owner uses its last skill once more on the same target, at most once in a turn.</summary>
public sealed class CSecondUseModificationEffect : CSkillModificationEffect;
