/*
 * Interrupts a repeating scale tween halfway and checks that its object gets back its first size.
 */
using System.Numerics;
using Engine;
using VornEngine;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class IntervalScaleTweenTests
{
    [Fact]
    public void A_pulse_that_starts_again_after_its_menu_was_closed_keeps_the_size_of_its_object()
    {
        using var game = Headless.Start("Pulse", content: new TextSource(
            ("Configs/Tweens", """<configs of="CTween"><CIntervalScaleTween name="Beat" timeSeconds="0.5" endScale="2 2 2"/></configs>"""),
            ("Scenes/Pulse", """<scene><CTweener name="heart" tween="Beat"/></scene>""")));
        var tweener = game.Find<CTweener>("heart");

        game.Run(seconds: 0.3f);
        Assert.InRange(tweener.Transform.LocalScale.X, 1.2f, 2);
        // The order matters: the menu closes while the heart is enlarged, and switching it off and
        // on starts the pulse again. If that start took the enlarged scale as its base, Stop would
        // not return to exactly one.
        tweener.OnMenuCloseEnd();
        tweener.Object.SetActive(false);
        tweener.Object.SetActive(true);
        tweener.Stop();
        Assert.Equal(Vector3.One, tweener.Transform.LocalScale);
    }
}
