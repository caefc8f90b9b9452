namespace ServerData;

/// <summary>Respect points whose amount depends on the player's division when they are shown or given.</summary>
public sealed class CRespectCurrencyReward(
    float increasePercent, ECurrencyRewardCustomIconId customIcon = ECurrencyRewardCustomIconId.None)
    : CCurrencyReward(new SCurrency(ECurrencyId.RespectPoint, 0), customIcon)
{
    /// <summary>The part of the division's respect reward: 0.2 is a fifth of it.</summary>
    public float IncreasePercent { get; } = increasePercent;

    public int GetRespectValueByDivision(EDivisionId division) =>
        (int)MathF.Round(IncreasePercent * CGameValuesConfig.Divisions.GetDivisionConfig(division).LeagueSetting.RespectReward);
}
