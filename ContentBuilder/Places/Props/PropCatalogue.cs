/*
 * Turns the prop name on a content line into the method that builds it. Find looks the name up in
 * one fixed table and hands back the builder without running it, so the caller supplies the
 * Sculptor and passes the line on. An unknown name is reported on the line itself and yields null,
 * which the caller has to check.
 */
using Engine;

namespace ContentBuilder;

/// <summary>Every prop that a place can name.</summary>
internal static class PropCatalogue
{
    /// <summary>
    /// A new prop needs a method with this signature and an entry here. Keys are compared exactly,
    /// so "Tree" does not find "tree". The indexer form lets a repeated key silently replace the
    /// earlier entry instead of throwing. Keys need not match method names: "house" leads to
    /// HouseProp.Build, and "gate" and "irongate" are different builders.
    /// </summary>
    private static readonly Dictionary<string, Action<Sculptor, ContentElement>> Props = new()
    {
        ["tree"] = WoodlandProps.Tree,
        ["pine"] = WoodlandProps.Pine,
        ["deadtree"] = WoodlandProps.DeadTree,
        ["bush"] = WoodlandProps.Bush,
        ["plant"] = WoodlandProps.Plant,
        ["mushrooms"] = WoodlandProps.Mushrooms,
        ["log"] = WoodlandProps.Log,
        ["rock"] = StoneProps.Rock,
        ["archway"] = StoneProps.Archway,
        ["pillar"] = StoneProps.Pillar,
        ["wall"] = StoneProps.Wall,
        ["fountain"] = StoneProps.Fountain,
        ["house"] = HouseProp.Build,
        ["tower"] = StoneProps.Tower,
        ["streetlamp"] = TownProps.StreetLamp,
        ["barrel"] = TownProps.Barrel,
        ["crates"] = TownProps.Crates,
        ["stall"] = TownProps.Stall,
        ["banner"] = TownProps.Banner,
        ["bunting"] = TownProps.Bunting,
        ["fence"] = TownProps.Fence,
        ["spikes"] = DemonProps.Spikes,
        ["ribs"] = DemonProps.Ribs,
        ["skull"] = DemonProps.Skull,
        ["brazier"] = DemonProps.Brazier,
        ["crystals"] = DemonProps.Crystals,
        ["chain"] = DemonProps.Chain,
        ["runestone"] = DemonProps.Runestone,
        ["pagoda"] = EastProps.Pagoda,
        ["gate"] = EastProps.Gate,
        ["paperlantern"] = EastProps.PaperLantern,
        ["stonelantern"] = EastProps.StoneLantern,
        ["guardian"] = EastProps.Guardian,
        ["bamboo"] = EastProps.Bamboo,
        ["grave"] = EastProps.Grave,
        ["palm"] = IslandProps.Palm,
        ["hut"] = IslandProps.Hut,
        ["totem"] = IslandProps.Totem,
        ["boat"] = IslandProps.Boat,
        ["torch"] = IslandProps.Torch,
        ["wreck"] = IslandProps.Wreck,
        ["tent"] = SnowProps.Tent,
        ["icicles"] = SnowProps.Icicles,
        ["cairn"] = SnowProps.Cairn,
        ["peak"] = SnowProps.Peak,
        ["floatingrock"] = EtherProps.FloatingRock,
        ["column"] = EtherProps.Column,
        ["portal"] = EtherProps.Portal,
        ["orb"] = EtherProps.Orb,
        ["stairs"] = EtherProps.Stairs,
        ["altar"] = TempleProps.Altar,
        ["candles"] = TempleProps.Candles,
        ["hoodedstatue"] = TempleProps.HoodedStatue,
        ["window"] = TempleProps.Window,
        ["timberframe"] = MineProps.TimberFrame,
        ["rails"] = MineProps.Rails,
        ["minecart"] = MineProps.MineCart,
        ["cavewall"] = MineProps.CaveWall,
        ["stalactites"] = MineProps.Stalactites,
        ["ore"] = MineProps.Ore,
        ["manor"] = ManorProps.Manor,
        ["hedge"] = ManorProps.Hedge,
        ["irongate"] = ManorProps.IronGate,
        ["urn"] = ManorProps.Urn,
    };

    /// <summary>Null, with a fault, for a prop that nobody can build.</summary>
    public static Action<Sculptor, ContentElement>? Find(ContentElement line)
    {
        if (Props.GetValueOrDefault(line.Text("prop")) is { } prop)
            return prop;

        // Lists the known names in sorted order, so that a misspelt one is easy to spot; the list
        // comes from the table and follows it by itself.
        line.Fault($"there is no prop '{line.Text("prop")}'; there are {string.Join(", ", Props.Keys.Order())}");
        return null;
    }
}
