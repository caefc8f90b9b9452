/*
 * Measures frames and copies with two small templates that Files supplies as text from memory, so
 * no built content is needed. The card exercises plain copying, the fighter a context with its
 * bindings. Work that creates objects in the scene destroys them and steps a frame within the same
 * call, which keeps the scene from growing between calls. The components and services below exist
 * only to give the templates something to hold.
 */
using Engine;

namespace Benchmarks;

/// <summary>What a frame of many objects costs, a copy of a template, and the context of a fighter.</summary>
internal static class ObjectBenchmarks
{
    private const int Updaters = 15_000;
    /// <summary>
    /// With the root these make 20 objects. The root has one Updater and each child two Parts, so
    /// the components are 1 + 19 * 2 = 39; the names of the reports rely on this.
    /// </summary>
    private const int Children = 19;

    public static void Run()
    {
        using var game = Headless.Start(content: new Files());
        var parent = new SceneObject().Transform;
        var card = Content.Find<SceneObject>("Card")!;
        var fighter = Content.Find<SceneObject>("Fighter")!;

        Report.Measure("an empty frame", () => game.Step());
        Report.Measure("copying 20 objects with 39 components", () => _ = Objects.CopyDormant(card));
        Report.Measure("the same, woken, and gone with the frame", () =>
        {
            Objects.Destroy(Objects.Copy(card, parent));
            game.Step();
        });
        Report.Measure("a fighter whose context binds six services, with its frame", () =>
        {
            // The copy is dormant, so its context is run by hand on the next line.
            var copy = Objects.CopyDormant(fighter);
            copy.Get<ObjectContext>()!.Run();
            Objects.Destroy(copy);
            game.Step();
        });

        // Comes last because these objects stay, and would add their updates to every frame
        // measured before.
        for (var i = 0; i < Updaters; i++)
            new SceneObject().Add<Updater>();
        Report.Measure($"a frame with {Updaters} updates", () => game.Step());
    }

    private sealed class Files : ContentSource
    {
        public override IEnumerable<string> TextNames => ["Templates/Card", "Templates/Fighter"];

        /// <summary>
        /// Any name but the card's yields the fighter. The attributes set the fields of Part with
        /// the same names.
        /// </summary>
        public override string ReadText(string name) => name == "Templates/Card"
            ? $"<Updater>{string.Concat(Enumerable.Repeat("<Part words=\"Strength\" next=\"@self\"><with.Part words=\"12\"/></Part>", Children))}</Updater>"
            : "<ObjectContext><with.ServiceInstaller/></ObjectContext>";
    }
}

internal sealed class Updater : Component
{
    private int frames;

    protected override void OnUpdate() => frames++;
}

internal sealed class Part : Component
{
    /// <summary>
    /// The template sets only words and next; strength and color keep the values given here.
    /// </summary>
    [Authored] private string words = "";
    [Authored] private Part? next;
    [Authored] private float strength = 1;
    [Authored] private Color color = Color.White;

    /// <summary>
    /// Takes only the words of the next part rather than its whole text, so a part that refers to
    /// itself does not recurse without end.
    /// </summary>
    public override string ToString() => $"{words} {strength} {color} {next?.words}";
}

/// <summary>
/// Binds six services that ask for one another through the parameters of Ctor. Health and Speed
/// need nothing, and the others build on them.
/// </summary>
internal sealed class ServiceInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<Health>();
        Container.Bind<Attack>();
        Container.Bind<Speed>();
        Container.Bind<Buffs>();
        Container.Bind<Turn>();
        Container.Bind<Skills>();
    }

    private sealed class Health;

    private sealed class Attack
    {
        private void Ctor(Health health, Speed speed) => _ = (health, speed);
    }

    private sealed class Speed;

    private sealed class Buffs
    {
        private void Ctor(Health health, Attack attack) => _ = (health, attack);
    }

    private sealed class Turn
    {
        private void Ctor(Speed speed) => _ = speed;
    }

    private sealed class Skills
    {
        /// <summary>
        /// The longest chain: Skills needs Buffs, Buffs needs Attack, and Attack needs Health and
        /// Speed. None of them leads back here, and a new dependency must not close a circle.
        /// </summary>
        private void Ctor(Turn turn, Attack attack, Buffs buffs) => _ = (turn, attack, buffs);
    }
}
