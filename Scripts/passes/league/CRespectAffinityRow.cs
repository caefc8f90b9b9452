/*
 * Shows the respect bonuses of one affinity, one value for each attribute. Setup reads their
 * levels from the respect buyer, and clicks on the values are passed on through a single event, so
 * that CRespectMenu has to listen to the row alone.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>All bonuses for the heroes of one affinity.</summary>
public sealed class CRespectAffinityRow : Component
{
    public readonly CEvent<CRespectValue> OnRespectBonusClicked = new();

    private CAffinityConfigManager affinityConfigManager = null!;
    private CRespectBuyer respectBuyer = null!;

    [Authored] private Image affinityIcon = null!;
    [Authored] private CRespectValue[] respectValues = [];

    /// <summary>In the order of <see cref="CRespectBuyer.Attributes"/>.</summary>
    public IReadOnlyList<CRespectValue> RespectValues => respectValues;

    public void Setup(EAffinity affinity)
    {
        affinityIcon.Sprite = affinityConfigManager.GetConfig(affinity)!.Icon;
        for (var i = 0; i < respectValues.Length; i++)
        {
            // The position in the row decides the attribute, so the row must not have more values
            // than there are attributes, or the index runs out of range.
            var attribute = CRespectBuyer.Attributes[i];
            respectValues[i].Setup(respectBuyer.GetLevel(affinity, attribute), affinity, attribute);
        }
    }

    protected override void OnDestroy() => OnRespectBonusClicked.RemoveAllListeners();

    private void Ctor(CAffinityConfigManager affinityConfigManager, CRespectBuyer respectBuyer)
    {
        this.affinityConfigManager = affinityConfigManager;
        this.respectBuyer = respectBuyer;
        // Done once here and not in Setup, which runs again after each purchase and would add the
        // listeners anew.
        foreach (var value in respectValues)
            Listen(value.OnClicked, OnRespectBonusClicked.Invoke);
    }
}
