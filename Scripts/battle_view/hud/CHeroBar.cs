/*
 * Mirrors one fighter by copying his current values whenever one of his events fires. SetAgent
 * leaves the old fighter, draws the new one in full and then subscribes through Follow; Leave
 * takes back the same subscriptions. When the fighter is cleared, Release leads to SetAgent(null).
 * The Refresh methods read Agent without a check, so they may be called only while one is set.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>Health, turn meter and buffs of a fighter. It listens to the fighter and never asks.</summary>
public abstract class CHeroBar : Component
{
    [Authored] private Image health = null!;
    [Authored] private Image shield = null!;
    [Authored] private Image turnMeter = null!;
    [Authored] private Label levelText = null!;
    [Authored] private CAffinityIcon affinityIcon = null!;
    [Authored] private CUiBuff[] buffs = [];

    public CGameAgent? Agent { get; private set; }

    /// <summary>None gives the bar back.</summary>
    public virtual void SetAgent(CGameAgent? agent)
    {
        // Also done when the same agent is set again, so that no event is heard twice.
        if (Agent != null)
            Leave(Agent);
        Agent = agent;
        if (agent == null)
            return;

        SetVisible(true);
        var hero = agent.DataController.Hero;
        levelText.Text = CHeroCard.GetLevelText(hero.Level);
        affinityIcon.Set(hero.Affinity, changeIconColor: false);
        RefreshAll();
        Follow(agent);
    }

    public void SetVisible(bool isVisible) => Object.SetActive(isVisible);

    public void RefreshHealth()
    {
        health.FillAmount = Agent!.HpController.HpPercent;
        shield.FillAmount = Agent.HpController.ShieldPercent;
    }

    public void RefreshTurnMeter() => turnMeter.FillAmount = Agent!.TurnController.TurnPercent;

    public void RefreshBuffs()
    {
        var current = Agent!.BuffController.Buffs;
        // No error: long fights leave some with five wounds at once.
        if (current.Count > buffs.Length)
            CDebug.LogWarning($"Postava {Agent.Name} má více buffů, než je možné zobrazit: {current.Count}", ELogCategory.Harlo);
        // Goes over the slots, not the buffs. With 2 buffs and 4 slots the last two slots get
        // null, which removes what they showed before; with 5 buffs the fifth is left out.
        for (var i = 0; i < buffs.Length; i++)
            buffs[i].SetBuff(i < current.Count ? current[i] : null);
    }

    private void RefreshAll()
    {
        RefreshHealth();
        RefreshTurnMeter();
        RefreshBuffs();
    }

    /// <summary>
    /// Each listener added here needs its counterpart in Leave, or the bar would go on reacting to
    /// a fighter it no longer has.
    /// </summary>
    private void Follow(CGameAgent agent)
    {
        agent.OnClear.AddListener(Release);
        agent.HpController.OnDeath.AddListener(OnDeath);
        agent.HpController.OnReceivedDamage.AddListener(OnDamage);
        agent.HpController.OnHeal.AddListener(OnHeal);
        agent.HpController.OnShield.AddListener(RefreshHealth);
        agent.HpController.OnRevive.AddListener(OnRevive);
        agent.TurnController.OnTurnMeterChange.AddListener(RefreshTurnMeter);
        agent.TurnController.OnTurnStart.AddListener(OnTurnStart);
        agent.BuffController.OnBuffUpdate.AddListener(RefreshBuffs);
    }

    private void Leave(CGameAgent agent)
    {
        agent.OnClear.RemoveListener(Release);
        agent.HpController.OnDeath.RemoveListener(OnDeath);
        agent.HpController.OnReceivedDamage.RemoveListener(OnDamage);
        agent.HpController.OnHeal.RemoveListener(OnHeal);
        agent.HpController.OnShield.RemoveListener(RefreshHealth);
        agent.HpController.OnRevive.RemoveListener(OnRevive);
        agent.TurnController.OnTurnMeterChange.RemoveListener(RefreshTurnMeter);
        agent.TurnController.OnTurnStart.RemoveListener(OnTurnStart);
        agent.BuffController.OnBuffUpdate.RemoveListener(RefreshBuffs);
    }

    /// <summary>
    /// SetAgent is virtual, so a bar with further listeners, such as CBossBar, drops those here
    /// too.
    /// </summary>
    private void Release() => SetAgent(null);

    private void OnDamage(CDamageInfo info) => RefreshHealth();

    private void OnHeal(CHealInfo info) => RefreshHealth();

    private void OnTurnStart(CGameAgent agent) => RefreshTurnMeter();

    /// <summary>
    /// OnDeath may have hidden the bar, so it is shown again and redrawn in full.
    /// </summary>
    private void OnRevive(CReviveInfo info)
    {
        SetVisible(true);
        RefreshAll();
    }

    /// <summary>Somebody may have come back to life in the meantime.</summary>
    private void OnDeath(CDamageInfo? info)
    {
        // Without info the bar is hidden at once. With info, the target must still be dead when
        // the event arrives.
        if (info == null || info.Target.HpController.IsDead)
            SetVisible(false);
    }
}
