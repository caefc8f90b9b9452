/*
 * Checks the order, the changes and the failures of CEvent listeners. Listeners sit in places that
 * are called from the last to the first, and a place that became free is used again before a new
 * one is added. Changes made during a call wait for the next call, also when calls are nested or
 * end with an exception. The listeners write their names into the list called, which starts empty
 * for each case because xUnit creates the class anew.
 */
namespace VornEngine.Core.Tests;

public class CEventTests
{
    private readonly CEvent changed = new();
    private readonly List<string> called = [];
    /// <summary>
    /// Keeps one delegate per name, since removal needs an equal delegate and a new closure would
    /// not be one.
    /// </summary>
    private readonly Dictionary<string, Action> listeners = [];

    // Each step adds (+) or removes (-) a listener.
    [Theory]
    [InlineData("+A +B +C", "C B A")]
    [InlineData("+A +B +C -B +D", "C D A")]             // a free place is filled first
    [InlineData("+A +B +C -A -C +D +E", "D B E")]       // the last one that became free before the others
    [InlineData("+A +B +C -A -B -C +D +E", "E D")]      // an emptied event starts anew
    [InlineData("+A +A +B -A", "B")]
    [InlineData("+A -B", "A")]
    public void Listeners_are_called_from_the_last_place_to_the_first(string steps, string expected)
    {
        // For "+A +B +C -A -C +D +E" the places 0 and 2 become free in this order. D takes 2, E
        // takes 0, and the call from the top gives D B E. Once all are removed, the free places
        // are forgotten, so D takes 0 and E takes 1.
        foreach (var step in steps.Split(' '))
        {
            if (step[0] == '+')
                changed.AddListener(Listener(step[1..]));
            else
                changed.RemoveListener(Listener(step[1..]));
        }

        changed.Invoke();

        Assert.Equal(expected, string.Join(' ', called));
    }

    [Fact]
    public void Changes_by_a_listener_take_effect_with_the_next_call()
    {
        changed.AddListener(Listener("removed"));
        // Stands in the later place and so runs first. It removes a listener whose turn is still
        // to come, and that one is called this time nevertheless.
        changed.AddListener(() =>
        {
            changed.RemoveListener(Listener("removed"));
            changed.AddListener(Listener("added"));
        });

        changed.Invoke();
        Assert.Equal(["removed"], called);

        changed.Invoke();
        Assert.Equal(["removed", "added"], called);
    }

    [Fact]
    public void An_event_can_be_raised_by_its_own_listener()
    {
        var depth = 0;
        changed.AddListener(Listener("A"));
        changed.AddListener(() =>
        {
            // Raises the event three more times, at depth 0, 1 and 2. With the outer call that
            // makes four calls, each of which reaches A once.
            if (depth++ < 3)
                changed.Invoke();
        });

        changed.Invoke();

        Assert.Equal(4, called.Count);
    }

    [Fact]
    public void A_failing_listener_ends_the_call_and_harms_no_later_one()
    {
        var fails = true;
        changed.AddListener(Listener("A"));
        changed.AddListener(() =>
        {
            if (fails)
                throw new InvalidOperationException("broken listener");
        });
        // A null listener is accepted and ignored when the event is raised.
        changed.AddListener(null);
        changed.AddListener(Listener("C"));

        // C stands last and is called first. The exception then reaches the caller before A has
        // its turn.
        Assert.Throws<InvalidOperationException>(changed.Invoke);
        Assert.Equal(["C"], called);

        fails = false;
        // The broken call must not leave the event marked as running: both listeners are reached
        // again, after the C already noted.
        changed.Invoke();
        Assert.Equal(["C", "C", "A"], called);
    }

    [Fact]
    public void Operators_add_and_remove_on_the_same_event()
    {
        var paid = new CEvent<string, int>();
        var same = paid;
        Action<string, int> listener = (currency, amount) => called.Add($"{currency} {amount}");

        // The operator has to return the same object, or others holding the event would miss the
        // new listener.
        paid += listener;
        paid.Invoke("Gold", 5);
        paid -= listener;
        paid.Invoke("Gold", 6);

        Assert.Same(same, paid);
        Assert.Equal(["Gold 5"], called);
    }

    [Fact]
    public void Raising_allocates_nothing()
    {
        var levelled = new CEvent<int>();
        var sum = 0;
        for (var i = 0; i < 100; i++)
        {
            // A copy per round, because all closures would otherwise share the loop variable and
            // see its final value.
            var factor = i;
            levelled.AddListener(level => sum += factor * level);
        }
        // The first call is kept out of the measurement, so that one-time preparation does not
        // count.
        levelled.Invoke(1);

        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
            levelled.Invoke(1);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        // The factors 0 to 99 add up to 4950, and there were 1 + 100 calls.
        Assert.Equal(101 * 4950, sum);
    }

    private Action Listener(string name)
    {
        if (!listeners.TryGetValue(name, out var listener))
            listeners.Add(name, listener = () => called.Add(name));
        return listener;
    }
}
