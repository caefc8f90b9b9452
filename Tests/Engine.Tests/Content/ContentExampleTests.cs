/*
 * Feeds a small set of XML content files, held as text in one shared source, through the engine's
 * content system and checks the objects that come out. Each test starts a headless run on that
 * source, looks a file up by its name without the leading folder, and compares the result with
 * numbers worked out from the XML. The component and asset classes at the end are the targets:
 * element names pick the class and attribute names pick the [Authored] member. The files refer to
 * one another by name, so changing one can break tests that seem to deal with another.
 */
using System.Numerics;
using Client;

namespace Engine.Tests;

/// <summary>Whole files as the game has them, with stand-ins for its components.</summary>
[Collection("Engine")]
public sealed class ContentExampleTests
{
    private static readonly TextSource Files = new(
        ("Themes/Gold", """
            <theme>
              <color name="parchment" value="#F3E2BFFF"/>
              <style name="heading" font="Title" size="34" color="parchment" align="center"/>
            </theme>
            """),
        ("Themes/Others", """
            <theme>
              <style name="gilded" color="#FFD060"/>
              <style name="veil" color="#00000080"/>
              <style name="hint" size="20"/>
              <style name="marker" size="40 40"/>
              <style name="card" greyWhenDisabled="true"/>
            </theme>
            """),
        ("Menus/GameModesMenu", """
            <CGameModesMenu id="GameModes" strategies="Fade" fill="0"
                            gameModeButtons="@campaign @dungeons @arena" campaignDoublePulse="@campaign">
              <with.Canvas/>
              <with.Raycaster/>
              <gameModesBackground id="Campaign"     background="Cards/Campaign"/>
              <gameModesBackground id="ItemDungeons" background="Cards/Dungeons"/>
              <gameModesBackground id="Arena"        background="Cards/Arena"/>

              <HorizontalLayout spacing="28" anchor="center">
                <GameModeCard name="campaign" gameMode="Campaign">
                  <with.CTweener tween="Pulse" autoActive="false"/>
                  <with.CPulseItem pulseTweener="@self"/>
                </GameModeCard>
                <GameModeCard name="dungeons" gameMode="ItemDungeons"/>
                <GameModeCard name="arena"    gameMode="Arena" frame.sprite="Frames/Arena"/>
              </HorizontalLayout>
            </CGameModesMenu>
            """),
        ("Templates/GameModeCard", """
            <CGameModeButton button="@self" gameModeImageIcon="@icon" gameModeImageFrame="@frame" gameModeNameText="@title"
                             lockStatusRoot="@lock" lockStatusText="@lockText" importantMenuMarker="@marker"
                             grayScaleMaterial="Grey" size="380 600">
              <with.Button style="card"/>
              <with.CButtonAudio/>
              <Image name="icon" fill="12 12 12 96"/>
              <Image name="frame" style="gilded" fill="0"/>
              <Label name="title" style="heading" anchor="bottom" at="0 48" size="340 56"/>
              <Image name="lock" style="veil" fill="0" active="false">
                <Label name="lockText" style="hint" fill="24"/>
              </Image>
              <CImportantMenuMarker name="marker" style="marker" anchor="top right"/>
            </CGameModeButton>
            """),
        ("Scenes/Forest", """
            <scene>
              <SceneContext>
                <with.CFightSceneInstaller fightSceneController="@fight" fightController="Fight"/>
              </SceneContext>
              <CFightSceneController name="fight" mapPartController="@parts"
                                     defaultWaypoints="@spawn @clearing @path @ford" bossWaypoints="@spawn @ford">
                <defaultPosition referenceTransform="@clearing">
                  <layouts layout="ThreeManLayout" positionTransform="@eye3"/>
                  <layouts layout="FiveManLayout"  positionTransform="@eye5"/>
                </defaultPosition>
                <bossPosition referenceTransform="@ford">
                  <layouts layout="FiveManLayout" positionTransform="@eyeBoss"/>
                </bossPosition>
              </CFightSceneController>
              <CMapPartController name="parts">
                <mapPartsPerFightPlace mapParts="@grove"/>
                <mapPartsPerFightPlace mapParts="@grove @river"/>
              </CMapPartController>

              <CIndexedWaypoint name="spawn"    pos="0 0 -12"/>
              <CIndexedWaypoint name="clearing" pos="0 0 0"  isCombat="true"/>
              <CIndexedWaypoint name="path"     pos="3 0 14"/>
              <CIndexedWaypoint name="ford"     pos="0 0 28" isCombat="true"/>
              <Transform name="eye3"    pos="7 6 -8" rot="32 -40 0"/>
              <Transform name="eye5"    pos="8 7 -9" rot="32 -40 0"/>
              <Transform name="eyeBoss" pos="9 7 17" rot="28 -36 0"/>

              <Forest.Grove name="grove"/>
              <Forest.River name="river"/>
              <Light intensity="1.1" rot="48 -30 0"/>
            </scene>
            """),
        ("Configs/Heroes", """
            <configs of="Client.CHeroConfig">
              <heroSceneCameraSettings maxCameraHeight="2.4" defaultCameraHeight="1.3" minCameraZoom="2.2" maxCameraZoom="6" defaultCameraZoom="4"/>
              <item id="Peasant" modelConfig="Peasant" heroIcon="Heroes/Peasant"/>
              <item id="Yeti"    modelConfig="Yeti"    heroIcon="Heroes/Yeti">
                <heroSceneCameraSettings maxCameraHeight="3.4" defaultCameraZoom="5.5"/>
              </item>
            </configs>
            """),
        ("Configs/Bosses", """<configs of="CHeroConfig"><CBossConfig id="Hydra" modelConfig="Hydra" heroIcon="Heroes/Hydra" heads="7" rival="Yeti"/></configs>"""),
        ("Configs/All", """<CAlbum heroes="Heroes"/>"""),
        ("Configs/Tweens", """<configs of="CTweenAsset"><item id="Fade"/><item id="Pulse"/></configs>"""),
        ("Configs/Models", """<configs of="CModelConfig"><item id="Peasant"/><item id="Yeti"/><item id="Hydra"/></configs>"""),
        ("Templates/Fight", """<CFightController/>"""),
        ("Templates/Forest/River", """<Transform/>"""),
        ("Templates/Forest/Grove", """<Transform><Transform name="oak" pos="1 0 2"/></Transform>"""))
    {
        // Sprites, fonts and materials have no text file, so they are made on request and carry
        // the requested name. That name is what the tests later compare, for example "Cards/Arena"
        // or "Title". For other types the answer is null.
        Assets = (type, name) => type == typeof(Sprite) ? new Sprite(name, Texture.White, new Rect(0, 0, 1, 1), default)
            : type == typeof(Font) ? new Font { Name = name }
            : type == typeof(Material) ? new Material(Shader.Find("Plain")!) { Name = name }
            : null,
    };

