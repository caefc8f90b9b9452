/*
 * Enters fights through PlayedFight, acts as a player would, by clicks, keys and the buttons'
 * Click events, and checks what the fight and its display make of it. Most tests first wait with
 * AwaitTurn, because skills and targets can be chosen only once the hand has a selected skill.
 * Time passes only while the test steps the run, so each wait is counted on the run's clock. The
 * tests search the engine's static object list, and the shared collection keeps xUnit from running
 * them beside other engine tests.
 */
using System.Numerics;
using Client;
using Engine;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

/// <summary>Fights played by hand, with nothing but the mouse and the keyboard.</summary>
[Collection("Engine")]
public sealed class HudTests
{
    /// <summary>
    /// The two RunUntil calls are the checks here: the target must lose health, and the hero must
    /// reach the clicked place, each within 10 seconds.
    /// </summary>
    [Fact]
    public void The_player_strikes_whom_he_clicks_and_steps_to_a_free_place()
    {
        using var played = new PlayedFight(level: 12, party: EHeroId.Samurai);
        played.Enter(played.Stage(ECampaignChapterId.Chapter1, 6));
        played.AwaitTurn();
        var hero = played.Fight.CurrentAgent;
        // The skill that is selected when the turn begins must aim at fighters, or this cast
        // throws.
        var target = (CGameAgent)played.Hand.PossibleTargets[0];
        played.Run.Click(target.ClickPosition);
        played.Run.RunUntil(() => target.HpController.HpPercent < 1, within: 10);

        // The strike ends the turn, so the hand must get a new one before another skill can be
        // chosen.
        played.AwaitTurn();
        hero = played.Fight.CurrentAgent;
        var row = played.Run.Find<CHud>().Skills;
        var step = Array.Find(row.SkillButtons, button => button.CurrentSkill is CIntentionalMoveSkill)!;
        step.Click.Raise();
        // With the move skill chosen, the targets are places instead of fighters. Occupied ones
        // are passed over, since the test wants a free one.
        var place = played.Hand.PossibleTargets.OfType<CCombatPosition>().First(position => position.CurrentAgent == null);
        played.Run.Click(place.ClickPosition);
        played.Run.RunUntil(() => hero.CombatPosition == place, within: 10);
    }

    [Fact]
    public void What_places_give_is_told_above_them_also_after_the_window_has_changed()
    {
        using var played = new PlayedFight();
        played.Enter(played.Stage(ECampaignChapterId.Chapter1, 6));
        played.AwaitTurn();
        var row = played.Run.Find<CHud>().Skills;
        var step = Array.Find(row.SkillButtons, button => button.CurrentSkill is CIntentionalMoveSkill)!;
        step.Click.Raise();
        played.Run.Resize(1600, 720);
        played.Run.Step(2);
        // These are the places as they stand after the resize, with the move skill chosen before
        // it.
        var places = Places();

        // Choosing another skill and then the move again has the descriptions set out afresh in
        // the new window size, which gives the positions to compare with.
        row.SkillButtons[0].Click.Raise();
        step.Click.Raise();
        // Without this count, two empty lists would be equal and the next check would prove
        // nothing.
        Assert.Equal(3, places.Length);
        Assert.Equal(places, Places());

        // Rounding to whole units hides tiny shifts, so 2.3 and 2.4 both count as 2. Sorting by X
        // makes the comparison independent of the order in which FindAll gives the objects.
        Vector3[] Places() => [.. Objects.FindAll<CHudRoleDescription>().Select(description => Vector3.Round(description.Transform.Position)).OrderBy(place => place.X)];
    }

