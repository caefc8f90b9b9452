using ServerData;

namespace Scripts.Tests;

/// <summary>Pictures of what the player sees and works with in a fight.</summary>
[Collection("Engine")]
public sealed class HudPictureTests
{
    [WindowFact]
    public void A_fight_is_played_by_hand()
    {
        using var played = new PlayedFight(window: true);
        played.Enter(played.Stage(ECampaignChapterId.Chapter2, 5));
        played.AwaitTurn();
        played.Run.Run(seconds: 0.5f);
        played.Run.Shot("Hud turn");
    }
}
