/*
 * Checks how skills, buffs, passives and places act on each other, with a TestFight of its own for
 * every test and fighters addressed by name. Give puts a buff from the first fighter on the
 * second, Use lets a fighter use a skill outside the order of turns, PlayTurn plays whoever is
 * next, and PlayTurnOf plays the turn of a named fighter with the given action. Unless a test sets
 * other values, a fighter has 1000 health and TentacleAttack takes 100, give or take a tenth; the
 * ranges in the assertions follow from that.
 */
using Client;
using ServerData;
using static Scripts.Tests.TestFight;
using static ServerData.EBuffId;
using static ServerData.ESkillId;

namespace Scripts.Tests;

/// <summary>Rules that meet each other.</summary>
[Collection("Engine")]
public sealed class FightTests
{
    [Fact]
    public void Wounds_strike_before_the_turn_and_the_dead_do_not_hit_back()
    {
        using var fight = new TestFight().Heroes(Fighter("Guard", health: 5, speed: 200)).Enemies(Fighter("Imp", health: 100));
        fight.Give("Imp", "Guard", Bleed, power: 1);

        fight.PlayTurn();

        Assert.True(fight["Guard"].HpController.IsDead);
        // Guard is fast enough to act first, so the untouched health of Imp shows that the wound
        // killed Guard before he could strike.
        Assert.Equal(100, fight["Imp"].HpController.Hp);
    }

    [Fact]
    public void Shields_add_up_and_go_when_they_are_used_up()
    {
        using var fight = new TestFight().Heroes(Fighter("Guard")).Enemies(Fighter("Imp"));
        var guard = fight["Guard"].HpController;
        fight.Give("Guard", "Guard", Shield, power: 0.1f);
        fight.Give("Guard", "Guard", Shield, power: 0.05f);
        // The power is a share of the 1000 health: 100 + 50 = 150.
        Assert.Equal(150, guard.Shield, 0.01);

        fight.Use("Imp", TentacleAttack, "Guard");
        Assert.Equal(1000, guard.Hp);
        // A hit of 90 to 110 leaves 40 to 60 of the 150, with one point of tolerance on either
        // side.
        Assert.InRange(guard.Shield, 39, 61);

        fight.Use("Imp", TentacleAttack, "Guard");
        // Both hits together make 180 to 220. The shield took 150 of that, so 30 to 70 get through
        // and 930 to 970 health remain, again with a tolerance of one.
        Assert.InRange(guard.Hp, 929, 971);
        Assert.Equal((0, false), (guard.Shield, fight["Guard"].BuffController.HasBuff(Shield)));
    }

    [Theory]
    [InlineData(DecreaseAtk, 0.7f)]
    [InlineData(IncreaseAtk, 1.3f)]
    [InlineData(DecreaseSpd, 0.7f)]
    [InlineData(DecreaseDef, 0.7f)]
    [InlineData(DecreaseAcc, 0.7f)]
    public void Buffs_change_a_stat_and_give_it_back(EBuffId id, float factor)
    {
        using var fight = new TestFight().Heroes(Fighter("Guard", defense: 100)).Enemies(Fighter("Imp"));
        var guard = fight["Guard"];
        float Stat() => id switch
        {
            DecreaseSpd => guard.SpeedController.Speed,
            DecreaseDef => guard.HpController.Defense,
            DecreaseAcc => guard.BuffController.Accuracy,
            _ => guard.AttackController.Attack,
        };
        var before = Stat();
        var frontBonus = id == DecreaseDef ? 0.2f : 0;              // it adds to the same sum

        fight.Give("Imp", "Guard", id, power: 0.3f);
        // Shares are added before they are multiplied. With a defense of 100 the front gives 120,
        // and a loss of 0.3 makes 120 / 1.2 * (0.7 + 0.2) = 90, not 120 * 0.7 = 84.
        Assert.Equal(before / (1 + frontBonus) * (factor + frontBonus), Stat(), 0.01);

        fight.Give("Imp", "Guard", id, power: 0.2f);                // a weaker one changes nothing
        Assert.Equal(before / (1 + frontBonus) * (factor + frontBonus), Stat(), 0.01);

        guard.BuffController.RemoveAll();
        Assert.Equal(before, Stat(), 0.001);
    }

