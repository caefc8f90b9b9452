/*
 * Checks how a subject refreshes its observers when they come, go or fail in the middle of it.
 * Each observer finds the subject by its tag and writes its name into the shared list Refreshed,
 * so the list shows who was called and in what order.
 */
using Engine;

namespace VornEngine.Tests;

[Collection("Engine")]
public sealed class ObserverTests : IDisposable
{
    /// <summary>
    /// Static, so that observers can reach it without a reference to the test. It outlives a single
    /// test and is therefore emptied in the constructor.
    /// </summary>
    private static readonly List<string> Refreshed = [];

    private readonly GameRun game = Headless.Start();
    private readonly Subject subject = new SceneObject("subject") { Tag = "Subject" }.Add<Subject>();

    public ObserverTests() => Refreshed.Clear();

    public void Dispose() => game.Dispose();

    private sealed class Subject : CSubject;

    private sealed class Observer : CObserver
    {
        public Action? OnRefresh { get; set; }

        public ISubject? Found => subject;

        public override void Refresh()
        {
            Refreshed.Add(Name);
            OnRefresh?.Invoke();
        }

        protected override void InitSubject() => LoadSubjectByTag("Subject");
    }

    [Fact]
    public void Who_comes_and_goes_during_a_refresh_waits_for_its_end()
    {
        game.Expect("during refresh");
        var a = Add("A");
        var b = Add("B");
        Add("C");
        a.OnRefresh = () =>
        {
            subject.Attach(b);
            subject.Detach(b);
            // Removes itself, so the second refresh does not move B again.
            a.OnRefresh = null;
        };

        subject.RefreshAll();
        subject.RefreshAll();

        // The first round still runs as A, B, C. Attaching and detaching B takes effect after it,
        // and B comes last in the second round.
        Assert.Equal(["A", "B", "C", "A", "C", "B"], Refreshed);
    }

    [Fact]
    public void A_failing_observer_leaves_the_subject_usable()
    {
        game.Expect("during refresh");
        var a = Add("A");
        a.OnRefresh = () =>
        {
            subject.Detach(a);
            throw new InvalidOperationException();
        };
        Add("B");

        // A has written its name before it throws, and B is not reached. The second refresh must
        // work again and leave A out, since its detaching was still waiting when the exception
        // came; that adds B alone.
        Assert.Throws<InvalidOperationException>(subject.RefreshAll);
        subject.RefreshAll();

        Assert.Equal(["A", "B"], Refreshed);
    }

    [Fact]
    public void An_observer_without_a_subject_says_so()
    {
        game.Expect("Zadany nazev stitku(Subject) nenalezen");
        game.Expect("Subject neni definovany.");
        // Without the tag the search finds nothing. This has to happen before the observer is
        // added.
        subject.Object.Tag = "";

        Assert.Null(Add("alone").Found);
    }

    private static Observer Add(string name) => new SceneObject(name).Add<Observer>();
}
