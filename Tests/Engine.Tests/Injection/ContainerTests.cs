/*
 * Covers the injection container: what constructors and Ctor methods are given, how faults are
 * worded, how contexts nest, and when services are initialised, ticked and disposed. Start puts a
 * delegate into the static TestInstaller.Install and loads the scene Test, whose context runs it;
 * InnerInstaller takes its list from a static too. Both must be set before a scene or template
 * that uses them is loaded. The classes at the end are what gets bound, and some of them write
 * their calls into a shared list, whose order the tests compare.
 */
namespace Engine.Tests;

[Collection("Engine")]
public sealed class ContainerTests
{
    /// <summary>
    /// The name of a context opens its fault messages, so "fight" here and in the expected texts
    /// must agree. Double runs the same installer twice, so that one run can fail and the other
    /// succeed.
    /// </summary>
    private static readonly TextSource Files = new(
        ("Scenes/Test", """<scene><SceneContext name="fight"><with.TestInstaller/></SceneContext><Seeker name="seeker"/></scene>"""),
        ("Scenes/More", """<scene><SceneContext name="more"><with.TestInstaller/></SceneContext><Seeker name="guest"/></scene>"""),
        ("Scenes/Camp", """<scene><SceneContext><with.TestInstaller/></SceneContext><ObjectContext><with.InnerInstaller/></ObjectContext></scene>"""),
        ("Scenes/Double", """<scene><SceneContext name="fight"><with.TestInstaller/><with.TestInstaller/></SceneContext><Seeker name="seeker"/></scene>"""),
        ("Templates/House", """<ObjectContext><with.TestInstaller/></ObjectContext>"""),
        ("Templates/Room", """<ObjectContext><with.InnerInstaller/></ObjectContext>"""),
        ("Templates/Imp", """<Fighter name="fighter"><Hud name="hud"/><Seeker name="below"/></Fighter>"""));

    private static GameRun Start(Action<Container> install, Action<Container>? hiding = null)
    {
        // Must come before the start, because the installer reads the static while the scene is
        // loading.
        TestInstaller.Install = install;
        return Headless.Start("Test", hiding, Files);
    }

    [Fact]
    public void Parameters_take_arguments_first_then_the_container_then_bindings_then_their_default()
    {
        using var game = Start(container =>
        {
            container.Bind<Purse>();
            // The id makes this a second binding beside the plain one, and [Id("enemy")] on a
            // parameter asks for it.
            container.Bind<Purse>().Id("enemy");
        });
        var container = game.Resolve<Container>();

        var own = new Purse();
        // Arguments find their parameters by type: "sword" becomes ware and own becomes purse. The
        // enemy still comes from its binding, and count keeps its default of 3, as no int is
        // given.
        var asked = container.Make<Buyer>("sword", own);

        Assert.Equal(["base", "derived"], asked.Calls);
        Assert.Same(own, asked.Purse);
        Assert.Same(container, asked.Container);
        Assert.Same(container.Resolve<Purse>("enemy"), asked.Enemy);
        Assert.NotSame(container.Resolve<Purse>(), asked.Enemy);
        Assert.Equal(("sword", 3), (asked.Ware, asked.Count));
        Assert.Same(container.Resolve<Purse>(), container.Make<Buyer>("shield").Purse);
    }

    [Fact]
    public void What_nothing_binds_is_named_with_the_whole_path()
    {
        using var game = Start(container =>
        {
            container.Bind<Purse>();
            container.Bind<Purse>().Id("enemy");
            // Without Lazy the Buyer would be made as the scene starts, and the missing ware would
            // be met there instead of in Make.
            container.Bind<Buyer>().Lazy();
        });
        var fault = Assert.Throws<InjectionException>(() => game.Resolve<Container>().Make<Market>());
        Assert.Equal("fight: Buyer needs String ware, which nothing binds (Market)", fault.Message);
    }

    [Fact]
    public void Objects_that_need_one_another_meet_in_their_ctor()
    {
        using var game = Start(container =>
        {
            // Both objects exist before either Ctor runs, so each can be handed to the other.
            // Initialize comes after that and finds the circle closed.
            container.Bind<Left>().As<IInitializable>();
            container.Bind<Right>();
        });

        var left = game.Resolve<Left>();
        Assert.Same(left, left.Right!.Left);
        Assert.True(left.SawAll);
    }

