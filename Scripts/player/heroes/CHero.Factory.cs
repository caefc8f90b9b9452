/*
 * Builds heroes from transport data by joining the hero's config with those of its faction, role,
 * rarity and affinity. Each way to make a hero ends in the first Create, which looks the configs
 * up and leaves the other constructor arguments to the container. The other overloads only prepare
 * its input, for a whole list, a hero newly gained or one to be shown. Ctor has to run before
 * them, since it sets the managers that they use.
 */
using Engine;
using ServerData;

namespace Client;

public sealed partial class CHero
{
    /// <summary>Makes all heroes.</summary>
    public sealed class Factory : Factory<CHeroTransportData, CPlayerRespectLevels, CHero>
    {
        private CHeroConfigManager heroConfigManager = null!;
        private CFactionConfigManager factionConfigManager = null!;
        private CHeroRoleConfigManager heroRoleConfigManager = null!;
        private CRarityConfigManager rarityConfigManager = null!;
        private CAffinityConfigManager affinityConfigManager = null!;
        private CHeroUidGenerator heroUidGenerator = null!;

        /// <summary>Without any bonus. Nobody ever raises them, so all enemies can share them.</summary>
        public CPlayerRespectLevels AiRespectLevels { get; } = new();

        public override CHero Create(CHeroTransportData data, CPlayerRespectLevels respectLevels)
        {
            // The hero config comes first because it names the faction, role, rarity and affinity
            // to look up next. An id without one stops here, with a message that tells which hero
            // it was.
            var config = heroConfigManager.GetConfig(data.Id) ?? throw new ArgumentException($"the hero {data.Id} has no config");
            return Container.Make<CHero>(
                config,
                Container.Make<CFaction>(factionConfigManager.GetConfig(config.Faction)!),
                Container.Make<CHeroRole>(heroRoleConfigManager.GetConfig(config.Role)!),
                Container.Make<CRarity>(rarityConfigManager.GetConfig(config.Rarity)!),
                Container.Make<CAffinity>(affinityConfigManager.GetConfig(config.Affinity)!),
                data,
                respectLevels);
        }

        /// <summary>
        /// The list is filled at once and in the order of the data, so one hero without a config
        /// fails the whole call. The heroes in it share one respectLevels object.
        /// </summary>
        public List<CHero> Create(CHeroTransportData[] data, CPlayerRespectLevels respectLevels) =>
            [.. data.Select(hero => Create(hero, respectLevels))];

        /// <summary>A hero that a player gets only now. It has a uid of its own.</summary>
        public CHero Create(EHeroId id, CPlayerRespectLevels respectLevels)
        {
            var rules = CGameValuesConfig.Heroes.GetHeroConfig(id);
            // Rarity decides the start rank and the rank decides the start level, so these steps
            // depend on their order.
            var rank = CGameValuesConfig.Heroes.GetStartRankByRarity(rules.Rarity);
            var skills = Array.ConvertAll(rules.Skills, skill => new CSkillTransportData(skill, 1));
            return Create(
                new CHeroTransportData(heroUidGenerator.GetNextHeroUid(), id, rank, CGameValuesConfig.Heroes.GetStartLevelByRank(rank), 0, skills, NewEquipment()),
                respectLevels);
        }

        /// <summary>A hero that is only shown, with items as good as itself.</summary>
        public CHero CreateTemplate(EHeroId id)
        {
            var rules = CGameValuesConfig.Heroes.GetHeroConfig(id);
            var level = CGameValuesConfig.Heroes.GetStartLevelByRank(CGameValuesConfig.Heroes.GetStartRankByRarity(rules.Rarity));
            // Gives one skill level of 1 for each skill in the rules. No uid is taken from the
            // generator for a hero that nobody owns.
            return Create(new CHeroTransportData(id, level, Array.ConvertAll(rules.Skills, _ => 1)), AiRespectLevels);
        }

        /// <summary>Makes a hero and forgets it, which fails if anything that heroes need is missing.</summary>
        public override void Validate() =>
            Create(new CHeroTransportData(1, EHeroId.Peasant, 1, 1, 1, [new(ESkillId.Peasant_Attack, 1)], NewEquipment()), new CPlayerRespectLevels());

        private void Ctor(
            CHeroConfigManager heroConfigManager, CFactionConfigManager factionConfigManager, CHeroRoleConfigManager heroRoleConfigManager,
            CRarityConfigManager rarityConfigManager, CAffinityConfigManager affinityConfigManager, CHeroUidGenerator heroUidGenerator)
        {
            this.heroConfigManager = heroConfigManager;
            this.factionConfigManager = factionConfigManager;
            this.heroRoleConfigManager = heroRoleConfigManager;
            this.rarityConfigManager = rarityConfigManager;
            this.affinityConfigManager = affinityConfigManager;
            this.heroUidGenerator = heroUidGenerator;
        }

        /// <summary>
        /// Builds new equipment at each call, so two heroes never share it.
        /// </summary>
        private static CEquipmentTransportData NewEquipment() => new(type => new CItemTransportData(type, 1, 1));
    }
}
