/*
 * Compares two ways to have a hundred short-lived objects for one frame: borrowing them from a
 * pool, and copying and destroying them. Both use the same template and step the same game, so the
 * two figures can be set side by side.
 */
using Engine;
using VornEngine;

namespace Benchmarks;

internal static class PoolBenchmarks
{
    public static void Run()
    {
        using var game = Headless.Start();
        var template = new SceneObject("spark");
        // Four children and the root make the 5 parts named in the report.
        for (var i = 0; i < 4; i++)
            _ = new SceneObject("part", template.Transform);
        var pools = new CPoolControllerBase();
        pools.Init([template.Add<SparkPoolId>()]);
        var sparks = new SceneObject?[100];

        // All objects go back within the call, so the next one can take them again instead of
        // finding the pool empty.
        Report.Measure("take 100 objects of 5 parts, play a frame, return them", () =>
        {
            for (var i = 0; i < sparks.Length; i++)
                sparks[i] = pools.Get(0);
            game.Step();
            foreach (var spark in sparks)
                pools.Return(spark);
        });
        Report.Measure("copy 100 such objects, play a frame, destroy them", () =>
        {
            for (var i = 0; i < sparks.Length; i++)
                sparks[i] = Objects.Copy(template);
            game.Step();
            foreach (var spark in sparks)
                Objects.Destroy(spark);
        });
    }

    private sealed class SparkPoolId : CPoolIdBase
    {
        /// <summary>
        /// The same number that pools.Get(0) asks for; the two must agree.
        /// </summary>
        public override int GetId() => 0;
        public override CPoolControllerBase? GetPoolController() => null;
    }
}
