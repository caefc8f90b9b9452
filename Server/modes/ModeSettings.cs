/*
 * Holds a player's last choices for one game mode: StartFight sets the place and the multi-battle,
 * Follow takes over speed and autoplay when a fight ends, and Stages puts them all into its
 * records.
 */
using ServerData;

namespace Server;

/// <summary>What a player last chose in a game mode.</summary>
public sealed class ModeSettings
{
    public StagePlace LastPlayed { get; set; }
    public bool UseAutoplay { get; set; }
    public int SpeedIndex { get; set; }
    public int MultiBattleSpeedIndex { get; set; }

    /// <summary>Null before the first multi-battle.</summary>
    public MultiBattle? MultiBattle { get; set; }

    public void Follow(CFightResultInfoTransportData result, bool isMultiBattle)
    {
        // Each kind of fight keeps its own speed, and a multi-battle leaves the autoplay choice
        // alone.
        if (isMultiBattle)
            MultiBattleSpeedIndex = result.SpeedIndex;
        else
            (UseAutoplay, SpeedIndex) = (result.UseAutoplay, result.SpeedIndex);
    }
}

/// <summary>The last run of fights in a row, and where it began.</summary>
public sealed record MultiBattle(CBaseMultiBattleSettingsTransportData Settings, StagePlace Place)
{
    public CMultiBattleTransportData ToRecord()
    {
        var isCampaign = Place.GameMode == EGameMode.Campaign;
        // Only the fields of the place's own mode are filled. Stage 3 of an item dungeon gives a
        // default chapter, campaign index 0 and item dungeon index 3.
        return new CMultiBattleTransportData(
            Settings.CountFights, Settings.UseCrystalsToAutoRefillEnergy, Settings.StopMultiBattleWhenYouLoseFight,
            Settings.StopMultiBattleWhenAllHeroesReachMaxLevel, Place.DifficultyId,
            isCampaign ? (ECampaignChapterId)Place.DungeonId : default, isCampaign ? default : (EItemDungeonId)Place.DungeonId,
            isCampaign ? Place.Index : 0, isCampaign ? 0 : Place.Index);
    }
}
