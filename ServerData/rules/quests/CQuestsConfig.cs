namespace ServerData;

/// <summary>The daily, weekly, monthly and special quests.</summary>
public sealed class CQuestsConfig
{
}