    [Fact]
    public void Some_wounds_go_back_to_the_one_who_struck_them()
    {
        using var fight = new TestFight().Heroes(Fighter("Leonidas", skills: [TentacleAttack, Move, LeonidasPassive2])).Enemies(Fighter("Imp"));
        for (var wound = 0; wound < 100; wound++)
            fight.Give("Imp", "Leonidas", Bleed, power: 0.1f);

        // Each wound goes back by chance, so the range is wide. The sum of exactly 100 shows that
        // a wound is either kept or handed back, never both and never lost, and that wounds do not
        // merge.
        Assert.InRange(fight["Imp"].BuffController.Buffs.Count, 10, 40);
        Assert.Equal(100, fight.Everybody.Sum(fighter => fighter.BuffController.Buffs.Count));
    }

    [Fact]
    public void A_buff_that_is_answered_with_another_of_its_kind_is_still_there_only_once()
    {
        using var fight = new TestFight()
            .Heroes(Fighter("Traish", skills: [TentacleAttack, Move, Traish_Passive2]))         // strikes whoever harms him
            .Enemies(Fighter("Beagruth", skills: [TentacleAttack, Move, Beagruth_Passive]));    // glues whoever strikes him
        fight.Give("Beagruth", "Traish", Glue);

        // The lost health proves that the chain ran: Glue makes Traish strike, and the strike
        // makes Beagruth glue Traish once more. Only one Glue may remain.
        Assert.True(fight["Beagruth"].HpController.HpPercent < 1);
        Assert.Single(fight["Traish"].BuffController.Buffs);
    }

    [Fact]
    public void Nobody_is_slowed_down_to_a_standstill()
    {
        using var fight = new TestFight().Heroes(Fighter("Guard")).Enemies(Fighter("Imp"));
        // A plain subtraction would give a factor of 1 - 3 = -2. The speed has to stay above zero,
        // and CycleCount must not become infinite or NaN, as a division by a speed of zero would
        // make it.
        fight.Give("Imp", "Guard", DecreaseSpd, power: 3);

        Assert.True(fight["Guard"].SpeedController.Speed > 0);
        Assert.True(float.IsFinite(fight["Guard"].TurnController.CycleCount));
    }

    [Fact]
    public void The_turn_in_which_somebody_helps_himself_does_not_count()
    {
        using var fight = new TestFight().Heroes(Fighter("Guard", speed: 200), Fighter("Friend", speed: 1)).Enemies(Fighter("Imp", speed: 1));
        // Both buffs last one turn. The one from Friend runs out with the first turn, while the
        // one Guard gave himself outlasts it and ends with the second.
        fight.Give("Guard", "Guard", IncreaseAtk, power: 0.1f, turns: 1);
        fight.Give("Friend", "Guard", IncreaseSpd, power: 0.1f, turns: 1);

        fight.PlayTurn();
        Assert.Equal([IncreaseAtk], fight["Guard"].BuffController.Buffs.Select(buff => buff.Id));

        fight.PlayTurn();
        Assert.Empty(fight["Guard"].BuffController.Buffs);
    }

    [Fact]
    public void The_stunned_lose_their_turn()
    {
        using var fight = new TestFight().Heroes(Fighter("Guard", speed: 200)).Enemies(Fighter("Imp", speed: 1));
        // The first turn is lost and uses up the stun, so the attack comes only with the second.
        fight.Give("Imp", "Guard", Stun, turns: 1);

        fight.PlayTurn();
        Assert.Equal(1000, fight["Imp"].HpController.Hp);

        fight.PlayTurn();
        Assert.True(fight["Imp"].HpController.Hp < 1000);
    }

    [Fact]
    public void Whoever_is_frozen_for_his_attack_loses_his_next_turn()
    {
        using var fight = new TestFight().Heroes(Fighter("Elis", health: 150, skills: [TentacleAttack, Move, Elis_Passive2])).Enemies(Fighter("Imp"));

        fight.PlayTurnOf("Imp", () => fight.Use("Imp", TentacleAttack, "Elis"));
        // The skip is set during the turn of Imp himself and must survive the end of that turn;
        // only his next turn, played with an empty action, uses it up.
        Assert.True(fight["Imp"].TurnController.SkipTurn);

        fight.PlayTurnOf("Imp", () => { });
        Assert.False(fight["Imp"].TurnController.SkipTurn);
    }

