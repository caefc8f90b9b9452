/*
 * Turns a model by pointer events and by autorotation, and checks how it swings, rests, follows
 * real time and shares a drag with a scroll list. Show builds the screen from markup: a model, and
 * inside a scrolling list an area whose CModelRotator turns that model. Each test passes the axis
 * with autorotation on or off and extra attributes for the rotator, then sends events or lets time
 * run.
 */
using System.Numerics;
using Engine;

namespace VornEngine.Tests;

[Collection("Engine")]
public sealed class ModelRotatorTests
{
    /// <summary>
    /// Sideways movement of the pointer turns the model about Y. The tests put true or false in
    /// place of {0}.
    /// </summary>
    private const string Axis = """<controlledAxes movingAxis="Y" detectionAxis="X" maxRotationSpeed="30" sensitivityMultiplier="1" enableAutorotation="{0}" autoRotationSpeed="1"/>""";

    [Fact]
    public void A_flick_gives_the_model_a_swing_that_dies_away()
    {
        using var game = Show(Axis.Replace("{0}", "false"), "enableSmoothMove='true'");
        var model = game.Find<Transform>("model");
        var rotator = game.Find<CModelRotator>();
        var finger = new PointerEvent { Id = 1, Position = new Vector2(640, 360) };
        rotator.OnPointerDown(finger);
        game.Step(frames: 2);
        // The finger moves right before it is lifted, with no frame in between, so the turn
        // measured below happens after the release.
        finger.Position -= new Vector2(10, 0);
        rotator.OnPointerUp(finger);

        game.Run(seconds: 0.1f);
        Assert.InRange(model.Euler.Y, 20, 60);
        game.Run(seconds: 3);
        // After 3 seconds the swing must have ended completely: the rotation is compared exactly,
        // so even a slow creep would fail.
        var before = model.Rotation;
        game.Run(seconds: 1);
        Assert.Equal(before, model.Rotation);
    }

    [Fact]
    public void A_model_that_turns_by_itself_rests_while_it_is_held()
    {
        using var game = Show(Axis.Replace("{0}", "true"), "");
        var model = game.Find<Transform>("model");
        game.Run(seconds: 1);
        // The last argument is a tolerance: the angle must be more than 1 degree away from 0.
        Assert.NotEqual(0, model.Euler.Y, 1f);

        var rotator = game.Find<CModelRotator>();
        var finger = new PointerEvent { Id = 1, Position = new Vector2(640, 360) };
        rotator.OnPointerDown(finger);
        // Gives the rotator time to notice the finger before the resting position is noted.
        game.Step(frames: 2);
        var held = model.Rotation;
        game.Run(seconds: 1);
        Assert.Equal(held, model.Rotation);

        rotator.OnPointerUp(finger);
        game.Run(seconds: 0.1f);
        Assert.NotEqual(held, model.Rotation);
    }

    [Fact]
    public void A_model_goes_on_in_real_time_when_it_is_told_to()
    {
        using var game = Show(Axis.Replace("{0}", "true"), "");
        var model = game.Find<Transform>("model");
        // With the clock stopped autorotation stands still as well, until IgnoreTimescale lets it
        // go on in real time.
        Time.Scale = 0;
        game.Run(seconds: 0.2f);
        Assert.Equal(0, model.Euler.Y, 0.01f);

        game.Find<CModelRotator>().IgnoreTimescale = true;
        game.Run(seconds: 0.2f);
        Assert.NotEqual(0, model.Euler.Y, 1f);
    }

    /// <summary>
    /// A drag of -100 by 10 is mostly sideways and belongs to the model; 10 by 100 is mostly
    /// upright and belongs to the list.
    /// </summary>
    [Theory]
    [InlineData(-100, 10, true, false)]
    [InlineData(10, 100, false, true)]
    public void A_drag_goes_either_to_the_model_or_to_the_list_around_it(float x, float y, bool turns, bool scrolls)
    {
        using var game = Show(Axis.Replace("{0}", "false"), "exclusiveControl='true' parentScrollRect='@list'");
        var content = game.Find<RectTransform>("content");
        // Where the content starts depends on the layout, so the test looks for a change and not
        // for a fixed place.
        var start = content.AnchoredPosition;
        game.Drag("area", new Vector2(x, y));
        Assert.Equal(turns, game.Find<Transform>("model").Rotation != Quaternion.Identity);
        Assert.Equal(scrolls, content.AnchoredPosition != start);
    }

    /// <summary>
    /// The area lies inside the list, so both could take the same drag. The content is 1000 high in
    /// a view of 400, which leaves room to scroll, and horizontal scrolling is off.
    /// </summary>
    private static GameRun Show(string axis, string settings) => Headless.Start("Screen", content: new TextSource(("Scenes/Screen", $"""
        <scene>
          <Transform name="model"/>
          <RectTransform><with.Canvas/><with.Raycaster/>
            <ScrollView name="list" content="@content" horizontal="false" size="400">
              <RectTransform name="content" size="400 1000">
                <Image name="area" size="300"><with.CModelRotator objectToRotate="@model" {settings}>{axis}</with.CModelRotator></Image>
              </RectTransform>
            </ScrollView>
          </RectTransform>
        </scene>
        """)));
}
