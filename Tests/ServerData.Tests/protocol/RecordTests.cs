/*
 * Checks the records that travel to the client: what a hero built only from an id, a level and
 * skill levels looks like, and how a league decides whether the client needs an update. The league
 * tests build small leagues with the two helpers at the end, so that only uid, points and the
 * changed value vary.
 */
namespace ServerData.Tests;

public class RecordTests
{
    /// <summary>
    /// The cases sit on both sides of a step in rank: level 9 still gives rank 1, level 10 gives 2
    /// and level 30 gives 4.
    /// </summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(9, 1)]
    [InlineData(10, 2)]
    [InlineData(30, 4)]
    public void A_hero_that_belongs_to_nobody_is_as_good_as_its_items(int level, int rank)
    {
        var hero = new CHeroTransportData(EHeroId.Peasant, level, [1, 2, 3]);

        Assert.Equal((rank, level, 0), (hero.Rank, hero.Level, hero.Uid));
        Assert.Equal([1, 2, 3], hero.Skills!.Select(skill => skill.Level));
        Assert.Equal((EItemType.Amulet, rank, level), (hero.Equipment.Amulet.Type, hero.Equipment.Amulet.Rank, hero.Equipment.Amulet.Level));
    }

    [Fact]
    public void A_hero_with_a_wrong_number_of_skills_is_reported()
    {
        using var log = new TestLog();

        Assert.Null(new CHeroTransportData(EHeroId.Peasant, 1, [1, 1]).Skills);
        Assert.Equal(["CBaseHeroData pro postavu Peasant má špatný počet levelů pro skilly. Očekáváno: 3, Dodáno: 2"], log.Lines);
    }

    [Fact]
    public void The_server_sends_only_competitors_who_have_changed()
    {
        var before = League(10, Player("A", 5), Player("B", 7));

        // Equality forgives a missing player and a different changed value, but not a new player
        // or other league points.
        Assert.True(before.IsEqual(League(10, Player("B", 7, changed: 99))));                   // somebody left
        Assert.False(before.IsEqual(League(10, Player("A", 5), Player("C", 1))));
        Assert.False(before.IsEqual(League(11, Player("A", 5), Player("B", 7))));

        var after = League(10, Player("C", 1), Player("A", 5, changed: 99), Player("B", 8));
        // A is left out because only its changed value differs; C is new and B went from 7 to 8
        // points. The result keeps the order of the newer list.
        Assert.Equal(["C", "B"], after.GetModifiedPlayers(before.Players)!.Select(player => player.PublicUid));
        Assert.Same(after.Players, after.GetModifiedPlayers(null));
    }

    private static CCompetitionPlayerTransportData Player(string uid, int points, long changed = 0) =>
        new("name", points, changed, uid, EAvatarId.Default, isOnline: false);

    private static CLeagueTransportData League(int points, params CCompetitionPlayerTransportData[] players) =>
        new("league", EDivisionId.Wood1, EDivisionId.Wood1, points, 0, 0, 0, players, 0, EDivisionId.Wood1, 0);
}
