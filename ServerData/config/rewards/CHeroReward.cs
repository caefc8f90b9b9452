/*
 * Describes a reward of one hero, named by id only, without rank or level.
 */
namespace ServerData;

public sealed class CHeroReward(EHeroId heroId) : IReward
{
    public EHeroId Hero { get; } = heroId;
}
