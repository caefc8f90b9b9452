/*
 * Checks the state that a player gets on the very first connection, on a server shared by the
 * tests of this class.
 */
using ServerData;

namespace Server.Tests;

public sealed class ConnectionTests(TestServer server) : IClassFixture<TestServer>
{
    [Fact]
    public void A_new_player_stands_before_the_first_fight()
    {
        var state = server.Connect().State;

        Assert.True(state.IsNewPlayer);
        Assert.Equal([EHeroId.GuardianOfLight, EHeroId.MasterMeteorite, EHeroId.Marcigold], state.Heroes.Heroes.Select(hero => hero.Id));
        // Uids count up from 1 in the order of the heroes; requests name heroes by them.
        Assert.Equal([1, 2, 3], state.Heroes.Heroes.Select(hero => hero.Uid));
        Assert.Equal(15, state.Currencies.Currencies.Single(currency => currency.CurrencyId == ECurrencyId.Energy).Value);
        Assert.Null(state.League);
        Assert.Null(state.NoAdsData);
    }
}
