using ServerData;
using VornEngine;

namespace Client;

/// <summary>
/// The skills of a fighter, and the two things it does out of its turn: striking back for those it guards, and using a skill
/// twice.
/// </summary>
public sealed partial class CSkillController
{
    /// <summary>Cooldowns have changed.</summary>
    public readonly CEvent OnSkillUpdate = new(true, 0);

    /// <summary>The fighter is done with a skill.</summary>
    public readonly CEvent<CInfo> AfterSkillUse = new(true, 0);

    private CGameAgent ownerAgent = null!;
    private CSkillConfigManager skillConfigManager = null!;
    private CFightProvider? fightProvider;

    /// <summary>How many reasons there are why it cannot leave its place.</summary>
    private int movementBlocks;

    /// <summary>All of them, in the hero's order.</summary>
    public List<CSkill> Skills { get; } = [];

    /// <summary>Those that can be chosen in a turn.</summary>
    public List<CUsableSkill> UsableSkills { get; } = [];

    /// <summary>The first skill, if it is an attack.</summary>
    public CAttackSkill? PrimaryAttack { get; private set; }

    public CUsableSkill? LastUsedSkill { get; set; }
    public CAuraSkill? Aura { get; private set; }

    public bool CannotMove => movementBlocks > 0;

    /// <summary>In its present turn.</summary>
    public bool UsedMove { get; set; }

    /// <summary>Since the end of the last turn, whoever had it.</summary>
    public bool UsedCounter { get; private set; }

    /// <summary>Since the end of the last turn, whoever had it.</summary>
    public bool UsedTwice { get; private set; }

    /// <summary>Shown on everybody whom the fighter hits.</summary>
    public CVisualEffectConfig? ImpactVisualConfig
    {
        get
        {
            var hero = ownerAgent.DataController.Hero;
            return hero.HeroConfig.ImpactVisualOverride ?? hero.Affinity.ImpactVisual;
        }
    }

    private void Ctor(CGameAgent owner, CSkillConfigManager configManager)
    {
        ownerAgent = owner;
        skillConfigManager = configManager;
    }

    public void Setup(CHero hero, CFightProvider fightProvider)
    {
        this.fightProvider = fightProvider;
        foreach (var data in hero.Skills)
        {
            // The log has told which one is missing.
            if (skillConfigManager.GetConfig(data.Id)?.CreateSkill(ownerAgent, data.Level, fightProvider) is not { } skill)
                continue;

            Skills.Add(skill);
            if (skill is CUsableSkill usable)
                UsableSkills.Add(usable);
            else if (skill is CAuraSkill aura)
                Aura = aura;
        }
        PrimaryAttack = Skills.FirstOrDefault() as CAttackSkill;

        // Whoever has not learned to move never does.
        if (UsableSkills.Count < 2 || UsableSkills[1].BaseSkillConfig.Id != ESkillId.Move)
            movementBlocks++;
        fightProvider.RoundInfo.TurnEnd.AddListener(OnAnyTurnEnd);
    }

    public void Reset()
    {
        foreach (var skill in Skills)
            skill.RemoveSkill();
        fightProvider?.RoundInfo.TurnEnd.RemoveListener(OnAnyTurnEnd);
        Skills.Clear();
        UsableSkills.Clear();
        (fightProvider, PrimaryAttack, LastUsedSkill, Aura) = (null, null, null, null);
        (movementBlocks, UsedMove, UsedCounter, UsedTwice) = (0, false, false, false);
    }

    public void StartTurn() => UsedMove = false;

    public void EndTurn()
    {
        foreach (var skill in Skills)
            skill.ReduceCooldown(1);
        OnSkillUpdate.Invoke();
    }

    public void OnAnyTurnEnd()
    {
        UsedCounter = false;
        UsedTwice = false;
    }

    public void AddAttribute(CAttribute attribute)
    {
        if (IsMovementBlock(attribute.Id))
            movementBlocks++;
    }

    public void RemoveAttribute(CAttribute attribute)
    {
        if (IsMovementBlock(attribute.Id) && movementBlocks > 0)
            movementBlocks--;
    }

    /// <summary>Strikes back with some luck, as soon as the present step is over.</summary>
    public void TryCounter(CGameAgent target) => fightProvider!.RoundInfo.RoundQueue.Enqueue(new CCounter(ownerAgent, target, fightProvider));

    /// <summary>Uses the last skill again, on the same target.</summary>
    public void SecondUse()
    {
        UsedTwice = true;
        fightProvider!.RoundInfo.RoundQueue.Enqueue(new CShowFloatingText(ownerAgent, "Gameplay.SecondUse"));
        LastUsedSkill!.UseOnTarget(LastUsedSkill.Target!, forceUse: true);
    }

    private static bool IsMovementBlock(EAttributeId id) => id is EAttributeId.Glue or EAttributeId.Freeze or EAttributeId.Stun;
}