    /// <summary>
    /// Runs the content checker over the whole source and expects an empty list. When another test
    /// here fails after an edit to the XML, look at this one first: a misspelt attribute or a
    /// broken reference shows up here with its reason.
    /// </summary>
    [Fact]
    public void They_have_no_faults()
    {
        using var game = Headless.Start(content: Files);
        Assert.Empty(ContentCheck.Run());
    }

    /// <summary>
    /// Follows one menu through three layers of content: the menu file, the card template it places
    /// three times, and the theme styles that the template names.
    /// </summary>
    [Fact]
    public void A_menu_is_built_with_its_cards()
    {
        using var game = Headless.Start(content: Files);

        // Find gives the template, and the test works on a copy of it. The step comes before any
        // reading because the layout has to place the cards before their positions and sizes mean
        // anything.
        var menu = Objects.Copy(Content.Find<CGameModesMenu>("GameModesMenu")!);
        game.Step();

        var cards = menu.gameModeButtons;
        Assert.Equal(["Campaign", "ItemDungeons", "Arena"], cards.Select(card => card.gameMode));
        Assert.Equal(["Cards/Campaign", "Cards/Dungeons", "Cards/Arena"], menu.gameModesBackground.Select(part => part.background!.Name));
        Assert.Equal(("Fade", "Pulse", false), (menu.strategies!.Name, menu.campaignDoublePulse!.pulseTweener!.tween!.Name, menu.campaignDoublePulse.pulseTweener.autoActive));
        // Neighbouring cards lie one card width plus one spacing apart: 380 + 28 = 408. Three
        // cards give two such distances.
        Assert.Equal([408, 408], cards.Zip(cards.Skip(1), (left, right) => right.Transform.LocalPosition.X - left.Transform.LocalPosition.X));

        var arena = cards[2];
        var title = arena.gameModeNameText;
        // The icon's fill insets are taken from the card's 380 by 600: 380 - 12 - 12 = 356 and 600
        // - 12 - 96 = 492. A change of the card's size or of the insets moves both numbers.
        Assert.Equal(new Vector2(356, 492), arena.gameModeImageIcon.Rectangle.Rect.Size);
        // Two attributes called size meet here. The heading style's single number 34 is the size
        // of the letters, while the label's own pair "340 56" is the size of its rectangle, so
        // neither overrides the other.
        Assert.Equal((34f, new Vector2(340, 56), Theme.FindColor("parchment")!.Value, "Title"), (title.Size, title.Rectangle.Rect.Size, title.Color, title.Font.Name));
        // The dotted attribute frame.sprite reaches the child "frame" from where the template is
        // placed. It changes the third card, and the other two keep the template's empty sprite.
        Assert.Equal([null, null, "Frames/Arena"], cards.Select(card => card.gameModeImageFrame.Sprite?.Name));
        Assert.Equal(Theme.FindColor("#FFD060"), arena.gameModeImageFrame.Color);
        Assert.False(arena.lockStatusRoot!.ActiveSelf);
        // The first and last values come from the styles "card" and "marker"; the template itself
        // states neither. Grey is an attribute of the template's root.
        Assert.Equal((true, "Grey", new Vector2(40)), (arena.button.GreyWhenDisabled, arena.grayScaleMaterial!.Name, ((RectTransform)arena.importantMenuMarker!.Transform).Rect.Size));
    }