    [Fact]
    public void Those_in_front_strike_back_for_those_behind_them_once_in_a_turn()
    {
        // The back stands third and has both of the front before it.
        using var fight = new TestFight()
            .Heroes(Fighter("Guard"), Fighter("Other", skills: []), Fighter("Healer", health: 1_000_000))
            .Enemies(Fighter("Imp", health: 1_000_000));
        var struckBack = 0;
        for (var turn = 0; turn < 200; turn++)
        {
            var before = fight["Imp"].HpController.Hp;
            fight.PlayTurnOf("Imp", () => fight.Use("Imp", TentacleAttack, "Healer"));
            var lost = before - fight["Imp"].HpController.Hp;
            // Other has no skills, so only Guard can strike back. A single blow takes at most 110,
            // and a second one in the same turn would go beyond the range.
            Assert.InRange(lost, 0, 111);
            struckBack += lost > 0 ? 1 : 0;
        }
        // Striking back depends on chance: 40 to 80 out of 200 allow for a rate of 20 to 40
        // percent.
        Assert.InRange(struckBack, 40, 80);

        // An attack on Guard himself is no occasion to step in for somebody behind him, so his
        // counter remains unused.
        fight.PlayTurnOf("Imp", () => fight.Use("Imp", TentacleAttack, "Guard"));
        Assert.False(fight["Guard"].SkillController.UsedCounter);
    }

    [Fact]
    public void Another_turn_that_is_won_by_striking_back_goes_to_whoever_struck_back()
    {
        // The null keeps the second place empty, so Healer still stands third, behind the front,
        // and Lucrecia is the only one who can strike back for Healer.
        using var fight = new TestFight()
            .Heroes(Fighter("Lucrecia", speed: 1, skills: [Lucrecia_Skill1, Move]), null, Fighter("Healer", health: 1_000_000, speed: 1))
            .Enemies(Fighter("Imp", health: 1_000_000));
        fight.Give("Lucrecia", "Imp", DecreaseSpd, power: 0.1f, turns: 1000);       // whoever she hits then gives her another turn

        // It takes some luck to strike back.
        while (fight["Imp"].HpController.HpPercent == 1)
            fight.PlayTurnOf("Imp", () => fight.Use("Imp", TentacleAttack, "Healer"));

        // With a speed of 1 Lucrecia would not be next in the usual order, so only the turn she
        // has won can put her there.
        fight.Rounds.CalculateNextTurn();
        Assert.Same(fight["Lucrecia"], fight.Actor);
    }

    [Fact]
    public void A_passive_skill_rests_only_after_it_has_done_something()
    {
        using var fight = new TestFight()
            .Heroes(Fighter("Paladin", skills: [Paladin_Attack, Move, Paladin_Passive1]), Fighter("Friend"))
            .Enemies(Fighter("Imp", attack: 300));
        // Skills keep the order in which they were given to Fighter, so index 2 is the passive.
        var passive = fight["Paladin"].SkillController.Skills[2];

        fight.Use("Imp", TentacleAttack, "Friend");
        Assert.Equal(0, passive.Cooldown);                          // still above half of the health

        fight.Use("Imp", TentacleAttack, "Friend");
        // With an attack of 300 a hit takes 270 to 330. After the first, Friend has at least 670;
        // two take 540 to 660, which brings him below 500 and sets off the healing of 300 and the
        // cooldown.
        Assert.InRange(fight["Friend"].HpController.Hp, 1000 - 660 + 300, 1000 - 540 + 300);
        Assert.Equal(4, passive.Cooldown);
    }

    [Fact]
    public void Whoever_comes_back_from_the_dead_once_stays_dead_the_next_time()
    {
        using var fight = new TestFight()
            .Heroes(Fighter("Father", skills: [FatherOfFlamesAttack, Move, FatherOfFlamesPassive1]), Fighter("Friend", health: 10))
            .Enemies(Fighter("Imp"));

        fight.Use("Imp", TentacleAttack, "Friend");
        // A hit of about 100 is more than enough to kill Friend, so a health of 10 means that he
        // was brought back with all of it.
        Assert.Equal(10, fight["Friend"].HpController.Hp);

        fight.Use("Imp", TentacleAttack, "Friend");
        Assert.True(fight["Friend"].HpController.IsDead);
    }

