namespace ServerData;

/// <summary>The skill can be used again at once.</summary>
public sealed class CResetCooldownModificationEffect : CSkillModificationEffect;