    /// <summary>
    /// Starts straight into the scene file, so the objects are found in the running game and not
    /// copied from a template.
    /// </summary>
    [Fact]
    public void A_scene_places_points_and_templates()
    {
        using var game = Headless.Start("Forest", content: Files);

        var fight = game.Find<CFightSceneController>();
        // The flags follow the order of the reference list: spawn, clearing, path, ford. Spawn and
        // path say nothing about isCombat and keep the field's default, false.
        Assert.Equal([false, true, false, true], fight.defaultWaypoints.Select(point => point.isCombat));
        Assert.Equal(["ThreeManLayout", "FiveManLayout"], fight.defaultPosition.layouts.Select(layout => layout.layout));
        // The file writes a turn of -40 degrees, which reads back as 360 - 40 = 320. The tolerance
        // absorbs the rounding on the way through a rotation.
        Assert.Equal(320, fight.defaultPosition.layouts[1].positionTransform!.Euler.Y, 0.01f);
        // Each repeated mapPartsPerFightPlace element becomes one entry, and the same grove may
        // stand in several. The names are those given in the scene, "grove" and not "Grove".
        Assert.Equal([["grove"], ["grove", "river"]], fight.mapPartController.mapPartsPerFightPlace.Select(place => place.mapParts.Select(part => part.Name)));
        // The oak exists in the Grove template and not in the scene file. The grove has no pos, so
        // the oak's place in the world equals its place in the template.
        Assert.Equal(new Vector3(1, 0, 2), game.Find<Transform>("grove/oak").Position);
        // Covers the whole injection path: the installer binds the scene's controller, the
        // container makes a CFightController from its template, and that receives the very same
        // scene object.
        Assert.Same(fight, game.Resolve<CFightController>().scene);
    }

    /// <summary>
    /// An element written before the items of a list gives defaults to them, and an item may
    /// overwrite these value by value.
    /// </summary>
    [Fact]
    public void A_list_of_configs_has_defaults_and_derived_items()
    {
        using var game = Headless.Start(content: Files);

        var heroes = Content.Find<CAlbum>("All")!.heroes;
        // The album names the list file "Heroes" and receives its items in order. Hydra is a
        // CHeroConfig too, but stands in the file Bosses and so is not among them.
        Assert.Equal(["Peasant", "Yeti"], heroes.Select(hero => hero.Name));
        // Peasant takes all its camera values from the list. Yeti replaces the height 2.4 with 3.4
        // and the zoom 4 with 5.5, and keeps the 6 that it does not mention.
        Assert.Equal([(2.4f, 4f, 6f), (3.4f, 5.5f, 6f)], heroes.Select(hero => hero.heroSceneCameraSettings).Select(camera => (camera.maxCameraHeight, camera.defaultCameraZoom, camera.maxCameraZoom)));
        // An item is found by its own id, and it is the same instance that the album holds, not a
        // second copy.
        Assert.Same(heroes[1], Content.Find<CHeroConfig>("Yeti"));
        // The list is declared as CHeroConfig, yet the element name picks the derived class.
        // IsType demands exactly that class, so an item built as the base class would fail.
        var hydra = Assert.IsType<CBossConfig>(Content.Find<CHeroConfig>("Hydra"));
        Assert.Equal((7, heroes[1]), (hydra.heads, hydra.rival));
    }

