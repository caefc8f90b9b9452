/*
 * Holds the respect bonus levels of one affinity, one number for each attribute and one for the
 * affinity bonus. A player with several affinities needs one such record for each.
 */
namespace ServerData;

/// <summary>The bonus levels that the heroes of one affinity have.</summary>
public sealed class CPlayerAffinityRespectStateTransportData(
    EAffinity affinity, int hpRespectValue, int attackRespectValue, int defenseRespectValue, int speedRespectValue,
    int accuracyRespectValue, int resistanceRespectValue, int critRateRespectValue, int critDamageRespectValue,
    int affinityBonusRespectValue)
{
    /// <summary>
    /// Tells which heroes the numbers below apply to. The nine values after it are all int and
    /// passed by position, so a swapped pair compiles and gives the wrong attribute its level.
    /// </summary>
    public EAffinity Affinity { get; private set; } = affinity;
    public int HpRespectValue { get; private set; } = hpRespectValue;
    public int AttackRespectValue { get; private set; } = attackRespectValue;
    public int DefenseRespectValue { get; private set; } = defenseRespectValue;
    public int SpeedRespectValue { get; private set; } = speedRespectValue;
    public int AccuracyRespectValue { get; private set; } = accuracyRespectValue;
    public int ResistanceRespectValue { get; private set; } = resistanceRespectValue;
    public int CritRateRespectValue { get; private set; } = critRateRespectValue;
    public int CritDamageRespectValue { get; private set; } = critDamageRespectValue;
    public int AffinityBonusRespectValue { get; private set; } = affinityBonusRespectValue;
}
