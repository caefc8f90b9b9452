/*
 * Checks that ContentCheck.Run finds the faults in content files and words them as expected. Each
 * test starts a headless game on files held in memory and compares the faults with literal texts.
 * The nested types are what those files name: Ware is a config, Shelf a component with values to
 * set, and Customer and Robber ask for objects in their Ctor, which the two installers bind or
 * leave out. Their names, and those of fields and parameters, appear in the expected texts, so
 * renaming one changes the result.
 */
namespace Engine.Tests;

[Collection("Engine")]
public sealed class ContentCheckTests
{
    [Fact]
    public void All_faults_of_all_files_are_listed_at_once()
    {
        using var game = Headless.Start(content: new TextSource(
            ("Configs/Prices", """
                <configs of="Ware">
                  <item id="sword" price="12"/>
                  <item id="sword" price="-1"/>
                  <item id="shield"><Price/></item>
                </configs>
                """),
            ("Menus/Shop", """<Shelf ware="axe" spacing="wide"/>"""),
            ("Templates/Root", """<ProjectContext><with.BankInstaller/></ProjectContext>"""),
            ("Templates/Guard", """<Customer name="guard"/>"""),
            ("Templates/Thief", """<Robber name="thief"/>"""),
            ("Scenes/Town", """
                <scene>
                  <SceneContext name="town"><with.StreetInstaller guard="Guard"/></SceneContext>
                  <Customer/>
                </scene>
                """),
            ("Scenes/Wild", """<scene><SceneContext name="wild"/><Customer/><Robber/></scene>""")));

        // Faults come ordered by file, then by line. Bank is never missing, since the
        // ProjectContext in Templates/Root binds it for both scenes. Street is bound only in the
        // town, so the Customer there and the guard template pass while the one in the wild fails.
        // Loot is bound nowhere, which also catches the Robber in the thief template.
        Assert.Equal(
            [
                "Configs/Prices.xml(3): there are two items 'sword'",
                "Configs/Prices.xml(3): costs less than nothing",
                "Configs/Prices.xml(4): 'Price' is no value: those begin in lower case, and a config has no objects below it",
                "Menus/Shop.xml(1): ware=\"axe\": there is no such Ware",
                "Menus/Shop.xml(1): Shelf has no 'spacing'",
                "Menus/Shop.xml(1): Shelf.ware is not set",
                "Scenes/Wild.xml(1): wild: Customer needs Street street, which nothing binds",
                "Scenes/Wild.xml(1): wild: Robber needs Loot loot, which nothing binds",
                "Templates/Thief.xml(1): town: Robber needs Loot loot, which nothing binds",
            ],
            ContentCheck.Run().Select(fault => fault.ToString()));
    }

    /// <summary>
    /// Each row becomes the template Rack. The theme's style gives every Shelf its ware, so that a
    /// missing one adds no second fault. Rack and Loop form a ring only in the row where Rack names
    /// Loop, and the Robber template is ambiguous only where an element uses that name.
    /// </summary>
    [Theory]
    [InlineData("<Shelf layer=\"32\"/>", "layer=\"32\" is not below 32")]
    [InlineData("<Shelf scale=\"NaN\"/>", "scale=\"NaN\" is not 3 numbers")]
    [InlineData("<Shelf height=\"1e99\"/>", "height=\"1e99\" is not a number")]
    [InlineData("<Shelf height=\"-1\"/>", "height=\"-1\": stands on the floor")]
    [InlineData("<Shelf>bread</Shelf>", "nobody reads the text 'bread'")]
    [InlineData("<Shelf style=\"old\"/>", "the theme has no style 'old'")]
    [InlineData("<Shelf next=\"@board\"><Transform name=\"board\"/><Transform name=\"board\"/></Shelf>", "'@board' can be one of 2 elements")]
    [InlineData("<Shelf><Robber/></Shelf>", "'Robber' is a component and a template")]
    [InlineData("<Shelf><Loop/></Shelf>", "'Loop' cannot stand here, because it needs this template itself")]    // a ring of templates
    [InlineData("<Shelf><Transform></Shelf>", "The 'Transform' start tag on line 1 position 9 does not match the end tag of 'Shelf'. Line 1, position 21.")]
    public void Whatever_is_wrong_is_told_once(string shelf, string fault)
    {
        using var game = Headless.Start(content: new TextSource(
            ("Configs/Prices", """<configs of="Ware"><item id="bread"/></configs>"""),
            ("Themes/Shop", """<theme><style name="Shelf" ware="bread"/></theme>"""),
            ("Templates/Loop", """<Transform><Rack/></Transform>"""),
            ("Templates/Rack", shelf),
            ("Templates/Robber", """<Transform/>""")));

        Assert.Equal(fault, Assert.Single(ContentCheck.Run()).Text);
    }

    internal sealed class Ware : Asset, IContentCheck
    {
        [Authored] private string id = "";
        [Authored] private int price;

        /// <summary>
        /// Yields one fault at most, the price before the id. A price of 0 is allowed.
        /// </summary>
        public IEnumerable<string> FindFaults() => price < 0 ? ["costs less than nothing"] : id.Length == 0 ? ["has no id"] : [];
    }

    internal sealed class Shelf : Component
    {
        private float height;

        /// <summary>
        /// Has to be set, or the check reports it; the nullable field below may stay empty without
        /// a fault.
        /// </summary>
        [Authored] private Ware ware = null!;
        [Authored] private Transform? next;

        [Authored]
        public float Height
        {
            get => height;
            // The exception's text ends up in the fault, behind the attribute and its value. NaN
            // fails the comparison as well, and a refused value leaves the old height in place.
            set => height = value >= 0 ? value : throw new ArgumentException("stands on the floor");
        }

        public override string ToString() => ware.Name + next?.Name;
    }

    internal sealed class Bank;

    internal sealed class Street;

    internal sealed class Loot;

    internal sealed class Customer : Component
    {
        /// <summary>
        /// The parameters are the request: type and name come back in the fault as "Customer needs
        /// Street street".
        /// </summary>
        private void Ctor(Bank bank, Street street) => _ = (bank, street);
    }

    internal sealed class Robber : Component
    {
        private void Ctor(Loot loot) => _ = loot;
    }

    internal sealed class BankInstaller : Installer
    {
        public override void InstallBindings() => Container.Bind<Bank>();
    }

    internal sealed class StreetInstaller : Installer
    {
        [Authored] private Customer guard = null!;

        public override void InstallBindings()
        {
            Container.Bind<Street>();
            // The guard attribute names the template Templates/Guard, whose own Customer needs
            // Bank and Street as well; it gets them from the project and from the line above.
            Container.Bind<Customer>().FromTemplate(guard);
        }
    }
}
