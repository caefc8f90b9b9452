/*
 * Plays the player's part in a fight by selecting skills and passing clicks to OnTargetClicked.
 * BeginTurn switches autoplay off, starts the next fighter's turn as a routine and selects a
 * skill; the test then clicks and steps the game until the turn is done or the places have
 * changed. While autoplay is on, the same clicks set or clear the preferred target instead.
 */
using Client;
using Engine;
using ServerData;
using static Scripts.Tests.TestFight;
using static ServerData.ESkillId;

namespace Scripts.Tests;

/// <summary>The player's own hand.</summary>
[Collection("Engine")]
public sealed class ControlTests
{
    [Fact]
    public void A_hero_waits_until_the_player_clicks_on_somebody_whom_the_skill_can_hit()
    {
        using var fight = new TestFight().Heroes(Fighter("Guard", speed: 200), Fighter("Friend", speed: 1)).Enemies(Fighter("Imp", speed: 1), Fighter("Ghost", speed: 1));
        var turn = BeginTurn(fight, TentacleAttack);
        Assert.Equal([fight["Imp"], fight["Ghost"]], fight.Player.PossibleTargets);

        // The attack cannot hit a friend, so this click is ignored and the turn is still open ten
        // steps later.
        fight.Player.OnTargetClicked((ITargetable)fight["Friend"]);
        fight.Game.Step(10);
        Assert.False(turn.IsDone);

        fight.Player.OnTargetClicked((ITargetable)fight["Ghost"].CombatPosition!);          // stands for the one on it
        fight.Game.RunUntil(() => turn.IsDone, within: 5);

        Assert.Equal((1000, true), (fight["Imp"].HpController.Hp, fight["Ghost"].HpController.Hp < 1000));
        Assert.Null(fight.Player.SelectedSkill);
    }

    [Fact]
    public void A_click_on_a_friend_can_mean_his_place()
    {
        using var fight = new TestFight().Heroes(Fighter("Guard", speed: 200), Fighter("Friend", speed: 1)).Enemies(Fighter("Imp", speed: 1));
        // Both places are kept from before the move, because CombatPosition changes with it.
        var (mine, his) = (fight["Guard"].CombatPosition, fight["Friend"].CombatPosition);
        BeginTurn(fight, Move);

        fight.Player.OnTargetClicked((ITargetable)fight["Friend"]);
        fight.Game.RunUntil(() => fight["Friend"].CombatPosition == mine, within: 5);

        Assert.Same(his, fight["Guard"].CombatPosition);
    }

    [Fact]
    public void A_hero_whom_the_game_takes_over_may_be_gone_when_the_player_goes_on_himself()
    {
        using var fight = new TestFight().Heroes(Fighter("Guard", speed: 200), Fighter("Friend", speed: 190)).Enemies(Fighter("Imp", speed: 1));
        var turn = BeginTurn(fight, TentacleAttack);
        fight.Player.SetAutoplay(true);
        fight.Game.RunUntil(() => turn.IsDone, within: 5);
        // Guard took the last turn by autoplay and is now killed, returned to the pool and struck
        // from the group. SetAllAgents comes after his slot is emptied, so that it no longer finds
        // him there. The next turn then falls to Friend, and choosing targets must not trip over
        // Guard.
        var party = fight.Rounds.RoundInfo.PlayerGroup;
        fight["Guard"].HpController.ForceKill();
        fight["Guard"].ReturnToPool();
        party[Array.IndexOf(party, fight["Guard"])] = null;
        fight.Rounds.SetAllAgents();

        BeginTurn(fight, TentacleAttack);

        Assert.Equal([fight["Imp"]], fight.Player.PossibleTargets);
    }

    [Fact]
    public void Nobody_has_to_choose_when_no_enemy_is_left()
    {
        using var fight = new TestFight().Heroes(Fighter("Guard"), Fighter("Friend")).Enemies(Fighter("Imp"));
        fight.Player.SetAutoplay(false);
        fight["Imp"].HpController.ForceKill();
        fight.Provider.AddExtraAction();

        // The turn must be over as soon as it is started: no step is run and no click is given,
        // though an extra action has been added.
        var turn = fight.Provider.PoolManager.Run(fight.Rounds.RoundInfo.DoTurn());

        Assert.True(turn.IsDone);
    }

    [Fact]
    public void While_the_game_plays_clicks_mark_living_enemies()
    {
        using var fight = new TestFight().Heroes(Fighter("Guard")).Enemies(Fighter("Imp"), Fighter("Ghost"));
        CGameAgent? Click(string name)
        {
            fight.Player.OnTargetClicked((ITargetable)fight[name]);
            return fight.Player.PrefferedTarget;
        }

        Assert.Null(Click("Guard"));
        Assert.Same(fight["Imp"], Click("Imp"));
        Assert.Same(fight["Ghost"], Click("Ghost"));
        fight["Imp"].HpController.ForceKill();
        // A click on the dead marks nobody and leaves the earlier mark in place.
        Assert.Same(fight["Ghost"], Click("Imp"));
        // A second click on the marked enemy takes the mark away.
        Assert.Null(Click("Ghost"));

        // Sets the mark again, so that switching autoplay off has something to clear.
        Click("Ghost");
        fight.Player.SetAutoplay(false);
        Assert.Null(fight.Player.PrefferedTarget);
    }

    /// <summary>
    /// Expects the next fighter in turn to be a hero who can use the skill at that moment, hence
    /// the high speeds in the tests that call it. The returned routine is still running and waits
    /// for a target.
    /// </summary>
    private static Routine BeginTurn(TestFight fight, ESkillId skill)
    {
        // Help and hints depend on whether it is the round of a boss.
        fight.Game.Find<CFightController>().Stage = fight.Game.Resolve<CPlayer>().GameModes.Campaign.Difficulties[0].Chapters.Get(ECampaignChapterId.Chapter1).Stages[0];
        fight.Player.SetAutoplay(false);
        fight.Rounds.CalculateNextTurn();
        var turn = fight.Provider.PoolManager.Run(fight.Rounds.RoundInfo.DoTurn());
        // The turn gets ten steps to come to the point where the player chooses; the skill is
        // selected only after that.
        fight.Game.Step(10);
        fight.Player.SetSkillSelected(fight.Actor.SkillController.UsableSkills.Find(usable => usable.BaseSkillConfig.Id == skill));
        return turn;
    }
}
