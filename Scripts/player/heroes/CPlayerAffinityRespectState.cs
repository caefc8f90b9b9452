using ServerData;

namespace Client;

/// <summary>The bonus levels that all heroes of one affinity have, each from 0 to <see cref="CGameValuesConfig.LeagueMaxRespectBonusLevel"/>.</summary>
public sealed class CPlayerAffinityRespectState
{
    public int HpRespectValue { get; set; }
    public int AttackRespectValue { get; set; }
    public int DefenseRespectValue { get; set; }
    public int SpeedRespectValue { get; set; }
    public int AccuracyRespectValue { get; set; }
    public int ResistanceRespectValue { get; set; }
    public int CritRateRespectValue { get; set; }
    public int CritDamageRespectValue { get; set; }

    /// <summary>Sharpens the advantage over other affinities.</summary>
    public int AffinityBonusRespectValue { get; set; }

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
