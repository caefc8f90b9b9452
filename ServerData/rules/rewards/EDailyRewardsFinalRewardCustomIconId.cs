namespace ServerData;

/// <summary>The big picture at the end of a row of daily rewards.</summary>
public enum EDailyRewardsFinalRewardCustomIconId
{
    None = 0,
    Sprator = 1,
    EpicScroll = 2,
}
