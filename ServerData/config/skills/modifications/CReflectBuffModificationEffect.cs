namespace ServerData;

/// <summary>The buff that is being applied strikes its caster instead.</summary>
public sealed class CReflectBuffModificationEffect : CSkillModificationEffect;
