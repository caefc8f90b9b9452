/*
 * Plays a new player's first session on one server: the opening fight, three summons, three
 * stages, a mission reward and a hero's upgrade. Each step lives on what the one before it gave,
 * so their order matters.
 */
using ServerData;

namespace Server.Tests;

public sealed class FirstEveningTests(TestServer server) : IClassFixture<TestServer>
{
    [Fact]
    public void A_new_player_fights_summons_and_levels_a_hero()
    {
        var player = server.Connect();
        player.Win(Play.FirstFight, 1, 2, 3);
        player.Connect();
        Assert.False(player.State.IsNewPlayer);
        // The three heroes of the first fight are gone afterwards; the scrolls, two uncommon and
        // one rare, replace them.
        Assert.Empty(player.State.Heroes.Heroes);
        Assert.Equal((2, 1), (player.State.Amount(ECurrencyId.ScrollUncommon), player.State.Amount(ECurrencyId.ScrollRare)));

        player.Summon(EScrollRarity.Uncommon);
        player.Summon(EScrollRarity.Uncommon);
        player.Summon(EScrollRarity.Rare);
        for (var stage = 0; stage < 3; stage++)
            player.Win(StagePlace.First with { Index = stage }, 4, 5, 6);

        var claim = player.Ask<CClaimMissionRewardsHitResponse>(new CClaimMissionRewardsHitRequest([], EProgressionQuestType.CompleteStage, 0, 0));
        Assert.Equal(new SCurrency(ECurrencyId.HeroXpPotion, 5), Assert.Single(claim.ServerGeneratedCurrencies));
        // Spends the 5 potions just claimed on hero 6, the third in the list, hence index 2 below.
        var hero = player.Ask<CHeroUpgradeHitResponse>(new CHeroUpgradeHitRequest(6, [], 5, 0, false, EHeroUpgradeMode.LevelUp, 0)).SelectedHero;

        player.Connect();
        Assert.Equal([EHeroId.Witch, EHeroId.WarHound, EHeroId.Valkyrie], player.State.Heroes.Heroes.Select(hero => hero.Id));
        Assert.Equal((hero.Level, hero.Xp), (player.State.Heroes.Heroes[2].Level, player.State.Heroes.Heroes[2].Xp));
        Assert.Equal(2, player.State.PlayerLevelProgress.Level);
        Assert.Equal(0, player.State.Amount(ECurrencyId.HeroXpPotion));
        Assert.Equal([2, 2, 2, 0], player.State.GameModes.Campaign.Difficulties[0].Chapters[0].Stages.Take(4).Select(stage => stage.StarsCount));
    }
}