    [Fact]
    public void Auras_follow_their_owner_and_end_with_him()
    {
        using var fight = new TestFight()
            .Heroes(Fighter("Samurai", skills: [TentacleAttack, Move, Samurai_Aura]), Fighter("Next"), null, null, Fighter("Far"))
            .Enemies(Fighter("Imp", attack: 10_000));
        float[] Speeds() => [fight["Samurai"].SpeedController.Speed, fight["Next"].SpeedController.Speed];
        // The aura adds a tenth to the usual speed of 100, for Samurai as well as for the
        // neighbour.
        Assert.Equal([110, 110], Speeds());

        fight.Use("Imp", TentacleAttack, "Samurai");
        // The attack of 10,000 has killed Samurai; a turn is played before the speeds are
        // compared, and by then the aura must be gone.
        fight.PlayTurn();
        Assert.Equal([100, 100], Speeds());
    }

    [Fact]
    public void Allies_change_places_and_the_one_who_moved_still_acts()
    {
        using var fight = new TestFight().Heroes(Fighter("Guard", speed: 200), Fighter("Friend")).Enemies(Fighter("Imp", speed: 1));
        var (place, other) = (fight["Guard"].CombatPosition!, fight["Friend"].CombatPosition!);

        fight.PlayTurnOf("Guard", () => fight.Use("Guard", Move, other));

        Assert.Equal((other, place), (fight["Guard"].CombatPosition, fight["Friend"].CombatPosition));
        // The figure itself has to stand on the new place, not only the entry in CombatPosition.
        Assert.Equal(other.CharacterPosition.Position, fight["Guard"].Transform.Position);
        // The move does not use up the turn: Imp can only have lost health because Guard attacked
        // after it.
        Assert.True(fight["Imp"].HpController.Hp < 1000);
    }

    [Fact]
    public void The_fallen_make_room()
    {
        using var fight = new TestFight().Heroes(Fighter("Guard"), Fighter("Friend", health: 1)).Enemies(Fighter("Imp"));
        var (place, other) = (fight["Guard"].CombatPosition!, fight["Friend"].CombatPosition!);
        // With 1 health Friend is certain to fall, and the move below then goes to a place where a
        // dead ally lies. The two change places as the living do.
        fight.Use("Imp", TentacleAttack, "Friend");

        fight.PlayTurnOf("Guard", () => fight.Use("Guard", Move, other));

        Assert.Equal((other, place), (fight["Guard"].CombatPosition, fight["Friend"].CombatPosition));
        Assert.Equal(place.CharacterPosition.Position, fight["Friend"].Transform.Position);
    }

    [Fact]
    public void A_push_moves_the_enemy_and_the_next_push_works_as_well()
    {
        using var fight = new TestFight().Heroes(Fighter("Avatar", skills: [AvatarAttack, Move, AvatarSkill1])).Enemies(Fighter("Imp"));
        // The second push starts from where the first one ended, so it fails if the skill holds on
        // to the earlier place.
        for (var push = 0; push < 2; push++)
        {
            var place = fight["Imp"].CombatPosition;
            fight.Use("Avatar", AvatarSkill1, "Imp");
            Assert.NotSame(place, fight["Imp"].CombatPosition);
        }

        // Glue holds the enemy where he is: the skill can still be used on him but no longer moves
        // him.
        fight.Give("Avatar", "Imp", Glue);
        var stuck = fight["Imp"].CombatPosition;
        fight.Use("Avatar", AvatarSkill1, "Imp");
        Assert.Same(stuck, fight["Imp"].CombatPosition);
    }

    [Fact]
    public void A_volley_hits_again_and_again_and_harder_on_the_same_enemy()
    {
        using var fight = new TestFight().Heroes(Fighter("Master", skills: [TentacleAttack, Move, MasterMeteoriteSkill2])).Enemies(Fighter("Imp"));
        fight.Use("Master", MasterMeteoriteSkill2, "Imp");

        // The volley has four hits with the factors 1, 1.5, 1.5 and 1.5, together 5.5, which makes
        // 550 at an attack of 100.
        Assert.InRange(1000 - fight["Imp"].HpController.Hp, 0.9 * 550, 1.1 * 550);
    }

