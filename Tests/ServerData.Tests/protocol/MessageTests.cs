/*
 * Checks the message classes against the wire format: which hit id belongs to which class, how
 * keys are spelled and ordered, and what happens when text is read into an existing object. Two
 * tests find the classes by reflection, so a new message is covered without being listed. Messages
 * are read by creating an empty object for the hit id and populating it from the text. Request
 * stamps come from static fields in CBaseRequestData, which one test sets.
 */
using Newtonsoft.Json.Linq;

namespace ServerData.Tests;

public class MessageTests
{
    /// <summary>
    /// Takes subclasses at any depth but skips abstract ones, which cannot be created.
    /// </summary>
    private static readonly Type[] Messages =
        [.. typeof(CHitBase).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(CHitBase)) && !type.IsAbstract)];

    /// <summary>
    /// Runs once, before the first test of this class and after the field above is filled.
    /// </summary>
    static MessageTests() => CHitSerializer.Prepare();

    [Fact]
    public void Every_message_is_found_by_the_hit_that_it_sends()
    {
        // Assert.All passes on an empty list, so this catches a search that finds too few classes.
        Assert.True(Messages.Length > 90);
        Assert.All(Messages, type =>
        {
            var hitId = HitOf(type);
            var empty = CIncomingDataPreparerConfig.GetIncomingEmptyHit(hitId)!;

            // Two classes with the same id cannot both pass, since the lookup gives one type for
            // an id.
            Assert.Equal((type, hitId), (empty.GetType(), empty.HitId));
        });
        Assert.Null(CIncomingDataPreparerConfig.GetIncomingEmptyHit(EHitId.None));
    }

    [Fact]
    public void Every_member_of_every_message_survives_the_way()
    {
        Assert.All(Messages, type =>
        {
            // A member that is written but not read back keeps its empty value, which makes the
            // second text differ from the first.
            var sent = CHitSerializer.Serialize(new Filled().Create(type));
            var arrived = CIncomingDataPreparerConfig.GetIncomingEmptyHit(HitOf(type))!;
            CHitSerializer.Populate(sent, arrived);

            Assert.Equal(sent, CHitSerializer.Serialize(arrived));
        });
    }

    [Fact]
    public void A_request_carries_its_stamps_and_the_token_of_the_moment_of_sending()
    {
        CBaseRequestData.Version = "1.2.3";
        // The request is created while there is no token; LoadToken then has to pick up the one
        // that is current when the request is sent.
        CBaseRequestData.Token = null;
        var request = new CClaimPlayTimeRewardHitRequest(4, EPlayTimeRewardClaimType.Default, 99);
        CBaseRequestData.Token = "fresh";
        request.LoadToken();

        var json = JObject.Parse(CHitSerializer.Serialize(request));

        // The names are sorted, so here it matters which keys exist and not where they stand.
        Assert.Equal(
            ["ClaimType", "ClientLocalTime", "ClientTime", "CommunicationToken", "Errors", "GameVersion", "HitId", "RewardIndex", "TodayPlayTime"],
            json.Properties().Select(property => property.Name).Order(StringComparer.Ordinal));
        Assert.Equal(("1.2.3", "fresh", 198, 99), ((string)json["GameVersion"]!, (string)json["CommunicationToken"]!, (int)json["HitId"]!, (int)json["TodayPlayTime"]!));
        Assert.Equal(JTokenType.Null, json["Errors"]!.Type);
    }

    /// <summary>
    /// Order counts here as well as spelling, down to the small first letter in
    /// isDailyQuestsGenerated; renaming or moving a property can break these rows.
    /// </summary>
    [Theory]
    [InlineData(typeof(CItemTransportData), "Type Level Rank")]
    [InlineData(typeof(CPlayerQuestsTransportData), "DailyQuests WeeklyQuests MonthlyQuests SpecialQuests isDailyQuestsGenerated isWeeklyQuestsGenerated isMonthlyQuestsGenerated")]
    [InlineData(typeof(CItemDungeonsTransportData), "ItemDungeons StarsRewards LastPlayedItemDungeonId MultiBattleData LastPlayerStageIndex UseAutoplay SpeedIndex MultiBattleSpeedIndex")]
    [InlineData(typeof(CClaimPassRewardRecord), "PassRewardId IndexPass RewardType RewardedVideoInfo")]
    [InlineData(typeof(CConnectHitRequest), "AuthToken IsSignedInAnonymously DeviceId ConnectionData GameVersion ClientTime TodayPlayTime ClientLocalTime Errors HitId")]
    public void Keys_are_spelled_as_the_other_end_knows_them(Type type, string keys) =>
        Assert.Equal(keys.Split(' '), JObject.Parse(CHitSerializer.Serialize(new Filled().Create(type))).Properties().Select(property => property.Name));

    [Fact]
    public void What_the_text_holds_replaces_what_was_there()
    {
        var response = new CPlayerProgressDataResponse();
        CHitSerializer.Populate("""{"PlayerLevel":7,"Unknown":{"a":[1]}}""", response);
        // Keys that the class does not know are skipped, and members missing from the text keep
        // what the constructor gave them, such as -1 for FirstEntryTime.
        Assert.Equal((EErrorState.Ok, -1, 7, null), (response.Error, response.FirstEntryTime, response.PlayerLevel, response.Heroes));

        var claims = new CClaimPassRewardResponse([new(EPassRewardId.HeroPass, 1, EPassRewardType.Free, default)]);
        CHitSerializer.Populate("""{"Records":[{"IndexPass":5,"RewardedVideoInfo":{"UseRewardedVideo":true}}],"Error":23}""", claims);
        // The list is replaced and not appended to, so one record remains. It is a new one: its
        // PassRewardId is None and not the HeroPass of the old record.
        Assert.Equal((5, true, EPassRewardId.None), (claims.Records.Single().IndexPass, claims.Records[0].RewardedVideoInfo.UseRewardedVideo, claims.Records[0].PassRewardId));
        Assert.Equal(EErrorState.PlayerLocked, claims.Error);
    }

    [Fact]
    public void Requests_of_a_kind_travel_together_in_the_order_of_the_actions()
    {
        var first = new CTraderBuyOfferHitRequest(new CTraderBuyOfferHitRecord(3), 10);
        // The other request's records go behind the existing ones, while the play time stays that
        // of the first request, 10 and not 20.
        first.MergeHits(new CTraderBuyOfferHitRequest([new(1), new(2)], 20));

        Assert.Equal([3, 1, 2], first.Records.Select(record => record.OfferIndex));
        Assert.Equal((2, 10), (first.MultiHitDelay, first.TodayPlayTime));
    }

    /// <summary>
    /// Needs a public constructor without parameters on each message, and the id must already be
    /// set by it.
    /// </summary>
    private static EHitId HitOf(Type message) => ((CHitBase)Activator.CreateInstance(message)!).HitId;
}
