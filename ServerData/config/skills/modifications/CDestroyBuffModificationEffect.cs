/*
 * Removes buffs by their ids, where a cleanse goes by sign and count.
 */
namespace ServerData;

public sealed class CDestroyBuffModificationEffect(EBuffId[] buffIds) : CSkillModificationEffect
{
    public CDestroyBuffModificationEffect(EBuffId buffId)
        : this([buffId])
    {
    }

    public EBuffId[] TargetBuffs { get; init; } = buffIds;
}
