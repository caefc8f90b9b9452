/*
 * Keeps the respect levels of one affinity in an array with a slot for each attribute. The named
 * properties and SetupTransportData all go through the indexer. Heroes read the levels whenever a
 * stat is read, so a change here shows at once in their stats.
 */
using ServerData;
using static ServerData.CHeroRespect;

namespace Client;

/// <summary>The bonus levels that all heroes of one affinity have, each from 0 to <see cref="CGameValuesConfig.LeagueMaxRespectBonusLevel"/>.</summary>
public sealed class CPlayerAffinityRespectState
{
    /// <summary>
    /// The value of an attribute is its index, which works only while the values of EAttribute run
    /// from 0 without gaps. Levels start at 0.
    /// </summary>
    private readonly int[] levels = new int[Enum.GetValues<EAttribute>().Length];

    public int HpRespectValue { get => this[EAttribute.Hp]; set => this[EAttribute.Hp] = value; }
    public int AttackRespectValue { get => this[EAttribute.Attack]; set => this[EAttribute.Attack] = value; }
    public int DefenseRespectValue { get => this[EAttribute.Defense]; set => this[EAttribute.Defense] = value; }
    public int SpeedRespectValue { get => this[EAttribute.Speed]; set => this[EAttribute.Speed] = value; }
    public int AccuracyRespectValue { get => this[EAttribute.Accuracy]; set => this[EAttribute.Accuracy] = value; }
    public int ResistanceRespectValue { get => this[EAttribute.Resistance]; set => this[EAttribute.Resistance] = value; }
    public int CritRateRespectValue { get => this[EAttribute.CritRate]; set => this[EAttribute.CritRate] = value; }
    public int CritDamageRespectValue { get => this[EAttribute.CritDamage]; set => this[EAttribute.CritDamage] = value; }

    /// <summary>Sharpens the advantage over other affinities.</summary>
    public int AffinityBonusRespectValue { get => this[EAttribute.AffinityBonus]; set => this[EAttribute.AffinityBonus] = value; }

    public int this[EAttribute attribute]
    {
        get => levels[(int)attribute];
        // Stores the level as it comes, so whoever sets it has to keep to the range.
        set => levels[(int)attribute] = value;
    }

    /// <summary>
    /// Overwrites the levels in place. A new attribute gets its slot by itself, but needs a line
    /// here to be filled.
    /// </summary>
    public void SetupTransportData(CPlayerAffinityRespectStateTransportData data)
    {
        HpRespectValue = data.HpRespectValue;
        AttackRespectValue = data.AttackRespectValue;
        DefenseRespectValue = data.DefenseRespectValue;
        SpeedRespectValue = data.SpeedRespectValue;
        AccuracyRespectValue = data.AccuracyRespectValue;
        ResistanceRespectValue = data.ResistanceRespectValue;
        CritRateRespectValue = data.CritRateRespectValue;
        CritDamageRespectValue = data.CritDamageRespectValue;
        AffinityBonusRespectValue = data.AffinityBonusRespectValue;
    }
}
