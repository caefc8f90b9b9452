namespace ServerData;

/// <summary>The buff that is being applied does not take hold.</summary>
public sealed class CIgnoreBuffModificationEffect : CSkillModificationEffect;