    [Fact]
    public void A_constructor_that_needs_its_own_object_is_an_error_with_the_path()
    {
        using var game = Start(container =>
        {
            // Unlike Left and Right, these two ask for each other in their real constructors, so
            // neither can exist first.
            container.Bind<Egg>().Lazy();
            container.Bind<Hen>().Lazy();
        });
        var fault = Assert.Throws<InjectionException>(() => game.Resolve<Egg>());
        Assert.Equal("fight: Egg is needed while it is being constructed (Egg > Hen)", fault.Message);
    }

    [Fact]
    public void An_object_that_makes_its_like_without_end_is_an_error_too()
    {
        using var game = Start(container => container.Bind<Doll.Factory>());
        var fault = Assert.Throws<InjectionException>(() => game.Resolve<Doll.Factory>().Create());
        // Only the beginning is compared, because the path repeats Doll for as deep as the
        // container lets it go.
        Assert.StartsWith("fight: Doll is needed to make itself (Doll > Doll > ", fault.Message, StringComparison.Ordinal);
    }

    [Fact]
    public void What_fails_is_told_and_the_rest_of_the_scene_comes_to_life()
    {
        var (lines, count) = (new List<string>(), 0);
        TestInstaller.Install = container =>
        {
            // The count outlives the call: of the two installers in Double the first one throws,
            // and the second makes the bindings.
            if (count++ == 0)
                throw new InvalidOperationException("the first installer fails");
            container.Bind<Purse>();
            container.Bind<Thief>().Lazy();
            container.Bind<Plain>().As<ITickable>().Lazy();
            container.Bind<Clerk>().AsAll().New<Clerk>("clerk", lines);
        };
        using var game = Headless.Start("Double", null, Files);
        // The error is already in the log by now. That is early enough, as expectations are
        // compared with the log only on Dispose.
        game.Expect("the first installer fails");

        Assert.NotNull(game.Find<Seeker>().Purse);
        // Starting a game runs its first frame, hence one tick already.
        Assert.Equal(["clerk initialize", "clerk tick"], lines);
        Assert.Equal("caught", Assert.Throws<InvalidOperationException>(() => game.Resolve<Thief>()).Message);
        // The container remembers the failure: the first call passes on the exception from Ctor,
        // and later ones are refused without running Ctor again.
        Assert.Equal("fight: Thief is needed, but its injection failed", Assert.Throws<InjectionException>(() => game.Resolve<Thief>()).Message);
        Assert.Equal("fight: Plain is bound as ITickable, which it is not", Assert.Throws<InjectionException>(() => game.Resolve<Plain>()).Message);
    }

    [Fact]
    public void A_given_object_is_injected_only_when_it_is_queued()
    {
        var (plain, queued) = (new Plain(), new Plain());
        using var game = Start(container =>
        {
            container.Bind<Purse>();
            // Given hands over a finished object, so its Ctor is not run and its Purse stays null;
            // queueing is what has an object injected.
            container.Bind<Plain>().Given(plain);
            container.QueueForInject(queued);
        });
        Assert.Null(plain.Purse);
        Assert.Same(game.Resolve<Purse>(), queued.Purse);
    }

    [Fact]
    public void One_copy_of_a_template_serves_all_contracts_and_arguments_stay_with_the_one_that_was_asked_for()
    {
        using var game = Start(container =>
        {
            container.Bind<Purse>();
            container.Bind<Fighter>().As<Hud>().As<IInitializable>().FromTemplate(Content.Find<Fighter>("Imp")!);
        });

        var fighter = game.Resolve<Fighter>();
        Assert.Same(game.Resolve<Hud>().Transform.Parent, fighter.Transform);
        // Fighter and Hud sit in the same copy, and each must be initialised exactly once, however
        // many contracts the binding has.
        Assert.Equal((1, 1), (fighter.Initialized, game.Resolve<Hud>().Initialized));

        var own = new Purse();
        var second = game.Resolve<Container>().Instantiate(Content.Find<Fighter>("Imp")!, null, own);
        Assert.Same(own, second.Purse);
        // The argument went to the Fighter alone; the Seeker below it is served from the binding.
        Assert.Same(game.Resolve<Purse>(), second.Object.GetInChildren<Seeker>()!.Purse);
    }

