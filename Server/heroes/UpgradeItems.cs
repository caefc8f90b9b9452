/*
 * Raises the ranks and levels of items, record by record, each checked and paid for against the
 * item as it stands on the server. A second record for the same item therefore starts where the
 * first one left it. The answer also tells whether this request is what completed the mission.
 */
using ServerData;

namespace Server;

internal sealed class UpgradeItems : PlayerHandler<CUpgradeItemHitRequest>
{
    protected override CHitResponseBase Answer(CUpgradeItemHitRequest request, Player player)
    {
        Refusal.Unless(player.Level >= CPlayerLevelConfig.ItemsUnlockedPlayerLevel);
        var wasComplete = player.Mission.IsComplete;
        foreach (var record in request.Records)
            Upgrade(record, player);
        return new CUpgradeItemHitResponse(
            new CPlayerProgressionQuestsTransportData(player.Mission.ToRecord(), isUnlock: true), request.Records,
            player.Mission.IsComplete && !wasComplete);
    }

    private static void Upgrade(CUpgradeItemHitRecord record, Player player)
    {
        var hero = player.Roster[record.HeroUid];
        Refusal.Unless(player.Roster.CanUse(hero) && record.ItemType is >= EItemType.Weapon and <= EItemType.Amulet);

        // What it costs follows from where the item stands, not from what the game says.
        var item = hero.ItemOf(record.ItemType);
        var (ranks, levels) = (record.NewRank - item.Rank, record.NewLevel - item.Level);
        // Neither value may fall and at least one must rise, so a record sent again is refused and
        // not paid twice.
        Refusal.Unless(ranks >= 0 && levels >= 0 && ranks + levels > 0 && record.NewRank <= CItemsConfig.MaxRank);
        Refusal.Unless(record.NewLevel <= record.NewRank * CItemsConfig.LevelsPerRank);

        var rules = CGameValuesConfig.Items;
        // Adds up one price for each step, beginning with the present rank: from 2 to 4 these are
        // the prices for 2 and 3.
        player.Wallet.Pay(Enumerable.Range(item.Rank, ranks).SelectMany(rank => rules.GetRankUpPrice(record.ItemType, rank)));
        player.Wallet.Pay(Enumerable.Range(item.Level, levels).SelectMany(rules.GetLevelUpPrice));
        (item.Rank, item.Level) = (record.NewRank, record.NewLevel);

        if (levels > 0)
            player.Count(CDeeds.ItemLeveledUp(record.ItemType, levels));
        if (ranks > 0)
            player.Count(CDeeds.ItemRankedUp(record.ItemType, item.Rank, ranks));
    }
}
