namespace ServerData;

/// <summary>The chapters of the campaign, the same in every difficulty.</summary>
public enum ECampaignChapterId
{
    None = 0,
    Chapter1 = 1,
    Chapter2 = 2,
    Chapter3 = 3,
    Chapter4 = 4,
    Chapter5 = 5,
    Chapter6 = 6,
    Chapter7 = 7,
}
