/*
 * Plays one menu, written wholly as text content, first without a window and then in one, both
 * through Play. A click on the plank "add" reaches its Presser, which raises Press; the scene ties
 * that signal to Counter.Add, and this writes the new count into the label.
 */
namespace Engine.Tests;

[Collection("Engine")]
public sealed class PlayTests
{
    private static readonly TextSource Files = new(
        ("Themes/Gold", """
            <theme>
              <color name="parchment" value="#F3E2BFFF"/>
              <color name="wood" value="#5A3A20FF"/>
              <style name="heading" size="34" color="parchment"/>
              <style name="plank" color="wood" size="300 80"/>
            </theme>
            """),
        ("Templates/Plank", """
            <Image style="plank" name="plank">
              <with.Button/>
              <Label name="caption" style="heading" fill="0" text="-"/>
            </Image>
            """),
        ("Scenes/Menu", """
            <scene>
              <Counter name="menu" label="@count">
                <with.Canvas/>
                <with.Raycaster/>
                <Plank name="add" at="0 100" caption.text="Add"><with.Presser press="@menu.add"/></Plank>
                <Plank name="off" at="0 -100" caption.text="Off"/>
                <Label name="count" style="heading" anchor="top" at="0 -20" size="400 60" text="0"/>
                <Image name="curtain" fill="0" color="#000000C0" active="false"/>
              </Counter>
            </scene>
            """));

    [Fact]
    public void A_menu_from_a_file_answers_to_clicks()
    {
        using var game = Headless.Start("Menu", content: Files);
        Play(game);
    }

    [WindowFact]
    public void The_same_menu_appears_in_a_window()
    {
        using var game = Windowed.Start(1280, 720, "Menu", content: Files);
        var before = game.Shot("menu-before");
        Play(game);
        // Play ends with the curtain up and the count at 2, which makes the difference between the
        // pictures.
        Assert.True(game.Shot("menu-after").DiffersFrom(before, share: 0.04f));
    }

    /// <summary>
    /// The order matters: the curtain stays up at the end, so clicks that should succeed must come
    /// before it.
    /// </summary>
    private static void Play(GameRun game)
    {
        Assert.Equal("Add", game.TextOf("add"));
        game.Click("add");
        // The caption lies on the plank and has no handler of its own, so its click must be passed
        // up to the Presser. Hence the count of 2.
        game.Click("add/caption");
        Assert.Equal("2", game.TextOf("count"));

        game.Find<Button>("off").Interactable = false;
        Assert.Contains("'off' is disabled", Assert.Throws<GameRunException>(() => game.Click("off")).Message);

        // The curtain fills the canvas and comes after the planks in the scene, so it lies on top
        // of them once it is active.
        game.Find<Image>("curtain").Object.SetActive(true);
        game.Step();
        Assert.Contains("'curtain' lies in front of 'add'", Assert.Throws<GameRunException>(() => game.Click("add")).Message);
    }

    internal sealed class Counter : Component
    {
        [Authored] private Label label = null!;
        private int count;

        private void Add() => label.Text = (++count).ToString(System.Globalization.CultureInfo.InvariantCulture);
    }

    /// <summary>Stands for all components that bring a signal of their own.</summary>
    internal sealed class Presser : Component, IPointerClick
    {
        [Authored] public Signal Press { get; } = new();

        public void OnPointerClick(PointerEvent e) => Press.Raise();
    }
}
