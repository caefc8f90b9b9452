using ServerData;

namespace Server;

/// <summary>What the player gets for coming back each day.</summary>
public sealed class DailyRewards(Player player) : PlayerPart(player)
{
    /// <summary>Who has won this stage gets daily rewards.</summary>
    private static readonly StagePlace OpeningStage = StagePlace.First with { Index = 5 };

    /// <summary>The number of the last reward; 0 before the first.</summary>
    public int LastNumber { get; private set; }

    public int LastDay { get; private set; }

    public Gain Claim()
    {
        // The last seconds before midnight still belong to the day that ends.
        var today = LastDay < Player.Now.Day ? Player.Now.Day : Player.Now.Ahead.Day;
        Refusal.Unless(Player.Stages.IsCompleted(OpeningStage) && today != LastDay);
        Refusal.Unless(CGameValuesConfig.DailyRewards.TryGetDailyReward(LastNumber + 1, out var reward));
        LastNumber++;
        LastDay = today;
        return Player.Receive(reward!);
    }

    public CDailyRewardsTransportData ToRecord() => new(LastNumber, Player.Now.Date.AddDays(Math.Max(LastDay - Player.Now.Day, -Player.Now.Day)));
}