    internal sealed class CGameModesMenu : Component
    {
        [Authored] public string id = "";
        [Authored] public CTweenAsset? strategies;
        [Authored] public CGameModeButton[] gameModeButtons = [];
        [Authored] public CPulseItem? campaignDoublePulse;
        [Authored] public List<ModeBackground> gameModesBackground = [];
    }

    /// <summary>
    /// A plain class, not a component: each gameModesBackground element inside the menu becomes one
    /// entry of the list and makes no object in the scene.
    /// </summary>
    internal sealed class ModeBackground
    {
        [Authored] public string id = "";
        [Authored] public Sprite? background;
    }

    /// <summary>
    /// Members set to null! must be filled by the template, since content reports an unset one as a
    /// fault; those marked with ? may stay empty. The gameMode comes from the menu, which sets it
    /// anew for each card it places.
    /// </summary>
    internal sealed class CGameModeButton : Component
    {
        [Authored] public string gameMode = "";
        [Authored] public Button button = null!;
        [Authored] public Image gameModeImageIcon = null!;
        [Authored] public Image gameModeImageFrame = null!;
        [Authored] public Label gameModeNameText = null!;
        [Authored] public SceneObject? lockStatusRoot;
        [Authored] public Label? lockStatusText;
        [Authored] public CImportantMenuMarker? importantMenuMarker;
        [Authored] public Material? grayScaleMaterial;
    }

    internal sealed class CButtonAudio : Component;

    internal sealed class CImportantMenuMarker : Component;

    internal sealed class CTweener : Component
    {
        [Authored] public CTweenAsset? tween;
        /// <summary>
        /// Starts as true so that the menu's "false" proves the attribute was read.
        /// </summary>
        [Authored] public bool autoActive = true;
    }

    internal sealed class CPulseItem : Component
    {
        [Authored] public CTweener? pulseTweener;
    }

    internal sealed class CTweenAsset : Asset
    {
        [Authored] public string id = "";
    }

    /// <summary>
    /// Content fills the fields first, private ones included, and InstallBindings then hands them
    /// to the container. One refers to an object in the scene, the other to a template by name.
    /// </summary>
    internal sealed class CFightSceneInstaller : Installer
    {
        [Authored] private CFightSceneController fightSceneController = null!;
        [Authored] private CFightController fightController = null!;

        public override void InstallBindings()
        {
            // Binds the instance that already stands in the scene, so whoever asks for the type
            // shares it.
            Container.Bind<CFightSceneController>().Given(fightSceneController);
            // Here the field holds a template, and the controller that is resolved is made from
            // it.
            Container.Bind<CFightController>().FromTemplate(fightController);
        }
    }

    internal sealed class CFightController : Component
    {
        public CFightSceneController scene = null!;

        /// <summary>
        /// Nothing in these classes calls this: the container does when it makes the controller,
        /// and it supplies the argument from the bindings. Without that call scene would stay null.
        /// </summary>
        private void Ctor(CFightSceneController scene) => this.scene = scene;
    }

    internal sealed class CFightSceneController : Component
    {
        [Authored] public CMapPartController mapPartController = null!;
        [Authored] public CIndexedWaypoint[] defaultWaypoints = [];
        [Authored] public CIndexedWaypoint[] bossWaypoints = [];
        /// <summary>
        /// Created up front, so a scene that leaves the element out still has an empty position and
        /// not null.
        /// </summary>
        [Authored] public FightPosition defaultPosition = new();
        [Authored] public FightPosition bossPosition = new();
    }

    internal sealed class FightPosition
    {
        [Authored] public Transform? referenceTransform;
        [Authored] public LayoutPlace[] layouts = [];
    }

    internal sealed class LayoutPlace
    {
        [Authored] public string layout = "";
        [Authored] public Transform? positionTransform;
    }

    internal sealed class CMapPartController : Component
    {
        [Authored] public List<MapParts> mapPartsPerFightPlace = [];
    }

    /// <summary>
    /// Wraps an array so that a list of lists can be written in XML, one element for each inner
    /// list.
    /// </summary>
    internal sealed class MapParts
    {
        [Authored] public SceneObject[] mapParts = [];
    }

    internal sealed class CIndexedWaypoint : Component
    {
        [Authored] public bool isCombat;
    }

    internal sealed class CAlbum : Asset
    {
        [Authored] public CHeroConfig[] heroes = [];
    }
}
