/*
 * Passes the same two config managers to each new, independent CBundleData.
 */
namespace Client;

/// <summary>Makes empty collections of bundles.</summary>
public sealed class CBundleDataFactory(CSkillConfigManager skillConfigManager, CBuffConfigManager buffConfigManager)
{
    public CBundleData Create() => new(skillConfigManager, buffConfigManager);
}
