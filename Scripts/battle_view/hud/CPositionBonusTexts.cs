using ServerData;
using VornEngine;

namespace Client;

/// <summary>Words for what the rules give to the places of a formation.</summary>
public static class CPositionBonusTexts
{
    private static string CounterChance => CNumbers.Get(CFightConfig.CounterChance * 100);

    /// <summary>One line for each bonus.</summary>
    public static IEnumerable<string> Get(EPositionBonus place, CQrTranslation translation)
    {
        CAttribute[] bonuses = place switch
        {
            EPositionBonus.Front => CGameValuesConfig.Fight.frontBonus,
            EPositionBonus.Flank => CGameValuesConfig.Fight.flankBonus,
            EPositionBonus.Middle => CGameValuesConfig.Fight.backBonus,
            _ => [],
        };
        var lines = bonuses.Select(bonus => $"+{CNumbers.Get(bonus.Value * 100)}% {translation.GetShortAttributeName(bonus.Id)}");
        return place == EPositionBonus.Front ? lines.Append("+" + translation.GetText("Front.CounterAttackChance", CounterChance)) : lines;
    }

    /// <summary>How those at the front answer.</summary>
    public static string GetCounterAttack(CQrTranslation translation) => translation.GetText("CounterAttack.Description", CounterChance);
}
