/*
 * Measures a frame without timers, with one that is added just before it, and with a thousand that
 * wait.
 */
using Engine;
using VornEngine;

namespace Benchmarks;

internal static class TimerBenchmarks
{
    public static void Run()
    {
        using var game = Headless.Start();
        var timer = new SceneObject("timer").Add<CTimer>();
        Report.Measure("a frame without timers", () => game.Step());
        Report.Measure("a frame in which one timer is added and runs", () =>
        {
            timer.AddTimer(null, 0);
            game.Step();
        });

        // Added last because they stay: with this duration none comes due during the measurement,
        // and they would burden the earlier figures.
        for (var i = 0; i < 1000; i++)
            timer.AddTimer(null, float.MaxValue);
        Report.Measure("a frame with 1000 waiting timers", () => game.Step());
    }
}
