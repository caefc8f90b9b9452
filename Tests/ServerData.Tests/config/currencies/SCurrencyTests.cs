/*
 * Checks how amounts of currency are shown, hashed, serialized and rounded, and how fast energy
 * comes back. Other code may rely on these exact texts, numbers and JSON members, so the tests
 * compare them literally.
 */
using Newtonsoft.Json;

namespace ServerData.Tests;

public class SCurrencyTests
{
    /// <summary>
    /// The hash is the id times 397, combined with the value by exclusive or: for Hc, 9 * 397 =
    /// 3573, and with 10 that makes 3583. An amount is empty if its value is 0 or its id is None,
    /// even with a value of 5.
    /// </summary>
    [Theory]
    [InlineData(ECurrencyId.Gold, 100, "Gold 100", 489, false)]
    [InlineData(ECurrencyId.Hc, 10, "Hc 10", 3583, false)]
    [InlineData(ECurrencyId.Gold, 0, "Gold 0", 397, true)]
    [InlineData(ECurrencyId.None, 5, "None 5", 5, true)]
    [InlineData((ECurrencyId)99, 1, "99 1", 39302, false)]      // an id that a newer server knows
    public void An_amount_shows_hashes_and_tells_whether_it_is_nothing(ECurrencyId id, int value, string text, int hash, bool isEmpty)
    {
        var currency = new SCurrency(id, value);
        Assert.Equal((text, hash, isEmpty), (currency.ToString(), currency.GetHashCode(), currency.IsEmpty()));
    }

    [Fact]
    public void An_amount_travels_by_number_and_comes_back_whole()
    {
        var json = JsonConvert.SerializeObject(new SCurrency(ECurrencyId.Hc, 100));
        Assert.Equal("""{"Id":9,"Value":100}""", json);
        Assert.Equal(new SCurrency(ECurrencyId.Hc, 100), JsonConvert.DeserializeObject<SCurrency>(json));

        var info = JsonConvert.SerializeObject(new SRewardedVideoInfo(true, false));
        Assert.Equal("""{"UseRewardedVideo":true,"IsNoAdsActive":false}""", info);
        Assert.True(JsonConvert.DeserializeObject<SRewardedVideoInfo>(info).UseRewardedVideo);
    }

    /// <summary>
    /// The fraction is cut off towards zero, not rounded down: -0.5 becomes 0 and not -1.
    /// </summary>
    [Theory]
    [InlineData(10.9f, 10)]
    [InlineData(-0.5f, 0)]
    public void A_price_or_reward_by_level_drops_the_fraction(float value, int amount)
    {
        var curve = new CFormulaValueConfig(_ => value, 0, 0);
        var expected = new SCurrency(ECurrencyId.Ore, amount);

        Assert.Equal(expected, new CValueConfigCurrencyPrice(ECurrencyId.Ore, curve).GetCurrencyPriceByValueConfig(1).Currency);
        Assert.Equal(expected, new CValueConfigCurrencyReward(ECurrencyId.Ore, curve).GetCurrencyRewardByValueConfig(1).Currency);
    }

    /// <summary>
    /// Six hours are 21600 seconds. Shared among 7 points that is 3085.7, cut to 3085, and a
    /// maximum of 0 gives 0 instead of a division by zero.
    /// </summary>
    [Theory]
    [InlineData(15, 1440)]
    [InlineData(7, 3085)]
    [InlineData(0, 0)]
    public void Energy_fills_up_in_six_hours(int maxEnergy, int secondsPerPoint) =>
        Assert.Equal(secondsPerPoint, CGameValuesConfig.Currencies.GetEnergyRefreshSeconds(maxEnergy));
}