    [Fact]
    public void Roles_run_by_order_and_end_in_reverse()
    {
        var lines = new List<string>();
        Action<Container> install = container =>
        {
            // The order set for the type applies to "last" only, since the two other bindings name
            // their own: -1 for "first" and 0 for "middle". Sorted, that gives -1, 0, 5.
            container.SetOrder(typeof(Clerk), 5);
            container.Bind<Clerk>().Id(1).AsAll().New<Clerk>("last", lines);
            container.Bind<Clerk>().Id(2).AsAll().Order(-1).New<Clerk>("first", lines);
            container.Bind<ITickable>().As<IInitializable>().As<IDisposable>().Order(0).Given(new Clerk("middle", lines));
        };
        using (var game = Start(install))
        {
            Assert.Equal(["first initialize", "middle initialize", "last initialize", "first tick", "middle tick", "last tick"], lines);
            // Ticks come from the kernel, so a frame with it disabled adds nothing to the six
            // lines.
            game.Find<ContextKernel>().Enabled = false;
            game.Step();
            Assert.Equal(6, lines.Count);
        }
        Assert.Equal(["last dispose", "middle dispose", "first dispose"], lines.Skip(6));
    }

    [Fact]
    public void A_service_that_is_made_late_is_initialised_before_it_ticks_and_ticks_once_a_frame()
    {
        var lines = new List<string>();
        using (var game = Start(container =>
        {
            container.Bind<Clerk>().AsAll().Lazy().Order(-1).New<Clerk>("late", lines);
            container.Bind<Caller>().AsAll().New<Caller>(lines);
        }))
        {
            game.Step();
            // The clerk is made in the middle of the Caller's first tick, so its own ticks begin
            // with the second frame. There its order of -1 puts it ahead of the Caller, and the
            // second Resolve finds the same clerk.
            Assert.Equal(["call", "late initialize", "late tick", "call"], lines);
        }
        Assert.Equal(["late dispose"], lines.Skip(4));
    }

    [Fact]
    public void A_context_that_starts_while_another_is_initialised_is_ready_in_the_same_frame_and_ends_before_it()
    {
        var lines = new List<string>();
        InnerInstaller.Lines = lines;
        using var game = Start(_ => { });
        // Replaced after the scene has started, so only the House made below gets the Landlord.
        TestInstaller.Install = container => container.Bind<Landlord>().AsAll().New<Landlord>(lines);
        var house = game.Resolve<Container>().Instantiate(Content.Find<ObjectContext>("House")!, null);

        game.Step();
        Objects.Destroy(house.Object);
        game.Step();
        // The second "inner tick" belongs to the frame after Destroy, as the object still ticks
        // once before it goes.
        Assert.Equal(["landlord initialize", "inner initialize", "inner tick", "inner tick", "inner dispose", "landlord dispose"], lines);
    }

    [Fact]
    public void An_inner_binding_hides_an_outer_one_and_a_test_hides_both()
    {
        var mine = new Purse();
        using var game = Start(container => container.Bind<Purse>(), hiding => hiding.Bind<Purse>().Given(mine));
        Assert.Same(mine, game.Find<Seeker>("seeker").Purse);
    }

    [Fact]
    public void Objects_of_an_additive_scene_get_the_services_of_the_first()
    {
        using var game = Start(container => container.Bind<Purse>());
        // The context of More binds nothing, so the guest can get its Purse only from the first
        // scene.
        TestInstaller.Install = _ => { };
        var load = Scenes.Load("More", additive: true);
        game.Step();
        Assert.True(load.IsDone);
        Assert.Same(game.Resolve<Purse>(), game.Find<Seeker>("guest").Purse);
    }

