/*
 * Plays a player's actions against a real client and server and checks that the state the game
 * worked out for itself is the one the server gives back. The tests act on Player, then connect
 * again or restart, which replaces the local state with the server's, and compare. Pass moves the
 * shared clock, Fight and Upgrade change the player, and Describe turns what must agree into text.
 * ConnectExperiencedPlayer has to come before what needs heroes and means.
 */
using System.Globalization;
using Client;
using Engine;
using Server;
using ServerData;
using VornEngine;
using static Client.CItem;

namespace Scripts.Tests;

/// <summary>The game changes the player at once and tells the server afterwards. Both must come to the same result.</summary>
[Collection("Engine")]
public sealed class SessionTests : IDisposable
{
    /// <summary>
    /// The state in which new players start on this server. unlockStage matches Stages[3], which
    /// the fight below enters, and the ore and energy have to last for the upgrades and the entry.
    /// </summary>
    private const string Experienced = """
        <CConfigServer>
          <connectionData skipTutorial="AffinityTutorial" unlockDifficulty="Normal" unlockChapter="1" unlockStage="3">
            <defaultCurrencies id="Ore" value="5000"/>
            <defaultCurrencies id="Hc" value="10"/>
            <defaultCurrencies id="Energy" value="14"/>
          </connectionData>
        </CConfigServer>
        """;

    private static readonly SUpgradeSettings OneLevel = new(EItemUpgradeType.OneLevel);

    private readonly OnlineGame game = new(Experienced);

    private CPlayer Player => game.Player;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Both_sides_know_the_same_player_after_a_fight_and_upgrades()
    {
        ConnectExperiencedPlayer();
        var before = Describe();
        Fight(Player.GameModes.Campaign.GetDifficulty(ECampaignDifficultyId.Normal)!.Chapters.Get(ECampaignChapterId.Chapter1).Stages[3]);
        Upgrade(times: 3);

        var own = Describe();
        // Guards the comparisons below: had the fight and the upgrades changed nothing, both sides
        // would agree without proving anything.
        Assert.NotEqual(before, own);
        Assert.True(game.Connect());
        Assert.Equal(own, Describe());

        // The first comparison shows that the server has the state, this one that it also survives
        // the server's own restart.
        game.StopServer();
        game.StartServer();
        Assert.True(game.Connect());
        Assert.Equal(own, Describe());
    }

    /// <summary>
    /// Silence passes before the upgrades and sleep after them, so the cases cover an old token, a
    /// long gap before sending, both and neither.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(21, 0)]         // the game asks for a new token first
    [InlineData(0, 9)]
    [InlineData(21, 9)]
    public void What_the_player_does_right_before_the_end_or_a_long_sleep_reaches_the_server(int silentMinutes, int hoursAsleep)
    {
        ConnectExperiencedPlayer();
        // Slows only this kind of request, so that the upgrades pile up behind it and are still
        // unsent when the time jumps and the game restarts.
        game.Server.Faults = new ServerFaults { HitId = EHitId.PlayerTodayPlayTimeRequest, Delay = TimeSpan.FromMilliseconds(100) };
        game.Hits.Hit<CTodayPlayTimeHitRequest, CPlayTimeHitResponse>(new CTodayPlayTimeHitRequest(0)).Go();      // the others wait for it
        Pass(TimeSpan.FromMinutes(silentMinutes));
        Upgrade(times: 3);
        // Read before the restart, since afterwards Player shows what the server has kept.
        var level = Player.Heroes.HeroesList[0].Equipment.Weapon.Level;
        Pass(TimeSpan.FromHours(hoursAsleep));

        game.Restart();
        Assert.True(game.Connect());
        Assert.Equal(level, Player.Heroes.HeroesList[0].Equipment.Weapon.Level);
    }

    [Theory]
    [InlineData(30, 0)]
    [InlineData(0, 30)]         // the machine falls asleep before the server has heard of it
    public void Energy_that_is_bought_comes_on_top_of_what_had_grown_by_then(int minutesBefore, int minutesAfter)
    {
        Assert.True(game.Connect());
        Pass(TimeSpan.FromMinutes(minutesBefore));
        // Brings in what has grown in the first pause, so that the purchase is added to an
        // up-to-date amount.
        Player.PlayerCurrencies.TryToRegenerateEnergy();
        var offer = CGameValuesConfig.ShopOffers.ShopOffers[EShopOfferId.CrystalShop_EnergyRefill];
        game.Resolve<CShopSales>().HandOut(offer.Id, game.Resolve<Client.IReward.Factory>().Create(offer.Reward));
        // Taken before the second pause. The server hears of the purchase only later and must
        // still count the growth as it stood when the player bought.
        var energy = Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.Energy);
        Pass(TimeSpan.FromMinutes(minutesAfter));

