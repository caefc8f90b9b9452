/*
 * Runs a menu and two animated elements through opening and closing, and checks state, alpha,
 * scale and position on the way and at the end. Show builds the scene from markup with the
 * strategies under test and passes Find as the source of clips and animator controllers. Appear
 * and Vanish change the alpha over 0.3 seconds, and the run times in the tests are chosen against
 * that length: 0.15 is half way, 0.4 is past the end. The tests then go through the menu manager,
 * the menu itself or CMenuAnimator.
 */
using Engine;

namespace VornEngine.Tests;

[Collection("Engine")]
public sealed class AnimatedMenuTests
{
    /// <summary>
    /// Each key is a time and a value: alpha goes from 0 at the start to 1 at 0.3 seconds. Vanish
    /// is the same way back.
    /// </summary>
    private const string Appear = "<clip><track set='CanvasGroup.Alpha' keys='0 0, 0.3 1'/></clip>";
    private const string Vanish = "<clip><track set='CanvasGroup.Alpha' keys='0 1, 0.3 0'/></clip>";

    [Theory]
    [InlineData("Clip")]
    [InlineData("State")]
    [InlineData("States")]
    public void A_menu_comes_and_goes_with_its_clips(string strategy)
    {
        using var menus = Show(strategy);
        var group = menus[1].Object.Get<CanvasGroup>()!;
        menus.Open(1);
        menus.Game.Run(seconds: 0.15f);
        Assert.Equal(EMenuState.Opening, menus[1].MenuState);
        // Half of the 0.3 s has passed, so alpha should be near 0.5. The range leaves room for
        // whole frames.
        Assert.InRange(group.Alpha, 0.3f, 0.7f);
        menus.Game.Run(seconds: 0.25f);
        Assert.Equal((EMenuState.Opened, 1), (menus[1].MenuState, group.Alpha));

        menus.Manager.CloseCurrentMenu();
        menus.Game.Run(seconds: 0.15f);
        Assert.InRange(group.Alpha, 0.3f, 0.7f);
        menus.Game.Run(seconds: 0.25f);
        Assert.Equal((EMenuState.Closed, 0), (menus[1].MenuState, group.Alpha));
    }

    [Theory]
    [InlineData("JumpIn")]     // opens at once and closes slowly
    [InlineData("JumpUp")]
    [InlineData("Slide Fade")]
    [InlineData("Fade Grow")]
    [InlineData("Grow Slide")]
    public void However_a_menu_has_closed_it_is_seen_again_when_it_opens(string strategies)
    {
        using var menus = Show(strategies);
        var menu = menus[1];
        for (var opening = 0; opening < 4; opening++)
        {
            // With two strategies the four openings use 0, 1, 0, 1, so each one opens a menu that
            // the other has closed. Alpha, scale or offset left behind by one would show up in the
            // next check. With a single strategy the id stays 0.
            menus.Manager.OpenMenu<ScreenMenu>(1, strategyId: opening % strategies.Split(' ').Length);
            menus.Game.Run(seconds: 0.2f);
            // Besides the state, these are the resting values a strategy must restore: full alpha,
            // scale 1 and no vertical offset.
            Assert.Equal((EMenuState.Opened, 1, 1, 0), (menu.MenuState, menu.Object.Get<CanvasGroup>()!.Alpha, menu.Transform.LocalScale.X, menu.Transform.LocalPosition.Y));

            menus.Manager.CloseCurrentMenu();
            menus.Game.Run(seconds: 0.2f);
            Assert.False(menu.Object.Get<Canvas>()!.Enabled);
        }
    }

    [Fact]
    public void A_menu_that_is_closed_half_way_closes_from_there()
    {
        using var menus = Show("States");
        menus[1].EnableMenu();
        menus.Game.Run(seconds: 0.1f);
        menus[1].DisableMenu();
        // After 0.1 of 0.3 s about a third is shown, so closing has to begin about two thirds into
        // its clip. Starting at 0 would make the menu jump to full alpha first.
        Assert.Equal(1 - 0.3f, menus[1].Object.Get<Animator>()!.State().NormalizedTime, 0.05f);
        // About 0.1 s of the closing clip is left, so 0.15 s is enough. A close from the beginning
        // would need 0.3 s and fail here.
        menus.Game.Run(seconds: 0.15f);
        Assert.Equal(EMenuState.Closed, menus[1].MenuState);
    }