    [Fact]
    public void A_factory_makes_objects_from_arguments_or_leaves_it_to_a_bound_maker()
    {
        using var game = Start(container =>
        {
            container.Bind<Purse>();
            container.Bind<Purse>().Id("enemy");
            container.Bind<Buyer.Factory>();
            container.Bind<IShop.Factory>();
            // An interface cannot be constructed, so IShop.Factory needs this maker; Buyer.Factory
            // does without one and passes "axe" on as the ware.
            container.Bind<IMaker<int, IShop>>().New<ShopMaker>();
        });
        Assert.Equal("axe", game.Resolve<Buyer.Factory>().Create("axe").Ware);
        Assert.Equal(7, game.Resolve<IShop.Factory>().Create(7).Size);
    }

    [Fact]
    public void The_services_of_an_object_are_ready_before_those_around_it_and_end_with_it()
    {
        var lines = new List<string>();
        InnerInstaller.Lines = lines;
        using var game = Start(container => container.Bind<Clerk>().AsAll().New<Clerk>("outer", lines));
        // Drops the lines of the first frame, so that the list begins with the change of scene.
        lines.Clear();
        TestInstaller.Install = container => container.Bind<Clerk>().AsAll().New<Clerk>("scene", lines);
        // This load is not additive: the scene Test goes, and its clerk is disposed before the new
        // ones start.
        Scenes.Load("Camp");
        game.Step();
        Assert.Equal(["outer dispose", "inner initialize", "scene initialize", "scene tick", "inner tick"], lines);

        Objects.Destroy(game.Find<ObjectContext>().Object);
        game.Step();
        Assert.Equal(["scene tick", "inner tick", "inner dispose"], lines.Skip(5));
    }

    [Fact]
    public void Validation_lists_all_that_is_missing_and_makes_nothing()
    {
        using var game = Start(container =>
        {
            container.Bind<Market>().Lazy();
            container.Bind<Buyer>().Lazy();
            container.Bind<Clerk>().Lazy().New<Clerk>("x");
            // Thief has a Ctor that throws, so it shows that validation runs none. Its needs are
            // met, and it is missing from the list.
            container.Bind<Thief>().Lazy();
            container.Bind<Thief.Guild>().Lazy();
            container.Bind<Hud>().Lazy().New<Purse>();
        });
        Assert.Equal(
            [
                "fight: Buyer needs Purse purse, which nothing binds",
                "fight: Buyer needs Purse 'enemy' enemy, which nothing binds",
                "fight: Buyer needs String ware, which nothing binds",
                "fight: Clerk needs List`1 lines, which nothing binds",
                "fight: Purse is bound as Hud, which it is not",
            ],
            game.Resolve<Container>().Validate());
    }

    internal sealed class TestInstaller : Installer
    {
        /// <summary>
        /// Installers are made from scene text, so a test hands over its bindings through this
        /// static. It keeps its value until the next assignment.
        /// </summary>
        public static Action<Container> Install = _ => { };

        public override void InstallBindings() => Install(Container);
    }

    internal sealed class InnerInstaller : Installer
    {
        public static List<string> Lines = [];

        public override void InstallBindings() => Container.Bind<Clerk>().AsAll().New<Clerk>("inner", Lines);
    }

    internal sealed class Purse;

    internal sealed class Plain
    {
        public Purse? Purse { get; private set; }

        /// <summary>
        /// The container finds Ctor by its name and calls it, although it is private. It runs after
        /// the object has been constructed.
        /// </summary>
        private void Ctor(Purse purse) => Purse = purse;
    }

    internal sealed class Seeker : Component
    {
        public Purse? Purse { get; private set; }

        /// <summary>
        /// The default lets scenes without a Purse binding start too; Purse is null then.
        /// </summary>
        private void Ctor(Purse? purse = null) => Purse = purse;
    }

    internal abstract class BuyerBase
    {
        public List<string> Calls { get; } = [];
        public Purse? Purse { get; private set; }
        public Purse? Enemy { get; private set; }

        /// <summary>
        /// Buyer has a Ctor as well, and being private neither hides the other. The container runs
        /// both, the base class first.
        /// </summary>
        private void Ctor(Purse purse, [Id("enemy")] Purse enemy)
        {
            Calls.Add("base");
            (Purse, Enemy) = (purse, enemy);
        }
    }

