/*
 * Checks that CurrentFightInfo puts the heroes of an arena team into the slots of the chosen
 * layout.
 */
using Client;
using ServerData;
using static ServerData.ECellType;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class FightInfoTests
{
    [Fact]
    public void A_small_formation_gives_its_free_places_to_those_who_stood_elsewhere()
    {
        using var game = BareGame.Start("Nowhere");
        var info = game.Resolve<CPlayer>().CurrentFightInfo;
        CHero Hero(EHeroId id) => BareGame.CreateHero(game, id, 1);
        var (samurai, paladin, goblin) = (Hero(EHeroId.Samurai), Hero(EHeroId.Paladin), Hero(EHeroId.Goblin));

        info.SetArenaData(new() { [Back] = goblin, [FrontRight] = paladin, [FrontLeft] = samurai }, 0, EFightLayout.ThreeManLayout, EMissionPayment.Free);
        // FrontLeft and Back are slots 1 and 2 in both layouts. FrontRight is slot 3, which three
        // places do not have, so the paladin moves to the free slot 0; with five places he keeps
        // his own.
        Assert.Equal([paladin, samurai, goblin], info.Heroes!);

        info.SetArenaData(new() { [Back] = goblin, [FrontRight] = paladin, [FrontLeft] = samurai }, 0, EFightLayout.FiveManLayout, EMissionPayment.Free);
        Assert.Equal([null, samurai, goblin, paladin, null], info.Heroes!);
    }
}
