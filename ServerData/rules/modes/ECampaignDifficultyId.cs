namespace ServerData;

/// <summary>The four runs through the campaign, from easy to hard.</summary>
public enum ECampaignDifficultyId
{
    None = 0,
    Normal = 1,
    Hard = 2,
    Nightmare = 3,
    Hell = 4,
}
