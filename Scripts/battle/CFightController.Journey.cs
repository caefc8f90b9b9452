using System.Collections;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>The way from one round to the next, and what bosses need before their fight.</summary>
public sealed partial class CFightController
{
    /// <summary>Members of the party that are still turning to their enemies.</summary>
    private int waitCount;

    /// <summary>Sends the living and the camera on their way, past all stations before the next battlefield.</summary>
    private List<CMovement> StartJourney()
    {
        var firstLeg = layoutPointer;
        while (fightLayouts[layoutPointer] is CMoveLayout)
            layoutPointer++;

        var way = firstLeg..(layoutPointer + 1);
        var legs = fightLayouts[way];
        var movements = new List<CMovement>();
        for (var i = 0; i < RoundInfo.PlayerGroup.Length; i++)
        {
            if (RoundInfo.PlayerGroup[i] is { HpController.IsDead: false } agent)
                movements.Add(new CMovement(agent, Array.ConvertAll(legs, leg => leg.GetMovePosition(i).Transform), initialDelay: 0));
        }

        // Only set once the camera is on its way: a way of a single leg does not turn it.
        var camera = new CMovement(cameraManager, Array.ConvertAll(Waypoints[way], waypoint => waypoint.Transform), CameraMovementDelay);
        camera.BeforeLast = CameraBeforeLast;
        movements.Add(camera);
        return movements;
    }

    private void CameraBeforeLast()
    {
        if (!IsBossRound)
            return;

        cameraManager.Positioning = sceneController.GetPositioning(Stage.FightLayout, boss: true);
        cameraManager.RotateToNewDirection();
    }

    private IEnumerator WaitRunPosition(List<CMovement> movements, CGameAgent?[] oldAgents)
    {
        while (movements.Exists(movement => !movement.IsDone))
            yield return null;

        foreach (var agent in LivingParty)
        {
            waitCount++;
            agent.RotateForward(() => waitCount--);
            agent.Idle();
        }
        while (waitCount > 0)
            yield return null;

        for (var tauntTime = Taunt(); tauntTime > 0; tauntTime -= TimeController.DeltaTime)
            yield return null;

        RunComplete(oldAgents);
    }

    /// <summary>Seconds until the last enemy is done with it. Only bosses and theirs do it.</summary>
    private float Taunt() => IsBossRound ? RoundInfo.EnemyGroup.OfType<CGameAgent>().Select(enemy => enemy.Taunt()).DefaultIfEmpty().Max() : 0;

    private void RunComplete(CGameAgent?[] oldAgents)
    {
        sceneController.SetMapPartActive(fightPlacePointer - 1, false);
        foreach (var agent in oldAgents)
            agent?.ReturnToPool();
        ReleaseFallen();
        if (IsBossRound)
        {
            foreach (var enemy in RoundInfo.EnemyGroup)
                enemy?.HeroBar?.SetVisible(true);
        }

        OnRoundReady.Invoke();
        if (!oracle.IsActive || lessons is { IsActive: true, ActiveSequenceId: ETutorialSequenceId.AffinityTutorial })
            NextTurn();
        else
            oracle.OnClosed.AddListener(WaitOracle);
    }

    /// <summary>Those who fell in the last round stay behind.</summary>
    private void ReleaseFallen()
    {
        var party = RoundInfo.PlayerGroup;
        for (var i = 0; i < party.Length; i++)
        {
            if (party[i] is not { HpController.IsDead: true } fallen)
                continue;

            fallen.ReturnToPool();
            party[i] = null;
        }
    }

    /// <summary>Nobody strikes while somebody speaks. The next one may have begun already.</summary>
    private void WaitOracle()
    {
        if (oracle.IsActive)
            return;

        oracle.OnClosed.RemoveListener(WaitOracle);
        NextTurn();
    }

    private void BossFightPreparation()
    {
        var enemies = RoundInfo.EnemyGroup.OfType<CGameAgent>().ToList();
        if (Round.BossSetup == EBossSetup.HydraBoss)
            JoinToBoss(enemies);
        if (Round.BossSetup != EBossSetup.None)
            enemies.ForEach(enemy => enemy.PrepareTaunt());
        hud.BossBar.SetVisible(false);
    }

    /// <summary>Those who stand behind the boss show its second form.</summary>
    private void JoinToBoss(List<CGameAgent> enemies)
    {
        var isBossMet = false;
        foreach (var enemy in enemies)
        {
            enemy.HeroBar?.SetVisible(false);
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

        foreach (var part in CRoundInfo.LivingOf(RoundInfo.GetAllyGroup(skill.Owner)).Where(part => part != skill.Owner))
            part.IndexedAnimation(index);
    }

    private void KillAll(CDamageInfo info)
    {
        info.Target.HpController.OnDeath.RemoveListener(KillAll);
        foreach (var enemy in RoundInfo.EnemyGroup)
            enemy?.HpController.ForceKill();
    }

    /// <summary>Somebody's way through several stations.</summary>
    private sealed class CMovement
    {
        private readonly IMoveTarget moveTarget;
        private readonly Transform[] positions;
        private float initialDelay;

        /// <summary>The leg that is being walked.</summary>
        private int movePointer = -1;

        public CMovement(IMoveTarget moveTarget, Transform[] positions, float initialDelay)
        {
            this.moveTarget = moveTarget;
            this.positions = positions;
            this.initialDelay = initialDelay;
            SetNextMovement();
        }

        /// <summary>Called when only one leg is left.</summary>
        public Action? BeforeLast { get; set; }

        public bool IsDone { get; private set; }

        private void SetNextMovement()
        {
            movePointer++;
            if (movePointer == positions.Length)
            {
                IsDone = true;
                return;
            }

            if (movePointer == positions.Length - 1)
                BeforeLast?.Invoke();
            var delay = initialDelay;
            initialDelay = 0;
            moveTarget.MoveToPosition(positions[movePointer], SetNextMovement, delay);
        }
    }
}
