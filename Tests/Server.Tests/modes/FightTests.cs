/*
 * Checks that the server begins, pays and refuses campaign fights by the same rules as the game.
 * The constructor connects a player whose next stage is Second, and each test reports fights there
 * with Play.Begin or Start and then Play.End. Rewards follow from a seed in the player's state,
 * which lets a test work them out before the fight. State has to be fetched with Connect before
 * amounts are compared.
 */
using ServerData;

namespace Server.Tests;

public sealed class FightTests : IDisposable
{
    private static readonly StagePlace Second = StagePlace.First with { Index = 1 };

    private readonly TestServer server = new(new ServerOptions { Folder = "", IsDeveloper = true });
    private readonly TestPlayer player;

    public FightTests() => player = server.Connect(
        Play.BeginAt(ETutorialSequenceId.AffinityTutorial, Second, new SCurrency(ECurrencyId.Gold, 1000)));

    /// <summary>
    /// Read anew from the current state at each use, and always with all heroes, so everybody takes
    /// part in the fight.
    /// </summary>
    private int[] Party => [.. player.State.Heroes.Heroes.Select(hero => hero.Uid)];

    public void Dispose() => server.Dispose();

    [Theory]
    [InlineData(EFightFinishType.Win)]
    [InlineData(EFightFinishType.Lose)]
    [InlineData(EFightFinishType.Leave)]
    public void A_fight_pays_what_the_game_has_drawn(EFightFinishType finish)
    {
        // A fight that is not won leaves one enemy standing, since the count of the dead has a
        // part in the rewards.
        var countDead = finish == EFightFinishType.Win ? Second.CountEnemies : Second.CountEnemies - 1;
        // Drawn before the fight, because its end replaces the seed. The cast throws if the stage
        // should ever give something other than a currency.
        var rewards = Second.Rules.GetRandomRewards(finish, Second.CountEnemies, countDead, player.State.StageRewardsGenerationSeed)
            .Cast<CCurrencyReward>().Select(reward => reward.Currency).ToArray();
        var before = player.State;

        player.Start(Second, Party);
        var answer = player.Ask<CEndFightHitResponse>(Play.End(Second, Party, finish, countDead));
        player.Connect();

        // A beginner gets the energy for a lost fight back.
        var energy = finish == EFightFinishType.Win ? Second.Rules.EntryCosts[0].Value : 0;
        // Hero experience is left out, as it goes to the heroes and not into the wallet. It is
        // checked further down.
        foreach (var currency in before.Currencies.Currencies.Where(currency => currency.CurrencyId != ECurrencyId.HeroXp))
        {
            var expected = currency.Value + rewards.Where(reward => reward.Id == currency.CurrencyId).Sum(reward => reward.Value);
            Assert.Equal(currency.CurrencyId == ECurrencyId.Energy ? expected - energy : expected, player.State.Amount(currency.CurrencyId));
        }
        // The experience is shared by three and rounded to the nearest whole number: 100 would
        // give each hero 33, and 200 would give 67. Levels are compared as well, so the amount
        // must be too small for a hero to rise.
        var xp = (long)Math.Round(rewards.Where(reward => reward.Id == ECurrencyId.HeroXp).Sum(reward => reward.Value) / 3m);
        Assert.Equal(
            before.Heroes.Heroes.Select(hero => (hero.Level, hero.Xp + xp)), player.State.Heroes.Heroes.Select(hero => (hero.Level, hero.Xp)));
        Assert.Equal(answer.NewStageRewardsGenerationSeed, player.State.StageRewardsGenerationSeed);
        Assert.Equal(finish == EFightFinishType.Win, player.State.GameModes.Campaign.Difficulties[0].Chapters[0].Stages[1].Completed);
    }

    [Fact]
    public void A_repeated_report_pays_only_once()
    {
        player.Start(Second, Party);
        var first = player.Ask<CEndFightHitResponse>(Play.End(Second, Party));
        player.Connect();
        var paid = player.State;

        // Marked as a retry, the same report gets the first answer again, with the same new seed,
        // and the wallet stays as it was. Without the mark it counts as a new report, for which no
        // fight is open, and is refused.
        var again = player.Ask<CEndFightHitResponse>(Play.End(Second, Party, isRetry: true));

        Assert.Equal(first.NewStageRewardsGenerationSeed, again.NewStageRewardsGenerationSeed);
        player.Connect();
        Assert.Equivalent(paid.Currencies.Currencies, player.State.Currencies.Currencies);
        Assert.Equal(EErrorState.InternalHitError, player.ErrorOf(Play.End(Second, Party)));
    }

    [Fact]
    public void What_the_rules_forbid_is_refused_and_changes_nothing()
    {
        var energy = player.State.Amount(ECurrencyId.Energy);
        // Each request breaks one rule while the rest of it is in order, so that a refusal can be
        // put down to that rule.
        CHitRequestBase[] forbidden =
        [
            Play.Begin(StagePlace.First with { Index = 2 }, Party),                                             // not open yet
            Play.Begin(StagePlace.First with { DifficultyId = ECampaignDifficultyId.Hard }, Party),
            Play.Begin(StagePlace.First with { Index = 99 }, Party),
            Play.Begin(Second, []),
            Play.Begin(Second, [Party[0], Party[0]]),
            Play.Begin(Second, [1234]),                                                                         // somebody else's hero
            Play.Begin(Second, Party, EMissionPayment.Free),                                                    // only for stages that are won
            Play.Begin(Second, Party, multiBattle: new CBaseMultiBattleSettingsTransportData(5, true, true, true)),
            Play.End(Second, Party),                                                                            // never begun
            new CArenaSetupDefenceRequest([new CDungeonHero(Party[0], ECellType.Back)], 0),                     // the arena is closed
        ];
        Assert.All(forbidden, request => Assert.Equal(EErrorState.InternalHitError, player.ErrorOf(request)));

        player.Start(Second, Party);
        // Neither a report for another stage nor one with too many dead may close the fight that
        // is open. The proper report further down still has to find it.
        Assert.Equal(EErrorState.InternalHitError, player.ErrorOf(Play.End(StagePlace.First, Party)));
        Assert.Equal(EErrorState.InternalHitError, player.ErrorOf(Play.End(Second, Party, countDead: 1000)));
        player.Connect();
        // The energy was read before all the refusals, so exactly one entry cost may be missing:
        // that of the fight which did begin.
        Assert.Equal(energy - Second.Rules.EntryCosts[0].Value, player.State.Amount(ECurrencyId.Energy));
        Assert.False(player.State.GameModes.Campaign.Difficulties[0].Chapters[0].Stages[1].Completed);

        player.Ask<CEndFightHitResponse>(Play.End(Second, Party));
        // Doubling needs a fight that has ended with rewards, hence the win just before it.
        player.Ask<CDoubleFightRewardsHitResponse>(new CDoubleFightRewardsHitRequest(EGameMode.Campaign, false, 0));
        Assert.Equal(EErrorState.InternalHitError, player.ErrorOf(new CDoubleFightRewardsHitRequest(EGameMode.Campaign, false, 0)));        // once is enough
    }
}
