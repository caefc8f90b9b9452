/*
 * Turns stages, heroes and gifts into requests and sends them through a TestPlayer. Begin and End
 * translate the same StagePlace into the two halves of a fight: Start sends the first, Win sends
 * both, and a test that wants something unusual builds the requests itself. No fight is played
 * here; its result is merely reported. The answers leave player.State as it was until the next
 * connection, which the Give for heroes makes by itself.
 */
using ServerData;
using VornEngine;

namespace Server.Tests;

/// <summary>What the game does around a fight and a summon.</summary>
internal static class Play
{
    /// <summary>
    /// StagePlace has one number for the chapter or dungeon of any mode, hence the cast; Begin and
    /// End cast it back.
    /// </summary>
    public static readonly StagePlace FirstFight = new(EGameMode.Tutorial, ECampaignDifficultyId.None, (int)ETutorialChapterId.Chapter1, 0);

    /// <summary>
    /// Heroes are placed in this order, the first at the front right. Begin pairs them by position,
    /// so one fight has room for five.
    /// </summary>
    private static readonly ECellType[] Cells =
        [ECellType.FrontRight, ECellType.FrontLeft, ECellType.FlankRight, ECellType.FlankLeft, ECellType.Back];

    /// <summary>Lets a developer begin behind the first lessons.</summary>
    /// <param name="campaign">Everything before this stage is won.</param>
    public static CConnectionTransportData BeginAt(ETutorialSequenceId lesson, StagePlace campaign = default, params SCurrency[] currencies) => new(
        EPlatform.Standalone, null, false, false, lesson, 0, null, -1, currencies, null, campaign.DifficultyId, campaign.DungeonId, campaign.Index);

    /// <summary>Only from a server for developers.</summary>
    public static void Give(this TestPlayer player, ECurrencyId id, int amount) =>
        player.Ask<CDebugHitResponse>(new CDebugHitRequest(new CDebugHeroTransportData(), new SCurrency(id, amount), 0));

    /// <inheritdoc cref="Give(TestPlayer, ECurrencyId, int)"/>
    /// <returns>The uid of the hero.</returns>
    public static int Give(this TestPlayer player, EHeroId id, int rank = 1, int level = 0)
    {
        // The currency stays at its default, so this brings just a hero. His uid is read from the
        // state, which is why a connection must come before the return.
        player.Ask<CDebugHitResponse>(new CDebugHitRequest(new CDebugHeroTransportData(id, rank, level, false), default, 0));
        player.Connect();
        return player.State.Heroes.LastHeroUid;
    }

    /// <summary>Fights with the given heroes and wins without losses.</summary>
    public static CEndFightHitResponse Win(this TestPlayer player, StagePlace place, params int[] heroes)
    {
        // The server has to know of the fight before it can end; place and heroes are the same in
        // both requests.
        player.Start(place, heroes);
        return player.Ask<CEndFightHitResponse>(End(place, heroes));
    }

    /// <summary>
    /// Leaves the fight open, for tests in which something happens before its end.
    /// </summary>
    public static CStartFightHitResponse Start(this TestPlayer player, StagePlace place, params int[] heroes) =>
        player.Ask<CStartFightHitResponse>(Begin(place, heroes));

    /// <summary>
    /// DungeonId goes into the one field that belongs to the mode, and the others stay at their
    /// default. Chapter 3 of the campaign fills only the campaign chapter; in the arena all three
    /// stay empty and the index alone names the opponent.
    /// </summary>
    public static CStartFightHitRequest Begin(
        StagePlace place, int[] heroes, EMissionPayment payment = EMissionPayment.Energy,
        CBaseMultiBattleSettingsTransportData? multiBattle = null) => new(
        place.GameMode, place.GameMode == EGameMode.ItemDungeons ? (EItemDungeonId)place.DungeonId : default, place.DifficultyId,
        place.GameMode == EGameMode.Campaign ? (ECampaignChapterId)place.DungeonId : default,
        place.GameMode == EGameMode.Tutorial ? (ETutorialChapterId)place.DungeonId : default, place.Index,
        [.. heroes.Zip(Cells, (hero, cell) => new CDungeonHero(hero, cell))], payment, multiBattle, 0, 0,
        canSavePlayedHeroes: place.GameMode != EGameMode.Tutorial);

    /// <param name="countDead">Of the enemies; by default all of them after a victory, and none otherwise.</param>
    public static CEndFightHitRequest End(
        StagePlace place, int[] heroes, EFightFinishType finish = EFightFinishType.Win, int? countDead = null, bool isRetry = false)
    {
        // In the arena as many enemies are assumed as there are own heroes: one hero who wins
        // reports one dead of one.
        var countAll = place.GameMode == EGameMode.Arena ? heroes.Length : place.CountEnemies;
        // A given countDead goes before the default, even if it is 0. Each hero gets a true,
        // whatever the finish.
        return new CEndFightHitRequest(
            new CFightResultInfoTransportData(
                place.GameMode, place.GameMode == EGameMode.ItemDungeons ? (EItemDungeonId)place.DungeonId : default, place.DifficultyId,
                place.GameMode == EGameMode.Campaign ? (ECampaignChapterId)place.DungeonId : default,
                place.GameMode == EGameMode.Tutorial ? (ETutorialChapterId)place.DungeonId : default, place.Index, finish, heroes, useAutoplay: true,
                speedIndex: 1, Array.ConvertAll(heroes, _ => true), countDead ?? (finish == EFightFinishType.Win ? countAll : 0), countAll,
                stageTime: 42),
            isRetry, todayPlayTime: 0);
    }

    public static CSummonHeroesHitResponse Summon(this TestPlayer player, EScrollRarity scroll, bool isMulti = false) =>
        player.Ask<CSummonHeroesHitResponse>(new CSummonHeroesHitRequest(scroll, isMulti, default, false, -1, 0));

    /// <summary>
    /// Single throws if the currency is missing or listed twice, so a result of 0 really stands in
    /// the state.
    /// </summary>
    public static int Amount(this CPlayerTransportData state, ECurrencyId id) =>
        state.Currencies.Currencies.Single(currency => currency.CurrencyId == id).Value;
}
