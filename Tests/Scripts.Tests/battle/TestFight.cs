using System.Runtime.CompilerServices;
using Client;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

/// <summary>A fighter of a test. Whatever is left out is dull: no armour, no luck, one plain attack and the skill to move.</summary>
internal sealed record TestFighter(string Name, float Health, float Attack, float Speed, float Defense, ESkillId[] Skills);

internal sealed class TestFight : BareFight
{
    /// <summary>The front gives nothing to those who have neither armour nor resistance.</summary>
    private static readonly int[] FrontFirst = [1, 3, 2, 0, 4];

    private readonly Dictionary<string, CGameAgent> byName = [];
    private readonly Dictionary<CHero, TestFighter> fighters = [];
    private CHero?[] party = [];

    public TestFight()
        : base(effects: false) => SharedRandom.Seed(1);

    public CGameAgent this[string name] => byName[name];

    public static TestFighter Fighter(
        string name, float health = 1000, float attack = 100, float speed = 100, float defense = 0, ESkillId[]? skills = null) =>
        new(name, health, attack, speed, defense, skills ?? [ESkillId.TentacleAttack, ESkillId.Move]);

    /// <summary>They take the front first, then the back and the flanks. Null leaves a place free.</summary>
    public TestFight Heroes(params TestFighter?[] team)
    {
        party = Line(team);
        return this;
    }

    /// <summary>The fight is ready after that.</summary>
    public TestFight Enemies(params TestFighter?[] team)
    {
        Start(party, Line(team));
        return this;
    }

    /// <summary>A turn in which somebody does what the test wants.</summary>
    public void PlayTurnOf(string name, Action act)
    {
        this[name].TurnController.SetTurnMeter(CRoundController.TurnMeterMax);
        Rounds.CalculateNextTurn();
        Assert.Same(this[name], Actor);
        Rounds.RoundInfo.RoundQueue.Clear();
        Actor.StartTurn();
        act();
        Rounds.EndOfTurn();
    }

    /// <summary>Uses a skill and plays all that follows from it.</summary>
    public void Use(string user, ESkillId skill, string target) => Use(user, skill, this[target]);

    public void Use(string user, ESkillId skill, ITargetable target)
    {
        var used = this[user].SkillController.UsableSkills.Find(usable => usable.BaseSkillConfig.Id == skill)!;
        Assert.True(used.UseOnTarget(target, forceUse: true));
        Finish();
    }

    /// <summary>Sends a buff as a skill would.</summary>
    public void Give(string caster, string target, EBuffId id, float power = 0, int turns = 2)
    {
        var buff = Provider.BuffManager.GetConfig(id)!.CreateBuff(Provider, this[caster], power, turns)!;
        this[caster].BuffController.ApplyBuffTo(new CBuffInfo(this[caster], this[target], buff));
    }

    protected override CGameAgent? Create(CHero? hero, bool isPlayer)
    {
        if (hero == null)
            return null;

        var agent = base.Create(hero, isPlayer)!;
        var fighter = fighters[hero];
        byName.Add(agent.Name = fighter.Name, agent);
        SetMaxHp(agent.HpController, fighter.Health);
        SetHp(agent.HpController, fighter.Health);
        Set(EAttributeId.Damage, hero.Damage, fighter.Attack);
        Set(EAttributeId.Speed, hero.Speed, fighter.Speed);
        Set(EAttributeId.Defense, hero.Defense, fighter.Defense);
        Set(EAttributeId.CritChance, hero.CritChance, 0);
        Set(EAttributeId.Accuracy, hero.Accuracy, 100);
        Set(EAttributeId.Resistance, hero.Resistance, 0);
        return agent;

        void Set(EAttributeId id, float present, float wanted) => agent.AttributeController.AddAttribute(new CAttribute(id, wanted - present));
    }

    [UnsafeAccessor(UnsafeAccessorKind.Method, Name = "set_MaxHp")]
    private static extern void SetMaxHp(CHpController health, float value);

    [UnsafeAccessor(UnsafeAccessorKind.Method, Name = "set_Hp")]
    private static extern void SetHp(CHpController health, float value);

    private CHero?[] Line(TestFighter?[] team)
    {
        var line = new CHero?[FrontFirst.Length];
        for (var i = 0; i < team.Length; i++)
        {
            if (team[i] is not { } fighter)
                continue;

            // All are of one affinity.
            var hero = CreateHero(EHeroId.Peasant, 1, fighter.Skills);
            fighters.Add(hero, fighter);
            line[FrontFirst[i]] = hero;
        }
        return line;
    }
}
