using ServerData;

namespace Client;

/// <summary>Where on the map the player is: among the acts of a difficulty, or among the dungeons.</summary>
public sealed class CActSelectState(CPlayer player)
{
    private CPlayerGameModes GameModes => player.GameModes;

    /// <summary>None before the first <see cref="Enter"/>.</summary>
    public EGameMode GameMode { get; private set; }

    /// <summary>None for the dungeons.</summary>
    public CCampaignDifficulty? Difficulty { get; private set; }

    /// <summary>The act that the map shows first. None while all are locked.</summary>
    public CDungeon? Dungeon { get; set; }

    public CDungeon[] Dungeons => Difficulty?.Chapters.Dungeons ?? (CDungeon[])GameModes.ItemDungeons.Dungeons.Dungeons;

    /// <summary>The first act that can be fought in and is not completed.</summary>
    public CDungeon? NextDungeon => Difficulty == null ? null : Array.Find(Dungeons, dungeon => dungeon is { IsUnlocked: true, IsCompleted: false });

    public CLevelSelectStarRewardsData Rewards => Difficulty is { Chapters: var chapters }
        ? CActSelectModel.GetRewards(chapters.RewardStars, chapters.StarsCount)
        : CActSelectModel.GetRewards(GameModes.ItemDungeons.Dungeons.RewardStars, GameModes.ItemDungeons.Dungeons.StarsCount);

    /// <summary>Without a given place, the player is where the last fight was, or as far as the way is open.</summary>
    public void Enter(EGameMode gameMode, CDungeon? dungeon, CCampaignDifficulty? difficulty)
    {
        GameMode = gameMode;
        if (gameMode == EGameMode.ItemDungeons)
            (Difficulty, Dungeon) = (null, dungeon ?? GameModes.ItemDungeons.GetLastPlayedDungeon());
        else if (difficulty != null)
            (Difficulty, Dungeon) = (difficulty, dungeon is { IsUnlocked: true } ? dungeon : null);
        else if (player.CurrentFightInfo.Chapter != null)
            (Difficulty, Dungeon) = (GameModes.GetLastPlayedDifficulty(gameMode), GameModes.Campaign.GetLastPlayedDungeon());
        else
            ChangeDifficulty(Array.FindLast(GameModes.Campaign.Difficulties, known => known.IsUnlocked)!);
    }

    public void ChangeDifficulty(CCampaignDifficulty difficulty) =>
        (Difficulty, Dungeon) = (difficulty, Array.FindLast(difficulty.Chapters.Dungeons, chapter => chapter.IsUnlocked));
}
