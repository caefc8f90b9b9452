using System.Numerics;
using Engine;

namespace VornEngine.Tests;

[Collection("Engine")]
public sealed class TweenerTests : IDisposable
{
    private readonly GameRun game = Headless.Start("Tweens", content: new TextSource(
        ("Configs/Tweens", """
            <configs of="CTween">
              <CMoveTween name="Bob" timeSeconds="0.5" startPositionOffset="0 10 0" endPositionOffset="0 20 0" repeatCount="-1" pingPong="true"/>
              <CMoveTween name="Nod" timeSeconds="0.5" endPositionOffset="0 20 0" repeatCount="1" pingPong="true"/>
              <CScaleTween name="Grow" timeSeconds="0.5" endScale="2 2 2" repeatCount="1" resetOnEnd="false"/>
              <CRotateTweenOneDimensional name="Spin" timeSeconds="1" rotationSpeed="0 90 0"/>
            </configs>
            """),
        ("Scenes/Tweens", """
            <scene>
              <CTweener name="bobbing" tween="Bob" pos="1 2 3"/>
              <CTweener name="still" tween="Nod" autoActive="false" pos="1 2 3"/>
            </scene>
            """)));

    public void Dispose() => game.Dispose();

    [Fact]
    public void Closing_its_menu_and_switching_it_off_moves_nothing_from_its_place()
    {
        var tweener = game.Find<CTweener>("bobbing");
        for (var i = 0; i < 3; i++)
        {
            game.Run(seconds: 0.2f);
            Assert.InRange(tweener.Transform.LocalPosition.Y, 12, 22);
            tweener.OnMenuCloseEnd();
            tweener.Object.SetActive(false);
            tweener.Object.SetActive(true);
            tweener.OnMenuOpenStart();
        }
        tweener.Stop();
        Assert.Equal(new Vector3(1, 2, 3), tweener.Transform.LocalPosition);
    }

    [Fact]
    public void A_stopped_tween_is_not_brought_back_by_a_menu_that_opens()
    {
        var tweener = game.Find<CTweener>("bobbing");
        game.Run(seconds: 0.2f);
        tweener.Stop();
        tweener.OnMenuCloseEnd();
        tweener.OnMenuOpenStart();
        Assert.False(tweener.IsTweening);

        tweener.Transform.LocalPosition = Vector3.One;
        tweener.Stop();
        Assert.Equal(Vector3.One, tweener.Transform.LocalPosition);
    }

    [Fact]
    public void A_finite_tween_goes_there_and_back_and_tells_once()
    {
        var tweener = game.Find<CTweener>("still");
        var told = 0;
        tweener.Tween(() => told++);
        game.Run(seconds: 0.5f);
        Assert.InRange(tweener.Transform.LocalPosition.Y, 19, 22);

        game.Run(seconds: 1);
        Assert.Equal((1, false), (told, tweener.IsTweening));
        Assert.Equal(new Vector3(1, 2, 3), tweener.Transform.LocalPosition);

        // What has ended is not brought back by a menu that opens.
        tweener.Transform.LocalPosition = Vector3.One;
        tweener.OnMenuOpenStart();
        tweener.Stop();
        Assert.Equal(Vector3.One, tweener.Transform.LocalPosition);
    }

    [Fact]
    public void Only_the_spin_stands_still_with_the_time_of_the_game()
    {
        var tweener = game.Find<CTweener>("still");
        Time.Scale = 0;
        tweener.Tween(Content.Find<CTween>("Spin")!);
        game.Run(seconds: 0.5f);
        Assert.Equal(0, tweener.Transform.LocalEuler.Y, 0.01f);

        tweener.Tween(Content.Find<CTween>("Grow")!);
        game.Run(seconds: 1);
        Assert.Equal(new Vector3(2), tweener.Transform.LocalScale);
    }
}
