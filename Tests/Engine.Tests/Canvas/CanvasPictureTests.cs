/*
 * Draws screens in a real window and judges them by the colours of single pixels or by the number
 * of draw calls. Each test starts a window with markup, gives images a one-pixel sprite where a
 * texture matters, takes a shot and reads from it. Pixels lie row by row in four bytes each, and
 * the small local functions turn a distance from the middle of the screen into an index.
 */
namespace Engine.Tests;

[Collection("Engine")]
public sealed class CanvasPictureTests
{
    private static readonly Rect Pixel = new(0, 0, 1, 1);

    [WindowFact]
    public void Cards_with_pictures_from_two_atlases_take_few_draw_calls()
    {
        // Each card nests frame, hero, label and sign, so textures alternate through 160 graphics.
        // Drawn strictly one after the other they would need far more than the 4 calls allowed
        // below.
        var cards = string.Concat(Enumerable.Range(0, 40).Select(i => $"""
            <Image name="frame{i}"><Image name="hero{i}" fill="10"><Label text="{i}" fontSize="20"/><Image name="sign{i}" anchor="top left" size="20"/></Image></Image>
            """));
        using var game = Windowed.Start(1280, 720, "Screen", content: Screens.Source($"<GridLayout fill='0' cellSize='100 120' spacing='4 4'>{cards}</GridLayout>"));
        Sprite frames = Sprite.Create(new Texture(1, 1, [0, 0, 90, 255]), Pixel, default), heroes = Sprite.Create(new Texture(1, 1, [200, 160, 90, 255]), Pixel, default);
        foreach (var image in Objects.FindAll<Image>())
            image.Sprite = image.Name.StartsWith("hero", StringComparison.Ordinal) ? heroes : frames;
        game.Shot("cards");

        Assert.InRange(GraphicsDevice.Current.DrawCalls, 1, 4);
    }

    /// <summary>The first of all pictures to be drawn. What the shader still lacks is made only then, and must not take its place.</summary>
    [WindowFact]
    public void The_first_picture_is_seen_at_once()
    {
        using var game = Windowed.Start(320, 200, "Screen", content: Screens.Source("""<Image name="title" fill="0"/><Image color="#0000ff" size="10"/>"""));
        game.Find<Image>("title").Sprite = Sprite.Create(new Texture(1, 1, [200, 0, 0, 255]), Pixel, default);

        // The first pixel lies in a corner, covered by the title but not by the small blue square
        // in the middle.
        Assert.Equal([200, 0, 0], game.Shot("first").Pixels[..3]);
    }

    [WindowFact]
    public void Masks_and_groups_hide_what_they_should()
    {
        using var game = Windowed.Start(1280, 720, "Screen", content: Screens.Source("""
            <RectTransform at="-450 0" size="100"><with.RectMask/><Image color="#ff0000" size="200"/></RectTransform>
            <Image at="-150 0" size="100" rot="0 0 45"><with.Mask/><Image color="#ff0000" size="200"/></Image>
            <RectTransform at="150 0" size="100"><with.CanvasGroup alpha="0.5"/><Image color="#ff0000" size="200"/></RectTransform>
            <RectTransform at="150 -250" size="100"><with.CanvasGroup alpha="0.3"/><Image name="shape" size="100"><with.Mask showsGraphic="false"/><Image color="#ff0000" size="200"/></Image></RectTransform>
            <RectTransform at="450 0" size="100"><with.CanvasGroup alpha="0"/><Image color="#ff0000" size="200"/></RectTransform>
            """));
        game.Find<Image>("shape").Sprite = Sprite.Create(new Texture(1, 1, [255, 255, 255, 255]), Pixel, default);
        var picture = game.Shot("masks");

        // The masks are 100 wide and the red squares inside 200, so red ends 50 from the middle:
        // seen at 45, gone at 55.
        Assert.Equal((255, 0), (Red(-450, 45), Red(-450, 55)));
        Assert.Equal((255, 0), (Red(-150, 65), Red(-150, 75)));     // the corner of a turned square lies 71 pixels away
        // A group fades but does not cut, so 80 is still inside the square. Half of 255 is 127.5,
        // and 0.3 of it is 76.5 for the group below.
        Assert.InRange(Red(150, 80), 126, 129);
        Assert.InRange(Red(150, -250), 75, 78);
        Assert.Equal(0, Red(450, 0));

        int Red(int middle, int up) => picture.Pixels[((360 + up) * picture.Width + 640 + middle) * 4];
    }

    [WindowFact]
    public void A_list_fades_out_only_at_the_edge_behind_which_it_goes_on()
    {
        using var game = Windowed.Start(1280, 720, "Screen", content: Screens.Source("""
            <ScrollView content="@content" horizontal="false" size="100 200"><with.RectMask/><Image name="content" color="#ff0000" anchor="top" size="100 300"/></ScrollView>
            """));
        game.Step(2);
        var picture = game.Shot("soft");

        // The view reaches from 100 to -100 and its content hangs from the top. Nothing lies
        // above, so 97 is fully red; more follows below, so -94, 6 pixels from the edge, is about
        // half.
        Assert.Equal((255, 255), (Red(97), Red(-80)));
        Assert.InRange(Red(-94), 100, 155);

        int Red(int up) => picture.Pixels[((360 + up) * picture.Width + 640) * 4];
    }

    [WindowFact]
    public void A_graphic_fades_to_a_colour()
    {
        using var game = Windowed.Start(1280, 720, "Screen", content: Screens.Source("<Image name='faded' size='100'/>"));
        // From white to red the green part alone tells the progress: about 127 after half a
        // second, 0 once the full second has passed.
        game.Find<Image>("faded").FadeTo(new Color(1, 0, 0), seconds: 1, unscaled: true, withAlpha: true);
        game.Run(seconds: 0.5f);
        var halfway = game.Shot("halfway");
        game.Run(seconds: 1);
        var after = game.Shot("after");

        Assert.InRange(Green(halfway), 120, 135);
        Assert.Equal(0, Green(after));

        static int Green(Picture picture) => picture.Pixels[(360 * picture.Width + 640) * 4 + 1];
    }
}
