/*
 * Measures what raising an event costs as its listeners grow in number, and what adding and
 * removing one costs when there are many. Report.Measure calls each piece of work many times, so
 * the work has to leave the event as it found it.
 */
using VornEngine;

namespace Benchmarks;

internal static class EventBenchmarks
{
    public static void Run()
    {
        foreach (var count in (int[])[1, 10, 100])
        {
            var raised = new CEvent<int>();
            foreach (var listener in Listeners(count))
                raised.AddListener(listener.Hear);
            Report.Measure($"raise an event that {count} listen to", () => raised.Invoke(1));
        }

        // Such as all translated labels, when the language changes.
        var crowded = new CEvent<int>(initialSizeToPreallocate: 1000);
        foreach (var listener in Listeners(1000))
            crowded.AddListener(listener.Hear);
        // Kept in a variable so that the measured work creates no delegate of its own.
        Action<int> another = new Listener().Hear;
        // Each call ends with 1000 listeners again, so repeating it does not make the list grow.
        Report.Measure("add a listener to 1000 and remove it", () =>
        {
            crowded.AddListener(another);
            crowded.RemoveListener(another);
        });
    }

    /// <summary>
    /// Lazy: going through the result a second time would create new listeners.
    /// </summary>
    private static IEnumerable<Listener> Listeners(int count) => Enumerable.Range(0, count).Select(_ => new Listener());

    private sealed class Listener
    {
        private int sum;

        public void Hear(int value) => sum += value;
    }
}
