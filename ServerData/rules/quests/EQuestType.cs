namespace ServerData;

/// <summary>The lists of quests that start anew after a while.</summary>
public enum EQuestType
{
    None = 0,
    Daily = 1,
    Weekly = 2,
    Monthly = 3,
    Special = 4,
}
