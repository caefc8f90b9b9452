namespace ServerData;

/// <summary>Four difficulties of seven chapters with ten stages each.</summary>
public sealed class CCampaignConfig
{
}
