/*
 * Plays turns in which no player chooses, and tells from the health left behind or from
 * LastUsedSkill what the fighter did. With a speed of 200 against 1 the tested hero is the one who
 * acts in these turns, so the state before each PlayTurn decides his choice.
 */
using static Scripts.Tests.TestFight;
using static ServerData.ESkillId;

namespace Scripts.Tests;

/// <summary>What fighters do when nobody tells them.</summary>
[Collection("Engine")]
public sealed class AiTests
{
    [Fact]
    public void They_strike_down_the_toughest_of_those_who_fall_at_once_unless_the_player_has_marked_another()
    {
        using var fight = new TestFight()
            .Heroes(Fighter("Guard", speed: 200))
            .Enemies(Fighter("Healthy", speed: 1), Fighter("Dying", health: 10, speed: 1), Fighter("Weak", health: 50, speed: 1));

        fight.PlayTurn();

        // A hit takes about 100, so Dying with 10 and Weak with 50 would both fall; Weak has more
        // health and is chosen.
        Assert.Equal((1000, 10), (fight["Healthy"].HpController.Hp, fight["Dying"].HpController.Hp));
        Assert.True(fight["Weak"].HpController.IsDead);

        // Dying could still be felled at once, so only the mark explains a hit on Healthy.
        fight.Player.PrefferedTarget = fight["Healthy"];
        fight.PlayTurn();
        Assert.True(fight["Healthy"].HpController.Hp < 1000);
    }

    [Fact]
    public void They_help_first_and_only_where_help_is_needed()
    {
        using var fight = new TestFight()
            .Heroes(Fighter("Chef", speed: 200, skills: [TentacleAttack, Move, IngeniousMasterChefSkill1, IngeniousMasterChefSkill2]), Fighter("Guard", speed: 1), Fighter("Friend", health: 10, speed: 1))
            .Enemies(Fighter("Imp", speed: 1));
        string? Used()
        {
            fight.PlayTurn();
            return fight["Chef"].SkillController.LastUsedSkill?.BaseSkillConfig.Id.ToString();
        }

        Assert.Equal(nameof(TentacleAttack), Used());

        fight.Use("Imp", TentacleAttack, "Guard");
        fight.Use("Imp", TentacleAttack, "Guard");
        fight.Use("Imp", TentacleAttack, "Friend");
        // The hit killed Friend, so reviving him comes before healing Guard, who is down to about
        // 800.
        Assert.Equal(nameof(IngeniousMasterChefSkill2), Used());
        Assert.Equal(10, fight["Friend"].HpController.Hp);

        Assert.Equal(nameof(IngeniousMasterChefSkill1), Used());
        Assert.InRange(fight["Guard"].HpController.Hp, 900, 950);
    }
}
