/*
 * Picks the template for a reward and a place on the screen, and has the container make a card
 * from it. The constructor turns the list of sets into a table by kind and then by location; Make
 * finds the kind with GetRewardType and looks up both steps. A missing entry is logged and gives
 * null, while an unknown kind of reward throws.
 */
using Engine;
using VornEngine;

namespace Client;

public partial class CRewardView
{
    /// <summary>Knows a template for each kind of reward in each place.</summary>
    public sealed class CustomFactory : IMaker<IReward, Transform, ELocation, CRewardView?>
    {
        private readonly Container container;
        /// <summary>
        /// Kind of reward first, then location. It is built once, so sets added to the list later
        /// are not found.
        /// </summary>
        private readonly Dictionary<ERewardType, Dictionary<ELocation, CRewardView>> rewardViewPrefabs;

        public CustomFactory(Container container, CRewardViewTemplates templates)
        {
            this.container = container;
            // ToDictionary throws on a repeated key, so two sets with the same Location already
            // fail here, before any card is made.
            rewardViewPrefabs = new()
            {
                [ERewardType.Currency] = templates.All.ToDictionary(set => set.Location, CRewardView (set) => set.Currency),
                [ERewardType.Hero] = templates.All.ToDictionary(set => set.Location, CRewardView (set) => set.Hero),
                [ERewardType.Ambrosia] = templates.All.ToDictionary(set => set.Location, CRewardView (set) => set.Ambrosia),
                [ERewardType.NoAds] = templates.All.ToDictionary(set => set.Location, CRewardView (set) => set.NoAds),
            };
        }

        public enum ERewardType
        {
            /// <summary>
            /// GetRewardType never returns it, and the table has no entry for it.
            /// </summary>
            None = 0,
            Currency = 1,
            Hero = 2,
            Ambrosia = 3,
            NoAds = 4,
        }

        /// <summary>Several rewards in one have no card of their own: make one for each part.</summary>
        public CRewardView? Make(IReward reward, Transform root, ELocation location)
        {
            var type = GetRewardType(reward);
            if (!rewardViewPrefabs.TryGetValue(type, out var templates))
            {
                CDebug.LogError($"Pro typ rewardu {reward.GetType().FullName} nejsou definovany CRewardView!", ELogCategory.Ventry);
                return null;
            }
            if (!templates.TryGetValue(location, out var template))
            {
                CDebug.LogError($"Pro lokaci {location} rewardu typu {reward.GetType().FullName} neni definovan CRewardView!", ELogCategory.Ventry);
                return null;
            }
            // The class of the template decides here, not the kind of reward: only a
            // CCurrencyRewardView is also given the location.
            return template is CCurrencyRewardView
                ? container.Instantiate(template, root, reward, location)
                : container.Instantiate(template, root, reward);
        }

        /// <summary>
        /// Ambrosia arrives as a CCurrencyReward too, so the currency itself has to be asked. Null
        /// matches no type and throws like an unknown kind.
        /// </summary>
        private static ERewardType GetRewardType(IReward reward) => reward switch
        {
            CCurrencyReward currency => currency.IsAmbrosiaCurrency(out _) ? ERewardType.Ambrosia : ERewardType.Currency,
            CHeroReward => ERewardType.Hero,
            CNoAdsReward => ERewardType.NoAds,
            _ => throw new ArgumentOutOfRangeException(nameof(reward), reward?.GetType().Name, "there is no card for such a reward"),
        };
    }
}

/// <summary>The cards of all places.</summary>
public sealed class CRewardViewTemplates(IReadOnlyList<CRewardViewTemplates.SSet> all)
{
    public IReadOnlyList<SSet> All { get; } = all;

    /// <summary>The cards of one place.</summary>
    public struct SSet
    {
        /// <summary>
        /// Serves as the key in the factory's table, so each set needs its own.
        /// </summary>
        [Authored] public CRewardView.ELocation Location;
        [Authored] public CCurrencyRewardView Currency;
        [Authored] public CHeroRewardView Hero;
        [Authored] public CAmbrosiaRewardView Ambrosia;
        [Authored] public CNoAdsRewardView NoAds;
    }
}