    [Fact]
    public void No_hit_of_a_volley_is_meant_for_somebody_who_has_just_fallen()
    {
        using var fight = new TestFight()
            .Heroes(Fighter("Master", skills: [TentacleAttack, Move, MasterMeteoriteSkill2]))
            .Enemies(Fighter("Imp", health: 1), Fighter("Wolf", health: 1), Fighter("Bat", health: 1), Fighter("Toad", health: 1));
        // Four hits meet four enemies with 1 health each, so all of them fall only if no hit is
        // spent on one who is already dead.
        fight.Use("Master", MasterMeteoriteSkill2, "Imp");

        Assert.True(fight.Rounds.IsEnemyDead());
    }

    [Fact]
    public void Whoever_falls_in_the_middle_of_a_volley_starts_the_next_one_anew()
    {
        using var fight = new TestFight()
            .Heroes(Fighter("Master", health: 1, skills: [TentacleAttack, Move, MasterMeteoriteSkill2]))
            .Enemies(Fighter("Imp", skills: [TentacleAttack, Move, ChaamonTheAncientOne_Passive]));     // it strikes back
        List<float> hits = [];
        fight["Imp"].HpController.OnReceivedDamage.AddListener(info => hits.Add(info.AttackCoef));
        for (var volley = 0; volley < 2; volley++)
        {
            // Imp strikes back and kills Master, who has 1 health, during the volley, so he needs
            // reviving before the second one.
            fight["Master"].HpController.Revive(new CReviveInfo(null, fight["Master"]));
            fight.Use("Master", MasterMeteoriteSkill2, "Imp");
        }

        // The volley is carried through to its fourth hit although Master falls. If the count of
        // hits on Imp outlived him, the second volley would begin with 1.5 instead of 1.
        Assert.Equal([1, 1.5f, 1.5f, 1.5f, 1, 1.5f, 1.5f, 1.5f], hits);
    }

    [Fact]
    public void Nobody_dies_twice_of_a_hit_and_the_answer_to_it()
    {
        ESkillId[] strikesBack = [TentacleAttack, Move, ChaamonTheAncientOne_Passive];
        using var fight = new TestFight().Heroes(Fighter("Guard", skills: strikesBack)).Enemies(Fighter("Imp", health: 150, skills: strikesBack));
        List<float> deaths = [];
        fight["Imp"].HpController.OnDeath.AddListener(info => deaths.Add(info.AttackCoef));

        fight.Use("Guard", TentacleAttack, "Imp");

        // The first hit takes about 100 of the 150, so Imp lives to strike back, and Guard's
        // answer with the factor 1.25 kills him. A single entry means that OnDeath was raised only
        // once.
        Assert.Equal([1.25f], deaths);
    }

    [Fact]
    public void The_dead_are_driven_nowhere()
    {
        using var fight = new TestFight().Heroes(Fighter("Guard", health: 5, speed: 200), Fighter("Friend")).Enemies(Fighter("Imp"));
        // ToList keeps the places as they are now. A lazy Select would be evaluated only in the
        // assertion and would compare the later places with themselves.
        var places = fight.Everybody.Select(agent => agent.CombatPosition).ToList();
        fight.Give("Imp", "Guard", Bleed, power: 1);
        fight.Give("Imp", "Guard", ForcedMovement);                 // acts first

        fight.PlayTurn();

        Assert.True(fight["Guard"].HpController.IsDead);
        Assert.Equal(places, fight.Everybody.Select(agent => agent.CombatPosition));
    }

    [Fact]
    public void An_effect_can_take_the_place_of_the_skill()
    {
        using var fight = new TestFight().Heroes(Fighter("Guardian", skills: [TentacleAttack, Move, GuardianOfLightSkill2])).Enemies(Fighter("Imp"));

        fight.Use("Guardian", GuardianOfLightSkill2, "Imp");
        Assert.Equal(1000, fight["Imp"].HpController.Hp);
        // The first use gives Plague instead of doing damage, which is why the health is still
        // full.
        Assert.Equal([Plague], fight["Imp"].BuffController.Buffs.Select(buff => buff.Id));

        fight.Use("Guardian", GuardianOfLightSkill2, "Imp");
        // Plague is already there, so this time the skill itself hits, for 125 give or take a
        // tenth, and adds no second Plague.
        Assert.InRange(fight["Imp"].HpController.Hp, 1000 - 137.5, 1000 - 112.5);
        Assert.Single(fight["Imp"].BuffController.Buffs);
    }
}
