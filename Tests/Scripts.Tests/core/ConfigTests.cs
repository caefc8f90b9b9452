/*
 * Checks how XML texts become config objects and how these are found again by class, by id and by
 * base class. Each test starts a headless game on a TextSource that maps content paths to XML, so
 * no real content files are involved. Where registries are used, the registry gathers the lists
 * named in its assetLists and must be initialised before anything is read from it. Messages the
 * game is meant to report are named with Expect.
 */
using System.Numerics;
using Client;
using Engine;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class ConfigTests
{
    /// <summary>
    /// Gold carries a nested value, a list of sources and inline icons, while Energy has nothing
    /// but its id, so defaults can be checked as well.
    /// </summary>
    private const string Currencies = """
        <configs of="Client.CCurrencyConfig">
          <item id="Gold" sources="Shop CampaignStage">
            <hasShopTabIndex activator="true" value="2"/>
            <inlineIcons size="S"/>
            <inlineIcons size="M"/>
          </item>
          <item id="Energy"/>
        </configs>
        """;

    [Fact]
    public void Settings_are_found_by_their_class()
    {
        using var game = Headless.Start(content: new TextSource(("Configs/ConfigVersion", """<CConfigVersion version="1.2.3" androidBundleVersion="45"/>""")));

        // The full version is put together from both attributes: version 1.2.3 and bundle version
        // 45 give "1.2.3 (45)".
        Assert.Equal("1.2.3 (45)", CConfigVersion.Instance!.FullVersion);
        // The content holds no CConfigVorn, so Exists is false and Instance gives null instead of
        // throwing.
        Assert.False(CConfigVorn.Exists);
        Assert.Null(CConfigVorn.Instance);
    }

    [Fact]
    public void Configs_are_found_by_their_ids()
    {
        using var game = Headless.Start(content: new TextSource(("Configs/Currencies", Currencies), ("Configs/All", """<CQrConfigsManager><assetLists assetsByType="Currencies"/></CQrConfigsManager>""")));
        game.Expect("is not set");                  // these currencies have no pictures
        // Belongs to the search for ScrollEpic in the last line, which reports the missing id and
        // returns null.
        game.Expect("Config typu Client.CCurrencyConfig s ID ScrollEpic nie je v dictionary");
        var all = Content.Find<CQrConfigsManager>("All")!;
        all.Init();

        var currencies = new CCurrencyConfigManager();
        // The manager takes its currencies from the registry, so the registry has to be
        // initialised first.
        currencies.Init(all);

        Assert.Equal([ECurrencyId.Gold, ECurrencyId.Energy], currencies.GetConfigs().Select(config => config.Id));
        var gold = currencies.GetConfig(ECurrencyId.Gold)!;
        // The shop tab index is set in the XML and reads 2; the priority is not mentioned there
        // and stays null.
        Assert.Equal((2, null), (gold.ShopTabIndex, gold.UiPriority));
        Assert.Equal([CCurrencyConfig.ESource.Shop, CCurrencyConfig.ESource.CampaignStage], gold.Sources);
        Assert.Null(currencies.GetConfig(ECurrencyId.ScrollEpic));
    }

    [Fact]
    public void Currencies_and_icons_tell_what_is_wrong_with_them()
    {
        using var game = Headless.Start(content: new TextSource(
            ("Configs/Currencies", """<configs of="Client.CCurrencyConfig"><item id="Gold" sources="Shop Trader LeaguePass Shop"/></configs>"""),
            ("Configs/Icons", """
                <configs of="CCurrencyRewardCustomIconConfig">
                  <item id="PileOfCrystals" isCustomSized="true">
                    <customSizes location="Shop" size="90 60"/>
                    <customSizes location="Trader"/>
                    <customSizes location="Quests"/>
                    <customSizes location="HeroPass"/>
                  </item>
                </configs>
                """)));
        game.Expect("icon is not set");
        // Four sources are listed where three are allowed, and Shop stands there twice, so one
        // item causes two separate messages.
        game.Expect("Currencies.xml(1): Je previsen max pocet (3) vybranych resourcu pro Gold currency");
        game.Expect("Source Shop uz je v databazi Currency Id: Gold");
        game.Expect("Pro CCurrencyRewardCustomIconConfig.PileOfCrystals chybi custom size pro ELocation.DailyReward");

        // The wrong item is reported but still loaded, so the list has its one entry.
        Assert.Single(Content.FindConfigs("Currencies")!);
        var icon = (CCurrencyRewardCustomIconConfig)Content.FindConfigs("Icons")!.Single();
        Assert.Equal(new Vector2(90, 60), icon.GetIconSize(CRewardView.ELocation.Shop));
        // A location without a size gives null and a message, which the next line names.
        Assert.Null(icon.GetIconSize(CRewardView.ELocation.None));
        game.Expect("CCurrencyRewardCustomIconConfig.PileOfCrystals has no size for None");
    }

    [Fact]
    public void A_kind_is_found_by_every_class_derived_from_it()
    {
        // Element names decide the class: SpecialThing is named outright, while "item" takes the
        // class from the "of" attribute. The registry also lists a kind it does not know and an
        // entry without any name.
        using var game = Headless.Start(content: new TextSource(
            ("Configs/Things", """<configs of="Thing"><SpecialThing name="a"/><item name="b"/></configs>"""),
            ("Configs/Strangers", """<configs of="Stranger"><item name="c"/></configs>"""),
            ("Configs/ThingRegistry", """<ThingRegistry><assetLists assetsByType="Things"/><assetLists assetsByType="Strangers"/><assetLists/></ThingRegistry>""")));
        game.Expect("Pouziva sa HashCode nedefinovaneho configu. Scripts.Tests.ConfigTests+Stranger");
        game.Expect("Chyba kluc pre Scripts.Tests.ConfigTests+Stranger");
        var all = Content.Find<ThingRegistry>("ThingRegistry")!;

        all.Init();
        // A second Init must not add the configs again; the list below still has two entries.
        all.Init();

        // The dictionary has a key for Thing only, yet the SpecialThing is found under it, in the
        // order of the XML.
        Assert.Equal([typeof(SpecialThing), typeof(Thing)], all.GetConfigs<Thing>()!.Select(config => config.GetType()));
        Assert.Null(all.GetConfigs<Stranger>());
    }

    private class Thing : Asset;

    private sealed class SpecialThing : Thing;

    private sealed class Stranger : Asset;

    /// <summary>
    /// Registry that knows a single kind: OnEnable prepares an empty list for Thing, and the
    /// comparator names the same type. A kind missing from both, such as Stranger, is reported and
    /// gives null.
    /// </summary>
    private sealed class ThingRegistry : CConfigsManager<ThingRegistry>
    {
        protected override void OnEnable() => ConfigDictionary = new(new Comparator()) { [typeof(Thing)] = [] };

        private sealed class Comparator : CConfigComparatorBase
        {
            public override Type[] ConfigTypes { get; } = [typeof(Thing)];
        }
    }
}
