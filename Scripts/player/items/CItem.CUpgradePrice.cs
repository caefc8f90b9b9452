/*
 * Collects the cost of an item upgrade step by step, with repeated currencies summed into one
 * entry. CItem adds one level or rank at a time, then checks FullPrice against the wallet and
 * spends the two partial prices separately.
 */
using ServerData;

namespace Client;

public sealed partial class CItem
{
    /// <summary>What an upgrade costs: ore for levels, ingots for ranks.</summary>
    public sealed class CUpgradePrice
    {
        /// <summary>
        /// Kept apart from the rank price because each is spent under its own source for analytics.
        /// </summary>
        private readonly OrderedDictionary<ECurrencyId, int> levelUpPrice = [];
        private readonly OrderedDictionary<ECurrencyId, int> rankUpPrice = [];

        public SCurrency[] LevelUpPrice => ToCurrencies(levelUpPrice);
        public SCurrency[] RankUpPrice => ToCurrencies(rankUpPrice);

        /// <summary>Each currency once.</summary>
        public SCurrency[] FullPrice
        {
            get
            {
                var full = new OrderedDictionary<ECurrencyId, int>();
                foreach (var (id, amount) in levelUpPrice.Concat(rankUpPrice))
                    full[id] = full.GetValueOrDefault(id) + amount;
                return ToCurrencies(full);
            }
        }

        /// <param name="level">The one before the upgrade.</param>
        public void AddLevelUpPrice(int level) => AddPrice(levelUpPrice, CGameValuesConfig.Items.GetLevelUpPrice(level));

        /// <param name="rank">The one before the upgrade.</param>
        public void AddRankUpPrice(int rank, EItemType itemType) => AddPrice(rankUpPrice, CGameValuesConfig.Items.GetRankUpPrice(itemType, rank));

        private static void AddPrice(OrderedDictionary<ECurrencyId, int> price, SCurrency[] currencies)
        {
            // Goes backwards, so new currencies enter in reverse: A, B is stored as B, A. A
            // currency already present keeps its place and only its amount grows.
            for (var i = currencies.Length - 1; i >= 0; i--)
                price[currencies[i].Id] = price.GetValueOrDefault(currencies[i].Id) + currencies[i].Value;
        }

        private static SCurrency[] ToCurrencies(OrderedDictionary<ECurrencyId, int> price) =>
            [.. price.Select(entry => new SCurrency(entry.Key, entry.Value))];
    }
}
