/*
 * Checks what a player who breaks off a tutorial lesson finds on coming back. Each test starts a
 * player at a chosen lesson, plays part of it, and calls Connect again, which stands for leaving
 * and returning. The assertions then read the state that this new connection brought.
 */
using ServerData;

namespace Server.Tests;

public sealed class LessonTests : IDisposable
{
    private readonly TestServer server = new(new ServerOptions { Folder = "", IsDeveloper = true });

    public void Dispose() => server.Dispose();

    /// <summary>
    /// The scrolls are used in the order uncommon, uncommon, rare. After one or two summons the
    /// return takes the heroes away and gives back all the scrolls (2 and 1). Only the third summon
    /// makes the progress last, with no scrolls left.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 2, 1, false)]
    [InlineData(1, 0, 2, 1, false)]     // a lesson cannot go on with the second hero
    [InlineData(2, 0, 2, 1, false)]
    [InlineData(3, 3, 0, 0, true)]
    public void Whoever_leaves_the_first_summoning_begins_it_anew_or_has_finished_it(int summons, int heroes, int uncommon, int rare, bool isDone)
    {
        var player = server.Connect(Play.BeginAt(ETutorialSequenceId.FirstSummoning));
        foreach (var scroll in new[] { EScrollRarity.Uncommon, EScrollRarity.Uncommon, EScrollRarity.Rare }.Take(summons))
            player.Summon(scroll);
        player.Connect();

        Assert.Equal(
            (heroes, heroes, uncommon, rare, isDone),
            (player.State.Heroes.Heroes.Length, player.State.Tutorial.SummonedHeroesCount, player.State.Amount(ECurrencyId.ScrollUncommon),
                player.State.Amount(ECurrencyId.ScrollRare), player.State.Tutorial.DoneTutorialSequenceIds.Contains(ETutorialSequenceId.FirstSummoning)));
    }

    [Fact]
    public void The_second_summoning_is_over_with_its_first_hero_when_the_player_leaves()
    {
        // The start already counts three summoned heroes, so one summon makes four. One of the two
        // scrolls is left over, and the lesson must end all the same.
        var player = server.Connect(Play.BeginAt(ETutorialSequenceId.SecondSummoning, StagePlace.First with { DungeonId = 2 }, new SCurrency(ECurrencyId.ScrollUncommon, 2)));
        player.Summon(EScrollRarity.Uncommon);
        player.Connect();
        Assert.Equal(4, player.State.Tutorial.SummonedHeroesCount);
        Assert.Contains(ETutorialSequenceId.SecondSummoning, player.State.Tutorial.DoneTutorialSequenceIds);
    }

    [Fact]
    public void Only_a_defence_with_heroes_teaches_anything()
    {
        var player = server.Connect(Play.BeginAt(ETutorialSequenceId.RankUp, default, new SCurrency(ECurrencyId.PlayerXp, 1_000_000)));
        // The empty party has to come first: both calls use the same player, and a lesson once
        // done would stay in the list.
        Assert.False(IsLearnedWith());
        Assert.True(IsLearnedWith(new CDungeonHero(player.State.Heroes.Heroes[0].Uid, ECellType.FrontLeft)));

        bool IsLearnedWith(params CDungeonHero[] party)
        {
            player.Send(new CArenaSetupDefenceRequest(party, 0));
            player.Connect();
            return player.State.Tutorial.DoneTutorialSequenceIds.Contains(ETutorialSequenceId.ArenaDefence);
        }
    }
}
