/*
 * Keeps how far each bonus has been bought, sells the next level and writes the levels down for
 * the game. An affinity gets its array with its first purchase and reads as zero until then. The
 * player's record and the empty one are built by the same private method, which asks a function
 * for each level, so both have the same shape.
 */
using ServerData;

namespace Server;

/// <summary>The bonuses that the player has bought for the heroes of each affinity.</summary>
public sealed class Respect(Player player) : PlayerPart(player)
{
    private static readonly EAffinity[] Affinities = [.. Enum.GetValues<EAffinity>().Where(affinity => affinity != EAffinity.None)];

    /// <summary>The levels of each affinity, by <see cref="CHeroRespect.EAttribute"/>.</summary>
    public Dictionary<EAffinity, int[]> Levels { get; } = [];

    public int this[EAffinity affinity, CHeroRespect.EAttribute attribute] => Levels.GetValueOrDefault(affinity)?[(int)attribute] ?? 0;

    public void Buy(EAffinity affinity, CHeroRespect.EAttribute attribute)
    {
        Refusal.Unless(Affinities.Contains(affinity) && Enum.IsDefined(attribute));
        // This one pair is not for sale, although both of its parts pass the check above.
        Refusal.Unless((affinity, attribute) != (EAffinity.Aether, CHeroRespect.EAttribute.AffinityBonus));
        var level = this[affinity, attribute];
        Refusal.Unless(level < CGameValuesConfig.LeagueMaxRespectBonusLevel);
        // The price goes by the level held before the purchase, so the first one asks for the
        // price at 0.
        Player.Wallet.Pay(CGameValuesConfig.LeagueRespectBonusValuePrice.GetCurrencyPriceByValueConfig(level));

        // The attribute's number is the index into the array, so the enum's values must run from 0
        // without gaps.
        if (!Levels.TryGetValue(affinity, out var levels))
            Levels.Add(affinity, levels = new int[Enum.GetValues<CHeroRespect.EAttribute>().Length]);
        levels[(int)attribute]++;

        Player.Count(CDeeds.RespectBought(affinity));
    }

    public CPlayerAffinityRespectStateTransportData[] ToRecord() =>
        [.. Affinities.Select(affinity => ToRecord(affinity, attribute => this[affinity, attribute]))];

    /// <summary>For opponents who have bought nothing.</summary>
    public static CPlayerAffinityRespectStateTransportData[] EmptyRecord => [.. Affinities.Select(affinity => ToRecord(affinity, _ => 0))];

    private static CPlayerAffinityRespectStateTransportData ToRecord(EAffinity affinity, Func<CHeroRespect.EAttribute, int> level) => new(
        affinity, level(CHeroRespect.EAttribute.Hp), level(CHeroRespect.EAttribute.Attack), level(CHeroRespect.EAttribute.Defense),
        level(CHeroRespect.EAttribute.Speed), level(CHeroRespect.EAttribute.Accuracy), level(CHeroRespect.EAttribute.Resistance),
        level(CHeroRespect.EAttribute.CritRate), level(CHeroRespect.EAttribute.CritDamage), level(CHeroRespect.EAttribute.AffinityBonus));
}
