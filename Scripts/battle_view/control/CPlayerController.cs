/*
 * Turns clicks into moves. SetCurrentAgent puts a hero's skills on the HUD, SetSkillSelected finds
 * and marks the targets, and OnTargetClicked leads to UseSelectedSkill, which checks the click
 * against PossibleTargets. After the use, SetCurrentAgent(null) clears skills, markers and ring by
 * way of LeaveCurrentAgent. With AutoPlay on, the same clicks set or clear PrefferedTarget
 * instead. Both modes share the one ring, markerObject, and OnUpdate moves it along with the
 * marked enemy. Ctor has to run first, as it fills the fields that the other methods use.
 */
using System.Numerics;
using Engine;
using VornEngine;

namespace Client;

/// <summary>
/// The player's hand in a fight. It shows the skills of the hero whose turn it is and the targets of the chosen skill, and uses
/// it where the player clicks. While the game plays by itself, a click marks the enemy that shall fall first.
/// </summary>
public sealed partial class CPlayerController : Component, IPlayersHand
{
    public readonly CEvent OnSkillSelected = new(true, 0);

    /// <summary>
    /// Markers on loan from the pool. SetSkillSelected gives them back before it marks new targets.
    /// </summary>
    private readonly List<CMarkerPoolId> usedMarkers = [];

    /// <summary>Lies below the current hero, or below the marked enemy.</summary>
    [Authored] private CTargetRing? markerObject;

    [Authored] private Color playerColor;
    [Authored] private Color enemyColor;

    private CFightController fightController = null!;
    private CHud hud = null!;
    private CPoolManager poolManager = null!;
    private CInputController inputController = null!;
    private CCameraManager cameraManager = null!;
    private CPlayer player = null!;

    /// <summary>The hero for whom the player is about to choose.</summary>
    private CGameAgent? currentAgent;

    public CEvent<CUsableSkill> OnBeforeSkillUsed { get; } = new(true, 0);
    public CEvent<bool> OnAutoplayChanged { get; } = new(true, 0);
    public bool AutoPlay { get; set; }
    public bool UnlockedAutoplay { get; set; }
    public CUsableSkill? SelectedSkill { get; set; }

    /// <summary>Where the selected skill can be used.</summary>
    public IGameTargetable[] PossibleTargets { get; set; } = [];

    /// <summary>The enemy that the player has marked for the game's own play.</summary>
    public CGameAgent? PrefferedTarget { get; set; }

    private void Ctor(
        CFightController fightController, CHud hud, CPoolManager poolManager, CInputController inputController, CCameraManager cameraManager, CPlayer player, ILessons lessons)
    {
        this.fightController = fightController;
        this.hud = hud;
        this.poolManager = poolManager;
        this.inputController = inputController;
        this.cameraManager = cameraManager;
        this.player = player;
        this.lessons = lessons;
        UnlockedAutoplay = player.LevelProgress.IsAutoplayUnlocked;
        uiArrow?.Init();
        hud.SkillHint.Init(hud.Skills.SkillDescription);
        Listen(inputController.OnTargetClicked, OnTargetClicked);
        Listen(inputController.OnBeforeUpdate, RefreshInputControllerCanClick);
        Listen(inputController.InputActions.Debug.KillAll.Performed, KillAll);
    }

    public void SetCurrentAgent(CGameAgent? agent)
    {
        // Has to come before the new assignment: LeaveCurrentAgent still needs the old hero to
        // switch off his auras.
        if (currentAgent != null)
            LeaveCurrentAgent();

        currentAgent = agent;
        // In automatic play the hero is kept as the current one, but gets no skills, ring or help
        // arrow here.
        if (AutoPlay || agent == null)
            return;

        if (!agent.TurnController.SkipTurn)
        {
            agent.SetNearbyAuras(true);
            hud.Skills.SetSkills(agent.SkillController.Skills, true);
        }
        ShowMarkerObject(agent, playerColor);
        // Comes last, since a skill that is selected on the way can run HideArrow, which clears
        // this flag.
        UseHelpArrow = player.LevelProgress.ShowHelpArrow;
    }