        game.Restart();
        Assert.True(game.Connect());
        Assert.Equal(energy, Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.Energy));
    }

    [Fact]
    public void Whoever_is_deleted_and_closes_the_game_at_once_is_somebody_new_at_the_next_start()
    {
        Assert.True(game.Connect());
        var old = Player.BaseInfo.PublicUid;
        // Keeps the answer back while the game restarts at once, so becoming somebody new cannot
        // hang on the client having seen it.
        game.Server.Faults = new ServerFaults { Delay = TimeSpan.FromMilliseconds(100) };
        game.Hits.DeletePlayer(null);
        game.Restart();
        Assert.True(game.Connect());
        Assert.NotEqual(old, Player.BaseInfo.PublicUid);
    }

    /// <summary>The answer replaces what the player has, so he must not spend anything meanwhile.</summary>
    [Fact]
    public void Nobody_plays_while_a_new_day_comes_from_the_server()
    {
        ConnectExperiencedPlayer();
        var tomorrow = UtcClock.Now.AddDays(1);
        UtcClock.Use(() => tomorrow);
        var hasBegun = false;
        Assert.True(Player.TryRefreshMidnightTime(() => hasBegun = true));
        // The condition is asked again and again while the game runs, so the assertion holds for
        // the whole wait: at each look either the new day has begun or the screen is covered.
        game.Await(() =>
        {
            Assert.True(hasBegun || game.WaitingScreen.IsActive);
            return hasBegun;
        });
        // The callback may run while the screen is still covered, hence a moment more before
        // checking that it is free.
        game.Run(1);
        Assert.False(game.WaitingScreen.IsActive);
    }

    /// <summary>
    /// null leaves no file at all, the others an empty one and one with four characters in it. In
    /// each case the player must be recognised as the same.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("0123")]
    public void Who_loses_the_file_that_names_him_plays_on_until_he_wants_to_be_somebody_new(string? account)
    {
        Assert.True(game.Connect());
        var old = Player.BaseInfo.PublicUid;
        var path = Path.Combine(Folders.Data, "Account");
        File.Delete(path);
        if (account != null)
            File.WriteAllText(path, account);
        game.Restart();
        Assert.True(game.Connect());
        Assert.Equal(old, Player.BaseInfo.PublicUid);

        // The counterpart to losing the file: after an explicit Forget the same restart yields
        // another player.
        game.Resolve<CFirebaseAuth>().Forget();
        game.Restart();
        Assert.True(game.Connect());
        Assert.NotEqual(old, Player.BaseInfo.PublicUid);
    }

    /// <summary>
    /// Fixes the clock at a moment worked out beforehand, so time stands still between calls. Calls
    /// add up, as each starts from the clock's present value: 21 minutes and then 9 hours make
    /// 9:21.
    /// </summary>
    private static void Pass(TimeSpan time)
    {
        var now = UtcClock.Now + time;
        UtcClock.Use(() => now);
    }

    private void ConnectExperiencedPlayer()
    {
        Assert.True(game.Connect());
        // The gift goes straight to the server and needs a player to receive it, hence the
        // connection before it. The local player knows nothing of it until the second connection
        // brings the new state.
        game.Ask<CDebugHitRequest, CDebugHitResponse>(new CDebugHitRequest(new CDebugHeroTransportData(), new SCurrency(ECurrencyId.PlayerXp, 10_000), 0));
        game.Restart();         // the running game would wonder at the gift
        Assert.True(game.Connect());
    }

    /// <summary>As the game does it, from the entry to the result.</summary>
    private void Fight(CCampaignStage stage)
    {
        // Needs at least three heroes. The order is that of the game: TryStart takes the energy,
        // the rewards are worked out and claimed locally, and only then is the result sent for the
        // server to reach the same sums itself.
        var heroes = Player.Heroes.HeroesList.ToArray();
        int[] uids = [.. heroes.Select(hero => hero.Uid)];
        var party = new Dictionary<ECellType, CHero?> { [ECellType.FrontRight] = heroes[0], [ECellType.FrontLeft] = heroes[1], [ECellType.Back] = heroes[2] };
        Assert.True(game.Resolve<CFightStarter>().TryStart(stage, party, EMissionPayment.Energy));

        var enemies = stage.GetCountEnemies();
        var rewards = stage.GetRewards(EFightFinishType.Win, enemies, enemies).ToList();
        game.Resolve<CFightRewards>().ShareHeroXp(rewards, heroes);
        rewards.ForEach(game.Resolve<CFightRewards>().Claim);

        var result = new CFightResultInfoTransportData(
            EGameMode.Campaign, default, ECampaignDifficultyId.Normal, ECampaignChapterId.Chapter1, default, stage.Index, EFightFinishType.Win, uids,
            useAutoplay: true, speedIndex: 1, [true, true, true], enemies, enemies, stageTime: 42);
        // The 42 must equal the stageTime in the result, because Describe compares the fastest
        // time and the server learns it only from there.
        stage.Complete(stage.Dungeon.GetFightStarsRating(result), 42);
        var answer = game.Ask<CEndFightHitRequest, CEndFightHitResponse>(new CEndFightHitRequest(result, isRetry: false, 0));
        // The next rewards are drawn from the server's new seed. Without taking it over, the seeds
        // in Describe would differ after the next connection.
        Player.SetStageRewardsGenerationSeed(answer.NewStageRewardsGenerationSeed);
    }

    private void Upgrade(int times)
    {
        // Fetches the weapon anew each time and insists on success, so an upgrade that cannot be
        // paid for fails here and not in a later comparison.
        for (var i = 0; i < times; i++)
            Assert.True(Player.Heroes.HeroesList[0].Equipment.Weapon.TryUpgrade(OneLevel, null, 0));
    }

    /// <summary>
    /// Leaves out the first currency id and looks only at the first dungeon of the first
    /// difficulty. A value that is not listed here can differ between the two sides without a test
    /// noticing.
    /// </summary>
    private string Describe()
    {
        var currencies = Enum.GetValues<ECurrencyId>().Skip(1).Select(id => $"{id} {Player.PlayerCurrencies.GetValueCurrencyById(id)}");
        var heroes = Player.Heroes.HeroesList.Select(hero => $"{hero.Uid} {hero.Id}: {hero.Rank} {hero.Level} {hero.Xp}, weapon {hero.Equipment.Weapon.Level}");
        var stages = Player.GameModes.Campaign.Difficulties[0].Chapters.Dungeons[0].Stages.Select(stage => $"{stage.IsCompleted} {stage.StarsCount} {stage.FastestTime}");
        return string.Join('\n', [.. currencies, .. heroes, .. stages, Player.GetStageRewardsGenerationSeed().ToString(CultureInfo.InvariantCulture)]);
    }
}
