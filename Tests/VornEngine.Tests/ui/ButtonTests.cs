/*
 * Checks buttons, dimming, a checkbox and an option switch in one scene that holds them all. The
 * test framework makes a new instance for each test, so the scene is built afresh by the field and
 * ended by Dispose, and no test sees the changes of another. The tests change a control through
 * its own methods or by a click, then read back colours, heard events or the shown index.
 */
using Engine;

namespace VornEngine.Tests;

[Collection("Engine")]
public sealed class ButtonTests : IDisposable
{
    private readonly GameRun game = Headless.Start("Screen", content: new TextSource(("Scenes/Screen", """
        <scene><RectTransform><with.Canvas/><with.Raycaster/>
          <Image name="buy" color="#ff0000" at="-300 0"><with.CButton ignoreObjOnDisable="@price"><colors disabled="#808080"/></with.CButton>
            <PlainText name="word" text="Buy" color="#00ff00"/>
            <Image name="price" color="#0000ff"/>
          </Image>
          <Image name="dimmed" color="#80ff40" at="300 0"><with.Button/><with.CUiButtonInteractable/></Image>
          <CUiCheckbox name="box" indicatorImage="@mark"><Image name="mark" at="0 200"/></CUiCheckbox>
          <TestSwitch name="switch" previousButton="@previous" nextButton="@next" componentTextKeys="a b c">
            <Image name="previous" at="-100 -200" size="50"><with.Button/></Image>
            <Image name="next" at="100 -200" size="50"><with.Button/></Image>
          </TestSwitch>
        </RectTransform></scene>
        """)));

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_disabled_button_is_grey_but_for_what_it_spares()
    {
        var button = game.Find<CButton>("buy");
        var looks = ColorsNow();
        button.SetInteractable(false);
        // The button's disabled colour reaches the image and the word below it, while the price,
        // named in ignoreObjOnDisable, keeps its blue.
        Assert.Equal(["808080", "808080", "0000FF"], ColorsNow());
        button.SetInteractable(true);
        Assert.Equal(looks, ColorsNow());

        string[] ColorsNow() => [Hex(game.Find<Image>("buy")), Hex(game.Find<PlainText>("word")), Hex(game.Find<Image>("price"))];
    }

    [Fact]
    public void Dimming_twice_dims_once_and_ends_without_a_trace()
    {
        var dimmer = game.Find<CUiButtonInteractable>();
        var image = game.Find<Image>("dimmed");
        var before = image.Color;
        dimmer.SetInteractable(false);
        dimmer.SetInteractable(false);
        // Green starts at 1 and must be 0.5 after both calls; dimming the dimmed colour again
        // would give 0.25.
        Assert.Equal(before.G / 2, image.Color.G);
        Assert.False(image.Object.Get<Button>()!.Interactable);
        dimmer.SetInteractable(true);
        Assert.Equal(before, image.Color);
    }

    [Fact]
    public void A_checkbox_always_tells_its_state()
    {
        var box = game.Find<CUiCheckbox>();
        var heard = new List<bool>();
        box.OnCheckboxToggled.AddListener(heard.Add);
        box.SetState(true);
        box.SetState(true);
        box.button_CheckBoxToogle();
        // Setting the state it already has is still announced, and the click handler then turns
        // true into false.
        Assert.Equal([true, true, false], heard);
    }

    [Fact]
    public void After_the_last_option_comes_the_first()
    {
        game.Click("previous");
        // Three options have the indices 0 to 2, so one step back from 0 wraps to 2, and one step
        // on from there returns to 0.
        Assert.Equal(2, game.Find<TestSwitch>().Shown);
        game.Click("next");
        Assert.Equal(0, game.Find<TestSwitch>().Shown);
    }

    private static string Hex(Graphic graphic)
    {
        // Turns the channels into bytes so that they print as two hex digits; alpha is left out of
        // the comparison.
        Color32 color = graphic.Color;
        return $"{color.R:X2}{color.G:X2}{color.B:X2}";
    }

    private sealed class TestSwitch : CSwitchButtonBase
    {
        /// <summary>
        /// Starts at -1, which is no option, so a check cannot pass unless RefreshComponent has
        /// run.
        /// </summary>
        public int Shown { get; private set; } = -1;

        protected override void RefreshComponent() => Shown = currentComponentIndex;
    }
}