    /// <summary>Shows where the skill can be used.</summary>
    public void SetSkillSelected(CUsableSkill? skill)
    {
        // PossibleTargets still belongs to the previous skill here. If that had no targets,
        // MarkTargets did not run and there is nothing to take back.
        if (PossibleTargets.Length > 0)
        {
            foreach (var marker in usedMarkers)
                marker.ReturnToPool();
            usedMarkers.Clear();
            hud.RoleDescriptions.HideAll();
        }

        SelectedSkill = skill;
        // No skill gives an empty array, so that the length can be tested without a null check.
        PossibleTargets = skill?.GetValidTargets(forceUse: false) ?? [];
        if (PossibleTargets.Length > 0)
            MarkTargets(skill!.TargetConfig);

        // A choice other than the suggested skill hides the arrow and starts the wait from zero.
        // If the suggested skill is chosen while the arrow is due, ShowArrow moves it from the
        // button to the target.
        if (SelectedSkill != BestUsableSkill)
        {
            HideArrow(resetTimer: true);
            hud.SkillHint.Hide(false);
        }
        else if (ShowHelpArrow)
        {
            ShowArrow();
        }
        OnSkillSelected.Invoke();
    }

    /// <summary>
    /// The cast picks the overload below. A target that is no IGameTargetable arrives there as null
    /// and is ignored.
    /// </summary>
    public void OnTargetClicked(ITargetable target) => OnTargetClicked(target as IGameTargetable);

    public void OnTargetClicked(IGameTargetable? target)
    {
        try
        {
            if (target == null)
                return;

            if (AutoPlay)
                TogglePrefferedTarget(target);
            else if (SelectedSkill != null)
                UseSelectedSkill(SelectedSkill, Resolve(target, SelectedSkill));
        }
        catch (Exception fault)
        {
            // Records the hero, the skill and the targets at the moment of the failure, then
            // passes the exception on to the caller.
            CDebug.LogError(
                $"CPlayerController.OnTargetClicked(target) exception: {fault}\nCurrentAgent: {currentAgent}\nSelectedSkill: {SelectedSkill}\nPossibleTargets: {string.Join(", ", PossibleTargets.AsEnumerable())}",
                ELogCategory.Harlo,
                this);
            throw;
        }
    }

    /// <summary>A hero who waits for the player's choice is taken over in the next frame.</summary>
    public void SetAutoplay(bool autoplay)
    {
        AutoPlay = autoplay;
        if (autoplay)
            SetCurrentAgent(null);

        Screen.KeepAwake = autoplay;
        // The mark belongs to automatic play and ends with it.
        if (!autoplay)
            SetPrefferedTarget(null);
        OnAutoplayChanged.Invoke(AutoPlay);
    }

    /// <summary>Marks an enemy. The one that is marked already loses its mark.</summary>
    public void SetPrefferedTarget(CGameAgent? target)
    {
        // Calls with A, B and B again mark A, move the mark to B and then remove it. A call with
        // null removes it as well.
        if (target != null && target != PrefferedTarget)
        {
            PrefferedTarget = target;
            ShowMarkerObject(target, enemyColor);
        }
        else
        {
            PrefferedTarget = null;
            HideMarkerObject();
        }
    }

    protected override void OnUpdate()
    {
        UpdateHelp();
        if (PrefferedTarget == null)
            return;

        // An enemy whose object is switched off loses the mark. Otherwise the ring is put below
        // him again in each frame, since he may move.
        if (!PrefferedTarget.Object.ActiveSelf)
            SetPrefferedTarget(null);
        else if (markerObject != null)
            markerObject.Transform.Position = PrefferedTarget.Transform.Position;
    }

    /// <summary>
    /// Leaves currentAgent itself as it is; the callers replace or clear it afterwards.
    /// </summary>
    private void LeaveCurrentAgent()
    {
        currentAgent?.SetNearbyAuras(false);
        hud.Skills.SetSkills(null, true);
        SetSkillSelected(null);
        HideMarkerObject();
    }

    private void MarkTargets(CTargetConfig targetConfig)
    {
        var camera = cameraManager.MainCamera.Transform;
        // Bonuses of places are shown only for skills that aim at nearby places, and not in a boss
        // round.
        var showsBonuses = targetConfig.TargetNearby && !fightController.IsBossRound;
        foreach (var target in PossibleTargets)
        {
            if (targetConfig.TargetType == ETargetType.Enemy)
            {
                // Enemy markers face the camera. The marker of a place takes the direction of the
                // place instead and passes no camera, so that Mark skips the setup for it.
                Mark(RateAffinity(target), target.MarkerPosition, camera.Forward, camera);
            }
            else if (targetConfig.TargetNearby)
            {
                Mark(EMarkerId.Position, target.Transform.Position, target.Transform.Forward, null);
                if (showsBonuses && target is CCombatPosition position)
                    hud.RoleDescriptions.Show(position, false);
            }
            else
            {
                Mark(EMarkerId.Neutral, target.MarkerPosition, camera.Forward, camera);
            }
        }
        // The hero's own place is shown too, with true in place of false, so that it can be
        // compared with the places around it.
        if (showsBonuses && targetConfig.TargetType != ETargetType.Enemy && currentAgent?.CombatPosition != null)
            hud.RoleDescriptions.Show(currentAgent.CombatPosition, true);
    }