    /// <summary>Each skill that cannot be chosen tells what it does, and goes on doing so until something else is clicked.</summary>
    [Fact]
    public void Whoever_has_read_about_one_skill_chooses_another_with_one_click()
    {
        using var played = new PlayedFight(party: EHeroId.Hellborn);
        played.Enter(played.Stage(ECampaignChapterId.Chapter1, 6));
        played.AwaitTurn();
        var row = played.Run.Find<CHud>().Skills;
        // A passive skill cannot be selected, so the click opens its description instead. The
        // party is a Hellborn because this search needs a hero with such a skill.
        Array.Find(row.SkillButtons, button => button.CurrentSkill is CPassiveSkill)!.Click.Raise();
        Assert.True(row.SkillDescription.IsActive);

        var step = Array.Find(row.SkillButtons, button => button.CurrentSkill is CIntentionalMoveSkill)!;
        step.Click.Raise();
        Assert.True(step.IsSelected);
        Assert.False(row.SkillDescription.IsActive);
    }

    [Fact]
    public void Escape_stops_the_fight_until_the_player_goes_on_or_leaves()
    {
        using var played = new PlayedFight();
        played.Enter(played.Stage(ECampaignChapterId.Chapter2, 5), autoplay: true);
        // Waits until the fight is truly under way, so that a standstill later on means something.
        // An empty place in the group gives null, and null < 1 is false, so it does not count as a
        // hit enemy.
        played.Run.RunUntil(() => played.Fight.CurrentRound == 1 && played.Fight.RoundInfo.EnemyGroup.Any(enemy => enemy?.HpController.HpPercent < 1), within: 60);
        played.Run.Press(Key.Escape);
        played.AwaitMenu(EMenuId.PauseMenu);
        var state = Describe();
        played.Run.Run(seconds: 5);
        Assert.Equal(state, Describe());

        played.Game.Click("continue");
        played.Run.Run(seconds: 5);
        Assert.NotEqual(state, Describe());
        played.Run.Press(Key.Escape);
        played.AwaitMenu(EMenuId.PauseMenu);

        // Until the server has answered, the fight that he has left stands still, and nobody can stop it once more.
        played.Game.AnswerLater(seconds: 4);
        // Leaving asks the server, whose answer is held back for 4 seconds. Both presses of Escape
        // below fall into that gap.
        played.Game.Click("back");
        played.Run.Press(Key.Escape);
        played.Run.Run(seconds: 1);
        played.Run.Press(Key.Escape);
        played.Run.Run(seconds: 1);
        // Only 2 of the 4 seconds have passed, so the result menu is not due yet and an open menu
        // here could only be one that Escape has called up.
        Assert.Empty(played.Run.Find<CGameMenuManager>().OpenedMenus);
        played.AwaitMenu(EMenuId.FightResultMenu);
        Assert.Equal(EFightFinishType.Leave, played.Run.Find<CFightResultMenu>().FightFinishType);
        Assert.False(played.Run.Find<CHud>().GetRootCanvas().Enabled);

        // Puts health and position of each fighter and the round into one text, so that a single
        // comparison notices any change among them. Empty places leave blanks.
        string Describe() => string.Join(' ', played.Fight.RoundInfo.EnemyGroup.Concat(played.Fight.RoundInfo.PlayerGroup)
            .Select(fighter => $"{fighter?.HpController.Hp} {fighter?.Transform.Position}").Append($"{played.Fight.CurrentRound}"));
    }

    /// <summary>Meanwhile the enemies have come, who stand still.</summary>
    [Fact]
    public void A_party_on_its_way_keeps_step_when_the_player_changes_the_speed()
    {
        using var played = new PlayedFight(level: 12, party: EHeroId.Samurai);
        // There is no AwaitTurn here on purpose: the party must still be running when the speed
        // changes. Single below relies on the party of one.
        played.Enter(played.Stage(ECampaignChapterId.Chapter1, 6));
        var figure = played.Fight.RoundInfo.PlayerGroup.OfType<CGameAgent>().Single().Model!.Animator!;
        var steps = figure.GetFloat(Animator.Hash("RunMultiplier"));
        played.Fight.TimeController.SetNextTimescaleIndex();
        // Enter starts at speed index 0, and the next index is expected to be twice as fast, so
        // the running animation must double as well.
        Assert.Equal(2 * steps, figure.GetFloat(Animator.Hash("RunMultiplier")), 1e-4f);
    }

