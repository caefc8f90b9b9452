namespace Client;

public partial class CRewardView
{
    /// <summary>The screen that shows a reward.</summary>
    public enum ELocation
    {
        None = 0,
        Shop = 1,
        Trader = 2,
        Quests = 3,
        DailyReward = 4,
        HeroPass = 5,
    }
}
