/*
 * Answers a request to summon one hero or several: it checks the scroll and the room in the
 * roster, takes the payment, then lets the roster draw. Payment goes one of three ways: a step of
 * the grand ritual, a rewarded video, or the scroll's own price. The room is checked before
 * anything is paid.
 */
using ServerData;

namespace Server;

internal sealed class SummonHeroes : PlayerHandler<CSummonHeroesHitRequest>
{
    protected override CHitResponseBase Answer(CSummonHeroesHitRequest request, Player player)
    {
        Refusal.Unless(Enum.IsDefined(request.ScrollRarity) && request.ScrollRarity != EScrollRarity.None);
        var scroll = CGameValuesConfig.Scrolls.GetConfig(request.ScrollRarity);
        var count = request.IsMultiSummon ? CScrollsConfig.MultiSummonCount : 1;
        Refusal.Unless(player.Roster.HasRoomFor(count));
        Pay(request, scroll, count, player);

        var heroes = player.Roster.Summon(scroll, count, request.IsGrandRitual);
        player.Count(CDeeds.HeroesSummoned([.. heroes.Select(hero => hero.Rarity)], scroll.SummonPrice.Currency));
        if (player.GrandRitual.IsFinished)
            player.Count(CDeeds.GrandRitualFinished());
        return new CSummonHeroesHitResponse(player.Mission.ToRecord(), request.IsGrandRitual, request.GrandRitualIndex);
    }

    private static void Pay(CSummonHeroesHitRequest request, CScrollConfig scroll, int count, Player player)
    {
        if (request.IsGrandRitual)
        {
            var offer = player.GrandRitual.Take(request.GrandRitualIndex);
            // A step of the ritual covers a single hero, and its reward must be the currency of
            // the requested scroll, or one scroll's step could open another.
            Refusal.Unless(count == 1 && offer.Reward is CCurrencyReward { Currency.Id: var id } && id == scroll.GetScrollCurrencyId);
        }
        else if (request.RewardedVideoInfo.UseRewardedVideo)
        {
            Refusal.Unless(count == 1);
            player.Wallet.UseVideo(scroll.DailyRewardedVideoPlacement);
        }
        else
        {
            // A multiple summon has no discount: a price of 2 for 10 heroes comes to 20.
            var price = scroll.SummonPrice.Currency;
            player.Wallet.Pay(new SCurrency(price.Id, price.Value * count));
        }
    }
}
