/*
 * Gives its attribute to the owner when added and takes the same one back on removal, after an end
 * as well as a destruction.
 */
using ServerData;

namespace Client;

/// <summary>Changes a stat or a state while it lasts.</summary>
public sealed class CAttributeBuff(CBuffConfig config, CFightProvider fightProvider, CGameAgent caster, CAttribute attribute, int duration)
    : CBuff(config, fightProvider, caster, duration)
{
    /// <summary>
    /// The value is negative where a stat is lowered: -0.3 gives 0.3.
    /// </summary>
    public override float Power => Math.Abs(attribute.Value);

    public override string GetDescription(CQrTranslation translation) =>
        Power > 0 ? base.GetDescription(translation) : CBuffConfig.GetBuffName(Id, translation);

    protected override void OnAdd() => Owner.AttributeController.AddAttribute(attribute);

    protected override void OnRemove() => Owner.AttributeController.RemoveAttribute(attribute);
}