    [Fact]
    public void Elements_of_a_menu_move_together_and_the_last_one_tells()
    {
        using var menus = Show("Fade");
        // One element is driven by an Animator and the other by a ClipPlayer, so both kinds run in
        // one call.
        var elements = new IAnimatedElement[] { menus.Game.Find<ElementHolder>().element, menus.Game.Find<ElementHolder>().legacy };
        Routine? routine = null;
        var host = menus.Manager;
        // The routine goes in by reference, so the same variable serves the next PlayAnim as well.
        // Each callback must be heard once for the whole group, not once per element.
        CMenuAnimator.PlayAnim(ref routine, host, () => menus.Note("starts"), () => menus.Note("ends"), elements, show: true, "Anim");
        menus.Game.Run(seconds: 0.1f);
        Assert.True(CMenuAnimator.IsAnimPlaying(elements));
        menus.Game.Run(seconds: 0.4f);
        Assert.Equal("starts, ends", menus.TakeLog());
        Assert.All(elements, element => Assert.Equal(EAnimatedElementState.Shown, element.State));

        // Both callbacks may be null. The same clip "Anim" serves for hiding.
        CMenuAnimator.PlayAnim(ref routine, host, null, null, elements, show: false, "Anim");
        menus.Game.Run(seconds: 0.5f);
        Assert.All(elements, element => Assert.Equal(EAnimatedElementState.Hidden, element.State));
    }

    [Fact]
    public void An_element_on_which_another_clip_plays_hides_from_its_end()
    {
        using var menus = Show("Fade");
        var element = menus.Game.Find<ElementHolder>().legacy;
        var player = menus.Game.Find<ClipPlayer>("played");
        player.Enabled = true;
        // Starts a different clip whose alpha begins at 0. Hide must not go on from there but set
        // "Anim" to its end, so alpha is 1 at once.
        player.Play("Opening");
        element.Hide(menus.Manager, "Anim");
        Assert.Equal(1, player.Object.Get<CanvasGroup>()!.Alpha);
        menus.Game.Run(seconds: 0.15f);
        // Half of the 0.3 s has passed, so the element must still be on its way.
        Assert.Equal(EAnimatedElementState.Hiding, element.State);
    }

    private static TestMenus Show(string strategy) => new($"""
        <ScreenMenu name="menu" id="1" strategies="{strategy}"><with.Canvas/><with.CanvasGroup/>
          <with.ClipPlayer clips="Anim" playOnEnable="false" enabled="false"/>
          <with.Animator controller="Menu" enabled="false"/>
        </ScreenMenu>
        <ElementHolder><element anim="@animated"/><legacy anim="@played"/>
          <RectTransform name="animated"><with.CanvasGroup/><with.Animator controller="Menu" enabled="false"/></RectTransform>
          <RectTransform name="played"><with.CanvasGroup/><with.ClipPlayer clip="Opening" clips="Anim" playOnEnable="false" enabled="false"/></RectTransform>
        </ElementHolder>
        """, "@menu", assets: Find);

    private static Asset? Find(Type type, string name)
    {
        // "Closing" alone gives the falling clip. "Anim" gives the rising one, so hiding with it
        // means playing it backwards.
        if (type == typeof(AnimationClip))
            return Clip(name == "Closing" ? Vanish : Appear, name);

        // The controller gets its clips through the same Find. The state "Anim" takes its speed
        // from SpeedMultiplicator, while the other two have no such factor. Other asset types give
        // null.
        return type != typeof(AnimatorController) ? null : AnimatorController.Parse(Element("""
            <animator>
              <float name="SpeedMultiplicator" start="1"/>
              <state name="Anim" clip="Anim" speed="SpeedMultiplicator"/><state name="Opening" clip="Opening"/><state name="Closing" clip="Closing"/>
            </animator>
            """), name => Find(typeof(AnimationClip), name) as AnimationClip);
    }

    private static AnimationClip Clip(string text, string name)
    {
        var clip = AnimationClip.Parse(Element(text));
        clip.Name = name;
        return clip;
    }

    /// <summary>
    /// Markup that cannot be parsed stops the test here with its text, instead of as a null further
    /// on.
    /// </summary>
    private static ContentElement Element(string text) => ContentElement.Parse(text, "test", new ContentFaults()) ?? throw new ArgumentException(text);

    private sealed class ElementHolder : Component
    {
        /// <summary>
        /// The names of these fields must match the element and legacy tags in Show, from which
        /// they are filled.
        /// </summary>
        [Authored] public CAnimatedElement element = new();
        [Authored] public CAnimatedElementLegacy legacy = new();
    }
}