    /// <summary>
    /// Marks nothing if the pool gives no marker. What is added to usedMarkers is what
    /// SetSkillSelected can return later.
    /// </summary>
    private void Mark(EMarkerId id, Vector3 position, Vector3 direction, Transform? camera)
    {
        if (poolManager.Get<CMarkerPoolId>((int)id) is not { } marker)
            return;

        if (camera != null)
            marker.Object.Get<CMarker>()?.Setup(camera);
        usedMarkers.Add(marker);
        marker.SetTransform(position, direction);
    }

    private EMarkerId RateAffinity(IGameTargetable target)
    {
        // The coefficient is measured against 1: for an enemy, 1.5 gives Good, 0.5 gives Bad and
        // exactly 1 gives Neutral.
        var coef = target is CGameAgent enemy ? currentAgent!.DataController.GetAffinityCoef(enemy) : 0;
        return coef > 1 ? EMarkerId.Good : coef < 1 ? EMarkerId.Bad : EMarkerId.Neutral;
    }

    /// <summary>Skills for places accept whoever stands there, and the other way round.</summary>
    private static IGameTargetable Resolve(IGameTargetable target, CUsableSkill skill) => target switch
    {
        CGameAgent { CombatPosition: { } position } when skill.TargetConfig.TargetSubtype == ETargetSubtype.Position => position,
        CCombatPosition { CurrentAgent: { } occupant } when skill.TargetConfig.TargetSubtype != ETargetSubtype.Position => occupant,
        _ => target,
    };

    /// <summary>
    /// Expects a target that has been through Resolve, since a skill for places has places in
    /// PossibleTargets and not the fighters on them. A click on anything else is ignored and the
    /// skill stays selected.
    /// </summary>
    private void UseSelectedSkill(CUsableSkill skill, IGameTargetable target)
    {
        if (!PossibleTargets.Contains(target))
            return;

        // Listeners hear of the skill before it acts. The hero is let go only after the use, which
        // also clears the targets that were just checked.
        OnBeforeSkillUsed.Invoke(skill);
        skill.UseOnTarget(target, forceUse: false);
        SetCurrentAgent(null);
    }

    private void TogglePrefferedTarget(IGameTargetable target)
    {
        if (target is not CGameAgent { DataController.IsPlayer: false } enemy)
            return;

        // A dead enemy cannot be newly marked, but one that died while marked can still be clicked
        // to lose the mark.
        if (!enemy.HpController.IsDead || enemy == PrefferedTarget)
            SetPrefferedTarget(enemy);
    }

    private void ShowMarkerObject(CGameAgent agent, Color color) => markerObject?.Show(agent.Transform.Position, color);

    private void HideMarkerObject() => markerObject?.Object.SetActive(false);

    /// <summary>There is something to click only while somebody waits for it.</summary>
    private void RefreshInputControllerCanClick(CInputController inputController) => inputController.canClick = currentAgent != null || AutoPlay;

    /// <summary>A key for developers.</summary>
    private void KillAll(InputContext context)
    {
        if (!App.IsDevelopment)
            return;

        // Only queued here: the enemies die when DoUpdate of this element is called, not at the
        // key press.
        fightController.RoundInfo.RoundQueue.Enqueue(new CKillAllEnemies(fightController.RoundInfo));
        if (currentAgent is not { } agent)
            return;

        // Skills, markers and auras go while the hero is still the current one. The local variable
        // keeps hold of him for EndTurn.
        LeaveCurrentAgent();
        agent.EndTurn();
        currentAgent = null;
    }

    private sealed class CKillAllEnemies(CRoundInfo roundInfo) : IRoundElement
    {
        public bool DoUpdate()
        {
            // Entries of the group can be null and are passed over.
            foreach (var enemy in roundInfo.EnemyGroup)
                enemy?.HpController.ForceKill();
            return true;
        }
    }
}
