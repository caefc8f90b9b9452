using System.Numerics;

namespace Engine.Tests;

/// <summary>Whole files as the game has them, with stand-ins for its components.</summary>
[Collection("Engine")]
public sealed class ContentExampleTests
{
    private static readonly TextSource Files = new(
        ("Themes/Gold", """
            <theme>
              <color name="parchment" value="#F3E2BFFF"/>
              <style name="heading" size="34" color="parchment" align="center"/>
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
                <GameModeCard name="arena"    gameMode="Arena" frame.color="#203040"/>
              </HorizontalLayout>
            </CGameModesMenu>
            """),
        ("Templates/GameModeCard", """
            <CGameModeButton button="@self" gameModeImageIcon="@icon" gameModeImageFrame="@frame" gameModeNameText="@title"
                             lockStatusRoot="@lock" lockStatusText="@lockText" size="380 600">
              <with.Button style="card"/>
              <Image name="icon" fill="12 12 12 96"/>
              <Image name="frame" style="gilded" fill="0"/>
              <Label name="title" style="heading" anchor="bottom" at="0 48" size="340 56"/>
              <Image name="lock" style="veil" fill="0" active="false">
                <Label name="lockText" style="hint" fill="24"/>
              </Image>
              <Image name="marker" style="marker" anchor="top right"/>
            </CGameModeButton>
            """),
        ("Scenes/Forest", """
            <scene>
              <CFightSceneController name="fight" defaultWaypoints="@spawn @clearing">
                <defaultPosition referenceTransform="@clearing">
                  <layouts layout="ThreeManLayout" positionTransform="@eye3"/>
                  <layouts layout="FiveManLayout"  positionTransform="@eye5"/>
                </defaultPosition>
              </CFightSceneController>
              <CIndexedWaypoint name="spawn"    pos="0 0 -12"/>
              <CIndexedWaypoint name="clearing" pos="0 0 0"  isCombat="true"/>
              <Transform name="eye3" pos="7 6 -8" rot="32 320 0"/>
              <Transform name="eye5" pos="8 7 -9" rot="32 320 0"/>
              <Forest.Grove name="grove"/>
            </scene>
            """),
        ("Templates/Forest/Grove", """<Transform><Transform name="oak" pos="1 0 2"/></Transform>"""),
        ("Configs/Heroes", """
            <configs of="CHeroLook">
              <camera maxHeight="2.4" zoom="4"/>
              <item id="Peasant" icon="Heroes/Peasant"/>
              <item id="Yeti"    icon="Heroes/Yeti">
                <camera maxHeight="3.4"/>
              </item>
              <CBossLook id="Hydra" icon="Heroes/Hydra" heads="7" rival="Yeti"/>
            </configs>
            """),
        ("Configs/All", """<CLooks looks="Heroes"/>"""),
        ("Configs/Tweens", """<configs of="CTweenAsset"><item id="Fade"/><item id="Pulse"/></configs>"""))
    {
        Assets = (type, name) => type == typeof(Sprite) ? new Sprite(name, Texture.White, new Rect(0, 0, 1, 1), default) : null,
    };

    [Fact]
    public void A_menu_is_built_with_its_cards()
    {
        using var game = Headless.Start(content: Files);

        var menu = Objects.Copy(Content.Find<CGameModesMenu>("GameModesMenu")!);
        game.Step();

        var cards = menu.gameModeButtons;
        Assert.Equal(["Campaign", "ItemDungeons", "Arena"], cards.Select(card => card.gameMode));
        Assert.Equal(["Cards/Campaign", "Cards/Dungeons", "Cards/Arena"], menu.gameModesBackground.Select(part => part.background!.Name));
        Assert.Equal(("Fade", "Pulse"), (menu.strategies!.Name, menu.campaignDoublePulse!.pulseTweener!.tween!.Name));
        Assert.Equal([408, 408], cards.Zip(cards.Skip(1), (left, right) => right.Transform.LocalPosition.X - left.Transform.LocalPosition.X));

        var arena = cards[2];
        Assert.Equal(new Vector2(356, 492), arena.gameModeImageIcon.Rectangle.Rect.Size);
        Assert.Equal((34f, new Vector2(340, 56), Theme.FindColor("parchment")!.Value), (arena.gameModeNameText.Size, arena.gameModeNameText.Rectangle.Rect.Size, arena.gameModeNameText.Color));
        Assert.Equal([Theme.FindColor("#FFD060"), Theme.FindColor("#203040")], cards.Skip(1).Select(card => (Color?)card.gameModeImageFrame.Color));
        Assert.False(arena.lockStatusRoot!.ActiveSelf);
        Assert.True(arena.button.GreyWhenDisabled);
    }

