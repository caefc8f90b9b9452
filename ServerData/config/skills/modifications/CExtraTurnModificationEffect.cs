namespace ServerData;

/// <summary>The skill's owner acts once more.</summary>
public sealed class CExtraTurnModificationEffect : CSkillModificationEffect;
