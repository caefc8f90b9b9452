/*
 * Checks a singleton component that is found or made on first access, and a factory that creates
 * objects by type. Instance settles on one object, runs Init on it once and gets rid of others;
 * the tests step the game so that destruction takes effect before they look again.
 */
using Engine;

namespace VornEngine.Tests;

[Collection("Engine")]
public sealed class SingletonTests : IDisposable
{
    private readonly GameRun game = Headless.Start();

    public void Dispose() => game.Dispose();

    [CSingleton("", true)]
    private sealed class Service : CSingleton<Service>
    {
        public int Inits { get; private set; }

        protected override void Init() => Inits++;
    }

    private sealed class NeedsArguments(int number)
    {
        public int Number { get; } = number;
    }

    [Fact]
    public void It_is_made_when_it_is_first_needed()
    {
        Assert.True(Service.IsNull);

        var service = Service.Instance!;
        Assert.Same(service, Service.Instance);
        Assert.Equal(1, service.Inits);
        Assert.Same(Scenes.Kept, service.Object.Scene);

        Objects.Destroy(service.Object);
        game.Step();
        // The destroyed instance must not be handed out again; a new one takes its place.
        Assert.NotSame(service, Service.Instance);
    }

    [Fact]
    public void Of_several_in_the_scene_the_first_one_stays()
    {
        var first = new SceneObject("first").Add<Service>();
        var second = new SceneObject("second").Add<Service>();

        Assert.Same(first, Service.Instance);
        game.Step();
        Assert.False(second.Exists());

        // Its end must not take the survivor's place away.
        Assert.Same(first, Service.Instance);
        Assert.Equal(1, first.Inits);

        // This one joins when the singleton is already settled, and so is reported in the log.
        game.Expect("Nalezen duplicitní singleton");
        new SceneObject("third").Add<Service>();
        game.Step();
        Assert.Same(first, Service.Instance);
    }

    [Fact]
    public void A_class_that_needs_arguments_cannot_be_made_by_its_type()
    {
        game.Expect("nema parameter-less contructor");

        // A list can be made without arguments; NeedsArguments cannot, and yields null besides the
        // logged message.
        Assert.Empty(CClassFactory.GetInstance<List<int>>()!);
        Assert.Null(CClassFactory.GetInstance<NeedsArguments>());
    }
}