    [Fact]
    public void A_scene_places_points_and_templates()
    {
        using var game = Headless.Start("Forest", content: Files);

        var fight = game.Find<CFightSceneController>();
        Assert.Equal([false, true], fight.defaultWaypoints.Select(point => point.isCombat));
        Assert.Equal(["ThreeManLayout", "FiveManLayout"], fight.defaultPosition.layouts.Select(layout => layout.layout));
        Assert.Equal(320, fight.defaultPosition.layouts[1].positionTransform!.Euler.Y, 0.01f);
        Assert.Equal(new Vector3(1, 0, 2), game.Find<Transform>("grove/oak").Position);
    }

    [Fact]
    public void A_list_of_configs_has_defaults_and_derived_items()
    {
        using var game = Headless.Start(content: Files);

        var looks = Content.Find<CLooks>("All")!.looks;
        Assert.Equal(["Peasant", "Yeti", "Hydra"], looks.Select(look => look.Name));
        Assert.Equal([(2.4f, 4f), (3.4f, 4f), (2.4f, 4f)], looks.Select(look => (look.camera.maxHeight, look.camera.zoom)));
        var hydra = Assert.IsType<CBossLook>(looks[2]);
        Assert.Equal((7, looks[1]), (hydra.heads, hydra.rival));
        Assert.Same(looks[1], Content.Find<CHeroLook>("Yeti"));
    }

    internal sealed class CGameModesMenu : Component
    {
        [Authored] public string id = "";
        [Authored] public CTweenAsset? strategies;
        [Authored] public CGameModeButton[] gameModeButtons = [];
        [Authored] public CPulseItem? campaignDoublePulse;
        [Authored] public List<ModeBackground> gameModesBackground = [];
    }

    internal sealed class ModeBackground
    {
        [Authored] public string id = "";
        [Authored] public Sprite? background;
    }

    internal sealed class CGameModeButton : Component
    {
        [Authored] public string gameMode = "";
        [Authored] public Button button = null!;
        [Authored] public Image gameModeImageIcon = null!;
        [Authored] public Image gameModeImageFrame = null!;
        [Authored] public Label gameModeNameText = null!;
        [Authored] public SceneObject? lockStatusRoot;
        [Authored] public Label? lockStatusText;
    }

    internal sealed class CTweener : Component
    {
        [Authored] public CTweenAsset? tween;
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

    internal sealed class CFightSceneController : Component
    {
        [Authored] public CIndexedWaypoint[] defaultWaypoints = [];
        [Authored] public FightPosition defaultPosition = new();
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

    internal sealed class CIndexedWaypoint : Component
    {
        [Authored] public bool isCombat;
    }

    internal class CHeroLook : Asset
    {
        [Authored] public string id = "";
        [Authored] public Sprite icon = null!;
        [Authored] public LookCamera camera = new();
    }

    internal sealed class CBossLook : CHeroLook
    {
        [Authored] public int heads;
        [Authored] public CHeroLook? rival;
    }

    internal sealed class LookCamera
    {
        [Authored] public float maxHeight, zoom;
    }

    internal sealed class CLooks : Asset
    {
        [Authored] public CHeroLook[] looks = [];
    }
}
