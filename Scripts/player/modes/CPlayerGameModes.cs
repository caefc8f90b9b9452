/*
 * Owns the player's four game modes and hands each its part of the saved progress. The lookups by
 * EGameMode let callers treat modes alike: Get returns the mode's own object, while the methods
 * for the last played stage, dungeon and difficulty answer with -1 or null where a mode has no
 * such thing. The arena, for example, is returned by Get but has no last played dungeon.
 */
using ServerData;

namespace Client;

/// <summary>How far the player has come everywhere.</summary>
public sealed class CPlayerGameModes(
    CPlayer player, CAnalytics analytics, IReward.Factory rewardFactory, CHero.Factory heroFactory, CServerHits serverHits, CPlayTimeCounter playTimeCounter)
{
    /// <summary>
    /// The four modes are made once and have no setter, so a reference to one stays good for the
    /// life of this object.
    /// </summary>
    public CTutorial Tutorial { get; } = new(rewardFactory, player);
    public CCampaign Campaign { get; } = new(analytics, rewardFactory, player);
    public CItemDungeons ItemDungeons { get; } = new(player, analytics, rewardFactory);
    public CArena Arena { get; } = new(player, heroFactory, rewardFactory, serverHits, playTimeCounter, analytics);

    /// <summary>
    /// Progress is loaded into the existing modes instead of building new ones.
    /// </summary>
    public void SetupTransportData(CPlayerGameModesTransportData data)
    {
        Tutorial.SetupTransportData(data.Tutorial);
        Campaign.SetupTransportData(data.Campaign);
        ItemDungeons.SetupTransportData(data.ItemDungeons);
        Arena.SetupTransportData(data.Arena);
    }

    /// <returns>None where the player has nothing to choose.</returns>
    public CPlayerGameMode? Get(EGameMode gameMode) => gameMode switch
    {
        EGameMode.Campaign => Campaign,
        EGameMode.ItemDungeons => ItemDungeons,
        EGameMode.Arena => Arena,
        _ => null,
    };

    /// <returns>-1 for modes without dungeons.</returns>
    public int GetLastPlayedStageIndex(EGameMode gameMode) => gameMode switch
    {
        EGameMode.Campaign => Campaign.LastPlayedStageIndex,
        EGameMode.ItemDungeons => ItemDungeons.LastPlayedStageIndex,
        _ => -1,
    };

    /// <returns>None for modes without dungeons.</returns>
    public CDungeon? GetLastPlayedDungeon(EGameMode gameMode) => gameMode switch
    {
        EGameMode.Campaign => Campaign.GetLastPlayedDungeon(),
        EGameMode.ItemDungeons => ItemDungeons.GetLastPlayedDungeon(),
        _ => null,
    };

    /// <returns>None outside the campaign.</returns>
    public CCampaignDifficulty? GetLastPlayedDifficulty(EGameMode gameMode) =>
        gameMode == EGameMode.Campaign ? Campaign.GetDifficulty(Campaign.LastPlayedDifficultyId) : null;
}
