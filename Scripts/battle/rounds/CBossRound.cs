using ServerData;
using VornEngine;

namespace Client;

/// <summary>What is different about enemies who fight beside a boss, or are parts of it.</summary>
public sealed class CBossRound(CRoundInfo roundInfo)
{
    private IEnumerable<CGameAgent> Enemies => roundInfo.EnemyGroup.OfType<CGameAgent>();

    /// <summary>The enemies hold still until the party is there.</summary>
    public void BossFightPreparation(EBossSetup setup)
    {
        if (setup == EBossSetup.HydraBoss)
            JoinToBoss();
        if (setup == EBossSetup.None)
            return;

        foreach (var enemy in Enemies)
            enemy.PrepareTaunt();
    }

    /// <returns>Seconds of game time until the last enemy is done with it.</returns>
    public float Taunt() => Enemies.Select(enemy => enemy.Taunt()).DefaultIfEmpty().Max();

    /// <summary>Those who stand behind the boss show its second form.</summary>
    private void JoinToBoss()
    {
        var isBossMet = false;
        foreach (var enemy in Enemies)
        {
            if (enemy.DataController.Hero.IsBoss)
                SetBoss(enemy);
            else if (isBossMet)
                enemy.SetAlternativeAnimationGroup();
            isBossMet |= enemy.DataController.Hero.IsBoss;
        }
    }

    /// <summary>All others are parts of the boss: they move with it and die with it.</summary>
    private void SetBoss(CGameAgent boss)
    {
        foreach (var skill in boss.SkillController.UsableSkills)
            skill.OnUseSkill.AddListener(OnUseSkill);
        boss.HpController.OnDeath.AddListener(KillAll);
    }

    private void OnUseSkill(CSkill skill)
    {
        var index = skill.Owner.SkillController.UsableSkills.FindLastIndex(usable => usable == skill);
        if (index < 0)
        {
            CDebug.LogError("Boss used unknown skill!");
            return;
        }

        foreach (var part in CRoundInfo.LivingOf(roundInfo.GetAllyGroup(skill.Owner)).Where(part => part != skill.Owner))
            part.IndexedAnimation(index);
    }

    private void KillAll(CDamageInfo info)
    {
        info.Target.HpController.OnDeath.RemoveListener(KillAll);
        foreach (var enemy in roundInfo.EnemyGroup)
            enemy?.HpController.ForceKill();
    }
}
