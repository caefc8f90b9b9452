using Client;
using ServerData;

namespace Scripts.Tests;

/// <summary>What a player owns and has done, for comparing what the game says with what the server keeps.</summary>
internal static class Progress
{
    public static string[] Describe(CPlayer player) => [Wallet(player), .. Heroes(player), .. Tasks(player), .. Passes(player)];

    /// <summary>Without the trophies: attacks take some while the game is closed.</summary>
    private static string Wallet(CPlayer player) =>
        string.Join(' ', Enum.GetValues<ECurrencyId>().Where(id => id != ECurrencyId.LeaguePoints).Select(id => $"{id}={player.PlayerCurrencies.GetValueCurrencyById(id)}"));

    private static string[] Tasks(CPlayer player)
    {
        var mission = player.ProgressionQuests.CurrentProgressionQuest;
        CQuest[] quests = [.. player.Quests.DailyQuests, .. player.Quests.WeeklyQuests, .. player.Quests.MonthlyQuests];
        return [$"Mission {mission.Index}: {mission.DoneTasksCount}/{mission.MaxTasksCount}, {mission.Claimed}",
            $"Season {player.HeroPassSeason.ActualSeason}, gift {player.DailyRewards.LastDailyRewardClaimed}, treasure {player.TreasureMap.CurrentOfferIndex}",
            .. quests.Select(quest => $"{quest.Type} {quest.IntId}: {quest.DoneTasksCount}/{quest.MaxTasksCount}, {quest.Claimed} {quest.IsClaimedVideoRewards}")];
    }

    private static string[] Passes(CPlayer player) =>
    [
        .. player.BattlePass.HeroPassQuests.Quests.Select(quest => $"{quest.GetId()}: {quest.DoneTasksCount}/{quest.MaxTasksCount}, {quest.Claimed}"),
        // The game clears a pass that is over at once, the server when the next one begins.
        .. new CPassRewards[] { player.BattlePass.HeroPassRewards, player.LeaguePassRewards }.Where(pass => pass.IsRunning).Select(pass =>
            $"{pass.PassId}: tier {pass.CurrentActiveRewardIndex}, {pass.CountPoints} points, {pass.HasDefaultPremium} {pass.HasExtraPremium}, "
            + string.Join(' ', pass.Rewards.Select(tier => $"{tier.IsComplete}/{tier.IsClaimedFreeReward}/{tier.IsClaimedVideoReward}/{tier.IsClaimedPremiumReward}"))),
    ];

    private static string[] Heroes(CPlayer player) =>
        [.. player.Heroes.HeroesList.Select(hero =>
            $"{hero.Uid} {hero.Id} {hero.Rank} {hero.Level} {hero.Xp} {hero.Power:0}: {string.Join(' ', hero.Equipment.Items.Select(item => $"{item.Rank}/{item.Level}"))}")];
}
