using ServerData;
using VornEngine;

namespace Client;

public sealed class CAttributeBuffConfig : CBuffConfig
{
    public override CBuff? CreateBuff(CFightProvider fightProvider, CGameAgent caster, float power, int duration)
    {
        if (ServerConfig is not ServerData.CAttributeBuffConfig { Attribute: var attribute })
        {
            CDebug.LogError("CAttributeBuffConfig nemá ServerData.CAttributeBuffConfig!", ELogCategory.Harlo, this);
            return null;
        }

        var value = ServerConfig.IsNegative && IsGoodToHave(attribute) ? -power : power;
        return new CAttributeBuff(this, fightProvider, caster, new CAttribute(attribute, value), duration);
    }

    /// <summary>
    /// The rules give all powers without a sign. A negative buff takes from what is good to have; stuns, weakness and their like
    /// are bad in themselves.
    /// </summary>
    private static bool IsGoodToHave(EAttributeId attribute) => attribute is <= EAttributeId.AccuracyPercent or EAttributeId.HealingPercent;
}
