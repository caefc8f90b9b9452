using Client;
using ServerData;

namespace Scripts.Tests;

/// <summary>Fights played by hand, with nothing but the mouse and the keyboard.</summary>
[Collection("Engine")]
public sealed class HudTests
{
    [Fact]
    public void The_player_strikes_whom_he_clicks_and_steps_to_a_free_place()
    {
        using var played = new PlayedFight(level: 12, party: EHeroId.Samurai);
        played.Enter(played.Stage(ECampaignChapterId.Chapter1, 6));
        played.AwaitTurn();
        var hero = played.Fight.CurrentAgent;
        var target = (CGameAgent)played.Hand.PossibleTargets[0];
        played.Run.Click(target.ClickPosition);
        played.Run.RunUntil(() => target.HpController.HpPercent < 1, within: 10);

        played.AwaitTurn();
        hero = played.Fight.CurrentAgent;
        var row = played.Run.Find<CHud>().Skills;
        var step = Array.Find(row.SkillButtons, button => button.CurrentSkill is CIntentionalMoveSkill)!;
        step.Click.Raise();
        var place = played.Hand.PossibleTargets.OfType<CCombatPosition>().First(position => position.CurrentAgent == null);
        played.Run.Click(place.ClickPosition);
        played.Run.RunUntil(() => hero.CombatPosition == place, within: 10);
    }
}