    internal sealed class Buyer : BuyerBase
    {
        public string Ware { get; private set; } = "";
        public int Count { get; private set; }
        public Container? Container { get; private set; }

        /// <summary>
        /// Here container comes from the context itself, ware must be an argument or a binding, and
        /// count may be left out.
        /// </summary>
        private void Ctor(Container container, string ware, int count = 3)
        {
            Calls.Add("derived");
            (Container, Ware, Count) = (container, ware, count);
        }

        /// <summary>
        /// The argument types of a factory come first and the type it makes comes last.
        /// </summary>
        internal sealed class Factory : Factory<string, Buyer>;
    }

    internal sealed class Market
    {
        /// <summary>
        /// Needs a Buyer just to lengthen the path, so that a fault in Buyer is told with Market
        /// behind it.
        /// </summary>
        private void Ctor(Buyer buyer) => _ = buyer;
    }

    internal sealed class Left : IInitializable
    {
        public Right? Right { get; private set; }
        public bool SawAll { get; private set; }

        /// <summary>
        /// Would throw if Right were still missing, so it also checks that injection comes before
        /// initialising.
        /// </summary>
        public void Initialize() => SawAll = Right!.Left == this;

        private void Ctor(Right right) => Right = right;
    }

    internal sealed class Right
    {
        public Left? Left { get; private set; }

        private void Ctor(Left left) => Left = left;
    }

    internal sealed class Egg(Hen hen)
    {
        public Hen Hen { get; } = hen;
    }

    internal sealed class Hen(Egg egg)
    {
        public Egg Egg { get; } = egg;
    }

    internal sealed class Fighter : Component, IInitializable
    {
        public Purse? Purse { get; private set; }
        public int Initialized { get; private set; }

        public void Initialize() => Initialized++;

        private void Ctor(Purse purse) => Purse = purse;
    }

    internal sealed class Hud : Component, IInitializable
    {
        public int Initialized { get; private set; }

        public void Initialize() => Initialized++;
    }

    /// <summary>
    /// Writes down each call under its name, so that tests can compare the order across several
    /// clerks sharing one list.
    /// </summary>
    internal sealed class Clerk(string name, List<string> lines) : IInitializable, ITickable, IDisposable
    {
        public void Initialize() => lines.Add(name + " initialize");
        public void Tick() => lines.Add(name + " tick");
        public void Dispose() => lines.Add(name + " dispose");
    }

    internal sealed class Caller(List<string> lines) : ITickable
    {
        private Container container = null!;

        public void Tick()
        {
            lines.Add("call");
            // The first call makes the lazy clerk during a tick; later calls return the same one.
            container.Resolve<Clerk>();
        }

        private void Ctor(Container container) => this.container = container;
    }

    internal sealed class Landlord(List<string> lines) : IInitializable, IDisposable
    {
        private Container container = null!;

        public void Initialize()
        {
            lines.Add("landlord initialize");
            // The Room goes below the first context found, which is the house, the only
            // ObjectContext at that moment. Lying inside it, the Room is disposed before the
            // Landlord.
            container.Instantiate(Content.Find<ObjectContext>("Room")!, Objects.FindAll<ObjectContext>()[0].Transform);
        }

        public void Dispose() => lines.Add("landlord dispose");

        private void Ctor(Container container) => this.container = container;
    }

    internal sealed class Doll
    {
        /// <summary>
        /// The factory is called before this constructor has returned, so each doll asks for
        /// another and none is ever finished.
        /// </summary>
        public Doll(Factory factory) => factory.Create();

        internal sealed class Factory : Factory<Doll>;
    }

    internal sealed class Thief
    {
        private void Ctor() => throw new InvalidOperationException("caught");

        internal sealed class Guild : Factory<Thief>
        {
            /// <summary>
            /// Asks for a Thief, which shows that validation also looks at what factories need.
            /// </summary>
            private void Ctor(Thief master) => _ = master;
        }
    }

    internal interface IShop
    {
        int Size { get; }

        internal sealed class Factory : Factory<int, IShop>;
    }

    internal sealed record Shop(int Size) : IShop;

    internal sealed class ShopMaker : IMaker<int, IShop>
    {
        public IShop Make(int argument) => new Shop(argument);
    }
}
