/*
 * Checks both directions between the game and an attribution service. In the first test a Service
 * of its own replaces the bound one, keeps the receiver it is given and lets a foreign thread
 * report through it; the reports must end up in the analytics file. In the second the game's own
 * CAttributionLog is at work, and its file shows what would have been sent, depending on the key.
 */
using Client;
using Engine;
using Newtonsoft.Json.Linq;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class AttributionTests
{
    [Fact]
    public void What_the_service_finds_out_is_counted_whichever_thread_tells_it()
    {
        var service = new Service();
        // The binding is replaced while the game is being built, so its start already talks to
        // this service.
        using var game = new TestGame(player => player.SkipTutorial = ETutorialSequenceId.RankUp, replace: container => container.Bind<IAttributionService>().Given(service));
        var appsFlyer = game.Resolve<CQrAppsFlyer>();
        // The game has named its player to the service during its start. A second Init with
        // another name must neither add a customer nor replace the first.
        appsFlyer.Init("somebody else");
        Assert.Equal([game.Player.BaseInfo.PublicUid], service.Customers);

        // Services may answer on threads of their own. Join makes sure that all three reports are
        // in before the game takes its next steps, in which they are passed on.
        var worker = new Thread(() =>
        {
            service.Receiver!.ConversionDataReceived("""{"campaign_id": 12, "af_status": null, "campaign": "Winter"}""");
            service.Receiver.AppOpenAttributionReceived("""{"link": "x"}""");
            service.Receiver.ConversionDataFailed("offline");
        });
        worker.Start();
        worker.Join();
        game.Run.Step(2);
        var analytics = game.Resolve<CQrFirebase>().Analytics;
        analytics.Initialize();
        analytics.Flush();

        var counted = File.ReadLines(Path.Combine(Folders.Data, CAnalyticsProviderFirebase.FileName)).Where(line => line.Contains("\"event\":\"AppsFlyer", StringComparison.Ordinal)).ToArray();
        // The order of the reports is kept. In the conversion the number 12 becomes the text "12",
        // a null that was sent stays null, and fields that were not sent, such as the channel, are
        // empty texts.
        Assert.Collection(counted,
            line => Assert.EndsWith("""
                "event":"AppsFlyerConversion","CampaignIid":"12","Channel":"","Status":null,"MediaSource":"","Campaign":"Winter","InstallTime":""}
                """, line, StringComparison.Ordinal),
            line => Assert.Contains("""AppsFlyerAttribution","InfoValue":"{\"link\":\"x\"}""", line, StringComparison.Ordinal),
            line => Assert.Contains("""AppsFlyerConversionFail","InfoValue":"offline""", line, StringComparison.Ordinal));
    }

    /// <summary>
    /// The list holds the events in the order of the file; without a key it is empty.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("key", "start", "F_TutorialComplete", "purchase", "cancel_purchase")]
    public void Only_with_a_key_it_is_written_down_what_a_service_would_be_told(string key, params string[] events)
    {
        // The key is set in the setup callback, together with the player, because it has to stand
        // before the game starts its service.
        using var game = new TestGame(player => (player.SkipTutorial, CConfigBuild.Instance!.AttributionKey) = (ETutorialSequenceId.RankUp, key));
        var appsFlyer = game.Resolve<CQrAppsFlyer>();
        var cloud = new CProductMetadata(1234.5m, "$1,234.50", "USD");
        game.Resolve<CAnalytics>().FirstTimeGameProgress(CAnalytics.EFirstTimeGameProgress.MissionLoaded);
        appsFlyer.LogIapIos("cloud", "7", cloud);
        // No price is known for this product, and it leaves no line: of the two purchases one is
        // expected.
        appsFlyer.LogIapIos("unknown", "8", null);
        appsFlyer.LogAipRefund(cloud);
        ((CAttributionLog)game.Resolve<IAttributionService>()).Flush();

        var file = Path.Combine(Folders.Data, CAttributionLog.FileName);
        // Without a key there may be no file at all, which counts as no lines.
        var lines = File.Exists(file) ? File.ReadLines(file).Select(JObject.Parse).ToArray() : [];
        Assert.Equal(events, lines.Select(line => (string?)line["event"]));
        Assert.All(lines, line => Assert.Equal(game.Player.BaseInfo.PublicUid, (string?)line["customer"]));
        // The refund comes last and carries the price with a minus, 1234.5 as "-1234.5", with a
        // point and without a currency sign. Without lines both sides are null.
        Assert.Equal(events.Length > 0 ? "-1234.5" : null, (string?)lines.LastOrDefault()?["values"]!["af_revenue"]);
    }

    /// <summary>
    /// Remembers what the tests ask about: the customers in order, and the receiver, which is null
    /// until Start has been called. Events and purchases go nowhere.
    /// </summary>
    private sealed class Service : IAttributionService
    {
        public List<string> Customers { get; } = [];
        public IAttributionReceiver? Receiver { get; private set; }
        public string? Id => null;

        public void SetCustomerId(string customerId) => Customers.Add(customerId);

        public void Start(string devKey, IAttributionReceiver receiver) => Receiver = receiver;

        public void LogEvent(string eventName, IReadOnlyDictionary<string, string> values)
        {
        }

        public void LogPurchase(SAttributedPurchase purchase)
        {
        }
    }
}
