/*
 * Checks what a battle shows and plays apart from its rules: scenery, visual effects, camera and
 * the sounds of animations. The tests build small objects, most of them from the templates in
 * Files, and drive them through the game's own controllers. Where time matters they step the game
 * by hand, so the expected moments follow from the numbers in the templates and the test.
 * Templates have to be added to Content before they can be found, either at the start or by
 * Content.Add.
 */
using System.Numerics;
using Client;
using Engine;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class BattleViewTests
{
    /// <summary>
    /// The tests rely on these numbers and names: a return time of 0.5 seconds, a bridge shared by
    /// both battlefields, and a field of view of 40.
    /// </summary>
    private static readonly TextSource Files = new(
        ("Templates/Effect", """
            <CVisualEffect returnTime="0.5" poolId="@self"><with.CVisualEffectPoolId id="Rain" toBePooled="@self" canReinit="true"/><ParticleSystem name="drops"/></CVisualEffect>
            """),
        ("Templates/Route", """
            <CMapPartController><mapPartsPerFightPlace mapParts="@gate @bridge"/><mapPartsPerFightPlace mapParts="@bridge @tower"/>
              <Transform name="gate"/><Transform name="bridge"/><Transform name="tower"/></CMapPartController>
            """),
        ("Templates/Cameras", """
            <CCameraManager mainCamera="@eye" virtualCamera="@rig" followTransform="@lead">
              <Transform name="lead"/><RigCamera name="rig" camera="@eye" follow="@lead" fieldOfView="40"/><Camera name="eye"/></CCameraManager>
            """));

    /// <summary>
    /// Battlefield 0 needs gate and bridge, battlefield 1 bridge and tower. When 0 is switched off
    /// the bridge has to stay, because 1 still uses it.
    /// </summary>
    [Fact]
    public void Scenery_stays_as_long_as_one_of_its_battlefields_needs_it()
    {
        using var game = Headless.Start(content: Files);
        var parts = Objects.Copy(Content.Find<CMapPartController>("Route")!);
        parts.Init();
        Assert.Equal("", Shown());

        parts.SetMapPartActive(0, true);
        parts.SetMapPartActive(0, true);
        parts.SetMapPartActive(1, true);
        Assert.Equal("gate bridge tower", Shown());

        // An index of -1 changes nothing. Battlefield 0 was switched on twice, yet switching it
        // off once is enough: activation is a state and not a count.
        parts.SetMapPartActive(-1, false);
        parts.SetMapPartActive(0, false);
        Assert.Equal("bridge tower", Shown());

        parts.SetMapPartActive(1, false);
        Assert.Equal("", Shown());

        string Shown() => string.Join(' ', ((string[])["gate", "bridge", "tower"]).Where(name => parts.Transform.Find(name)!.Object.ActiveSelf));
    }

    /// <summary>
    /// Counted from the end of the pause, the effect waits 1 second, lasts 2 and takes 0.5 to
    /// return, so it has to be gone after 3.5. The checks fall at 1.1, 3.3 and 3.7 seconds.
    /// </summary>
    [Fact]
    public void Effects_wait_show_and_fade_in_game_time_and_end_only_once()
    {
        using var game = BareGame.Start();
        Content.Add(Files);
        var time = game.Resolve<CTimeController>();
        // Cancels the controller's own coefficient, so that the seconds below can be compared with
        // those of the effect.
        time.SetTimescale(1 / CTimeController.TimeScaleCoef);
        var pools = game.Resolve<CPoolManager>().GetOrCreatePoolController(typeof(CVisualEffect));
        pools.Init([Content.Find<CVisualEffectPoolId>("Effect")!]);
        var rain = game.Resolve<CVisualEffectConfigManager>().GetConfig(EVisualEffectId.Rain)!;      // lasts 2 seconds
        var effect = Take();
        var drops = effect.Transform.Find("drops")!.Object;

        effect.SetDelay(1);
        // Three seconds is longer than the delay, so the drops would show by now if the delay ran
        // on during the pause.
        time.SetPaused(true);
        game.Run(seconds: 3);
        Assert.False(drops.ActiveSelf);

        time.SetPaused(false);
        game.Run(seconds: 1.1f);
        Assert.True(drops.ActiveSelf);

        game.Run(seconds: 2.2f);
        Assert.True(effect.Object.ActiveSelf);
        game.Run(seconds: 0.4f);
        Assert.False(effect.Object.ActiveSelf);

        // Whoever has started it may still want to end it.
        effect.End();
        // Had the late End returned the effect to the pool a second time, two takers could get the
        // same one.
        Assert.NotSame(Take(), Take());

        CVisualEffect Take() => pools.Get<CVisualEffect>((int)EVisualEffectId.Rain)!.Spawn(rain);
    }

    /// <summary>
    /// The template's angle of 40 holds at 2400 by 1080. At 16:9 it has to grow to 45 and at 4:3 to
    /// 60, which is also why 1600 by 1200 gives 60 further down.
    /// </summary>
    [Theory]
    [InlineData(2400, 1080, 40)]
    [InlineData(1920, 1080, 45)]
    [InlineData(1024, 768, 60)]
    public void Narrow_screens_see_as_much_by_a_wider_angle(int width, int height, float expected)
    {
        using var game = BareGame.Start();
        Content.Add(Files);
        game.Resize(width, height);
        var rig = CreateCameras(game).Transform.Find("rig")!.Object.Get<RigCamera>()!;

        Assert.Equal(expected, rig.FieldOfView, 3);

        // The window may change its shape while the fight goes on.
        game.Resize(1600, 1200);
        game.Step();
        Assert.Equal(60, rig.FieldOfView, 3);
    }

    /// <summary>
    /// Sounds are kept under the movement's name and a running number. "Use" first gets two sounds
    /// and then one, so only "Use0" may remain; a configuration without sounds removes it
    /// altogether, while "Hit0" is left alone.
    /// </summary>
    [Fact]
    public void A_movement_is_heard_with_its_own_sounds_only()
    {
        using var game = Headless.Start();
        var model = new SceneObject("model").Add<CCharacterModel>();
        var animators = new SceneObject("animators").Add<CGameAnimatorController>();
        CAudioClipConfig shout = new(), clang = new();

        animators.SetAudio(model, "Hit", CAnimationConfig.OfFigure(default, "Hit", shout));
        animators.SetAudio(model, "Use", CAnimationConfig.OfFigure(default, "Attack", shout, clang));
        animators.SetAudio(model, "Use", CAnimationConfig.OfFigure(default, "Cast", clang));
        Assert.Equal([("Hit0", shout), ("Use0", clang)], model.AnimationAudios.Select(audio => (audio.Key, audio.Value)));

        animators.SetAudio(model, "Use", CAnimationConfig.OfFigure(default, "Rally"));
        Assert.Equal(["Hit0"], model.AnimationAudios.Keys);
    }

    /// <summary>
    /// Taking the positioning away must not reset the camera: the place's offset (0, 3, -10) is
    /// still added to the initial position (5, 0, 0), which gives (5, 3, -10).
    /// </summary>
    [Fact]
    public void The_camera_keeps_its_place_without_a_new_one_and_rests_while_the_game_is_paused()
    {
        using var game = BareGame.Start();
        Content.Add(Files);
        var cameras = CreateCameras(game);
        var rig = cameras.Transform.Find("rig")!.Object.Get<RigCamera>()!;
        var place = new SceneObject("place").Transform;
        place.Position = new Vector3(0, 3, -10);
        cameras.Positioning = new CCameraPositioning(new SceneObject("party").Transform, place);
        cameras.Positioning = null;
        cameras.SetInitialPosition(new Vector3(5, 0, 0));
        game.Step();
        Assert.Equal(new Vector3(5, 3, -10), cameras.MainCamera.Transform.Position);

        var time = game.Resolve<CTimeController>();
        time.SetTimescale(1);
        time.SetPaused(true);
        // No frame is stepped after the pause, so the rig has to let go of its target at once, and
        // to take it up again just as promptly.
        Assert.Null(rig.Follow);
        time.SetPaused(false);
        Assert.NotNull(rig.Follow);
    }

    /// <summary>
    /// Expects the templates to be in Content already. The camera manager is given a movement
    /// controller of its own and is initialized before a test touches it.
    /// </summary>
    private static CCameraManager CreateCameras(GameRun game)
    {
        var movements = game.Resolve<Container>().Instantiate(Content.Find<CCameraManager>("Cameras")!, null, new SceneObject("movements").Add<CSimpleMovementController>());
        movements.Initialize();
        return movements;
    }
}
