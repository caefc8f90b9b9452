/*
 * Plays fights through PlayedFight in a window and takes pictures at chosen moments: the player's
 * turn, a chosen move, the pause and the results. The tests make no assertions of their own; what
 * can fail is a wait, a lookup or a step on the way to a picture. End brings a campaign stage to a
 * forced result and waits for its menu, and Shoot then repeats the picture in each size.
 */
using Client;
using Engine;
using ServerData;

namespace Scripts.Tests;

/// <summary>Pictures of what the player sees and works with in a fight and after it, in three sizes of the window.</summary>
[Collection("Engine")]
public sealed class HudPictureTests
{
    /// <summary>
    /// The widths must differ, because Shoot puts only the width into a picture's name. The last
    /// size stays in force for the steps that follow a picture.
    /// </summary>
    private static readonly (int Width, int Height)[] Windows = [(1024, 768), (1600, 720), (1280, 720)];

    [WindowFact]
    public void A_fight_is_played_by_hand()
    {
        using var played = new PlayedFight(window: true);
        played.Enter(played.Stage(ECampaignChapterId.Chapter2, 5));
        played.AwaitTurn();
        Shoot(played, "Fight turn");
        var skills = played.Run.Find<CHud>().Skills;
        var step = Array.Find(skills.SkillButtons, button => button.CurrentSkill is CIntentionalMoveSkill)!;
        step.Click.Raise();
        step.ShowDescription();
        Shoot(played, "Fight move");

        played.Run.Press(Key.Escape);
        played.AwaitMenu(EMenuId.PauseMenu);
        Shoot(played, "Fight pause");
    }

    [WindowFact]
    public void Results_can_be_seen()
    {
        // PlayedFight calls this after its own defaults, so the list replaces its 100 energy,
        // which is therefore named here again.
        using var played = new PlayedFight(
            wishes => wishes.defaultCurrencies = [new() { id = ECurrencyId.PlayerXp, value = 1_800 }, new() { id = ECurrencyId.Energy, value = 100 }],
            level: 9, window: true);
        End(played, played.Stage(ECampaignChapterId.Chapter2, 5), isWon: true, EMenuId.FightResultMenu);
        Shoot(played, "Fight victory");
        End(played, played.Stage(ECampaignChapterId.Chapter2, 6), isWon: false, EMenuId.DefeatStageHintMenu);
        Shoot(played, "Fight hints");
        played.Game.Click("table/close");
        Shoot(played, "Fight defeat");

        played.EnterArena();
        played.Fight.CompleteStage();
        played.AwaitMenu(EMenuId.FightResultMenu);
        Shoot(played, "Fight arena victory");
        played.EnterArena();
        played.Fight.LoseStage();
        played.AwaitMenu(EMenuId.FightResultMenu);
        Shoot(played, "Fight arena defeat");
    }

    private static void End(PlayedFight played, CStage stage, bool isWon, EMenuId menu)
    {
        played.Enter(stage);
        played.AwaitTurn();
        if (isWon)
            played.Fight.CompleteStage();
        else
            played.Fight.LoseStage();
        played.AwaitMenu(menu);
    }

    private static void Shoot(PlayedFight played, string name)
    {
        foreach (var (width, height) in Windows)
        {
            // The frames come between the new size and the picture, so that the game has run at
            // that size before it is shot.
            played.Run.Resize(width, height);
            played.Run.Step(2);
            played.Run.Shot($"{name} {width}");
        }
    }
}
