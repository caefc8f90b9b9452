using Client;
using Engine;
using ServerData;

namespace Scripts.Tests;

/// <summary>Pictures of what the player sees and works with in a fight, in three sizes of the window.</summary>
[Collection("Engine")]
public sealed class HudPictureTests
{
    private static readonly (int Width, int Height)[] Windows = [(1280, 720), (1024, 768), (1600, 720)];

    [WindowFact]
    public void A_fight_is_played_by_hand()
    {
        using var played = new PlayedFight(window: true);
        played.Enter(played.Stage(ECampaignChapterId.Chapter2, 5));
        played.AwaitTurn();
        played.Run.Run(seconds: 0.5f);
        Shoot(played, "Fight turn");

        played.Run.Press(Key.Escape);
        played.Run.Run(seconds: 1);
        Shoot(played, "Fight pause");
    }

    [WindowFact]
    public void Results_can_be_seen()
    {
        using var played = new PlayedFight(window: true, level: 14);
        End(played, played.Stage(ECampaignChapterId.Chapter2, 5), isWon: true);
        Shoot(played, "Fight victory");

        End(played, played.Stage(ECampaignChapterId.Chapter2, 6), isWon: false);
        Shoot(played, "Fight defeat hints");
        played.Game.Click("close");
        Shoot(played, "Fight defeat");
    }

    private static void End(PlayedFight played, CStage stage, bool isWon)
    {
        played.Enter(stage);
        played.AwaitTurn();
        if (isWon)
            played.Fight.CompleteStage();
        else
            played.Fight.LoseStage();
        played.Run.Run(seconds: 7);
    }

    private static void Shoot(PlayedFight played, string name)
    {
        foreach (var (width, height) in Windows)
        {
            played.Run.Resize(width, height);
            played.Run.Step(3);
            played.Run.Shot($"{name} {width}");
        }
        played.Run.Resize(Windows[0].Width, Windows[0].Height);
        played.Run.Step(2);
    }
}