    [Fact]
    public void Words_that_spring_up_beside_each_other_can_all_be_read()
    {
        using var played = new PlayedFight(level: 12, party: EHeroId.Samurai);
        played.Enter(played.Stage(ECampaignChapterId.Chapter1, 6));
        played.AwaitTurn();
        var place = played.Fight.CurrentAgent.Transform.Position;
        var texts = played.Run.Find<CQrFloatingTextController>();
        // Each word starts only 0.1 to the right of the last and 0.05 above it, close enough to
        // overlap unless the controller moves them apart. ToArray adds the four words at once and
        // only once; a lazy query would add them again at each pass.
        var words = new[] { "Weak Critical!", "Counter!", "250", "Resisted" }.Select((word, i) =>
            texts.AddText((int)EFloatingText.NeutralCritical, word, place + new Vector3(0.1f * i, 0.05f * i, 0))).Select(part => part.Object.GetInChildren<Label>()!).ToArray();
        // Looks six times, from 0.1 to 0.6 seconds, because the words may move and meet after they
        // have appeared.
        for (var look = 0; look < 6; look++)
        {
            played.Run.Run(seconds: 0.1f);
            // Skip(i + 1) takes each pair once: four words give 3 + 2 + 1 = 6 pairs.
            foreach (var (a, b) in words.SelectMany((a, i) => words.Skip(i + 1).Select(b => (a, b))))
            {
                // Dividing by the canvas scale brings the distance into the units of the preferred
                // sizes.
                var distance = Vector3.Abs(a.Transform.Position - b.Transform.Position) / a.Canvas!.ScaleFactor;
                // One direction is enough. Words 100 and 60 wide are apart from 79 units sideways,
                // or at any width from 80 percent of the first one's height.
                Assert.True(distance.X >= (a.PreferredWidth + b.PreferredWidth) / 2 - 1 || distance.Y >= a.PreferredHeight * 0.8f, $"{a.Text} and {b.Text} after {look}: {distance}");
            }
        }
    }

    [Fact]
    public void The_picture_of_a_passive_skill_fades_with_its_name_and_does_not_come_back_beside_another_word()
    {
        using var played = new PlayedFight(party: EHeroId.Hellborn);
        played.Enter(played.Stage(ECampaignChapterId.Chapter1, 6));
        played.AwaitTurn();
        var hero = played.Fight.CurrentAgent;
        var texts = played.Run.Find<CQrFloatingTextController>();
        texts.AddText(EFloatingText.Passives, "Flashpoint", hero.Transform.Position, hero.SkillController.Skills[0].BaseSkillConfig.Icon);
        // Labels are found through the active part with this id, and Single demands that just one
        // such part is showing.
        var part = Objects.FindAll<CQrFloatingTextPart>().Single(part => part.Id == (int)EFloatingText.Passives && part.Object.ActiveInHierarchy);
        var (word, picture) = (part.Object.GetInChildren<Label>()!, part.Object.GetInChildren<Image>()!);
        played.Run.Run(seconds: 0.8f);
        Assert.InRange(word.Alpha, 0, 0.9f);
        Assert.Equal(word.Alpha, picture.Color.A);
        // Proves that the picture was shown at all, without which the zero size at the end would
        // mean nothing.
        Assert.True(picture.Rectangle.SizeDelta.X > 0);

        played.Run.Run(seconds: 0.5f);
        texts.AddText(EFloatingText.Passives, "Resisted", hero.Transform.Position, null);
        // The label was taken from the first part, so finding the new word in it shows that the
        // same part is used again. Only then does the next line tell that the old picture is gone.
        Assert.Equal("Resisted", word.Text);
        Assert.Equal(Vector2.Zero, picture.Rectangle.SizeDelta);
    }
}
