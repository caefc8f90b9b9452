/*
 * Measures an empty frame first and then the same frame with ten animated figures, so the
 * difference is what the figures cost. After that it steps the animators by themselves and copies
 * a single figure. AddTeams sets up the figures and also serves the benchmark of places, which
 * lets them stand idle.
 */
using System.Numerics;
using Client;
using ContentBuilder;
using Engine;

namespace Benchmarks;

/// <summary>What ten fighters cost that run on the spot, without drawing them.</summary>
internal static class FigureBenchmarks
{
    /// <summary>
    /// The first five form the left team and the rest the right one; the split comes from the
    /// number of cells.
    /// </summary>
    private static readonly string[] Heroes = ["Samurai", "Paladin", "Witch", "Archmage", "Peasant", "Goblin", "Yeti", "BonyWarrior", "DireWolf", "FlyingSkull"];
    private static readonly Vector2[] Cells = [new(2.5f, 1.3f), new(2.3f, -1.35f), new(5.1f, 2.5f), new(4.9f, -0.1f), new(4.7f, -2.7f)];

    public static void Run()
    {
        using var game = Headless.Start();
        ContentBuild.Open();
        Report.Measure("an empty frame", () => game.Step());
        var animators = AddTeams("Run");
        Report.Measure("a frame with ten figures", () => game.Step());
        Report.Measure("their clips alone", () => animators.ForEach(animator => animator.Step(1 / 60f)));
        Report.Measure("copying a figure", () => _ = Objects.CopyDormant(animators[0]));
    }

    /// <summary>Two teams of five that face each other.</summary>
    /// <param name="clip">What they do all the time.</param>
    internal static List<Animator> AddTeams(string clip)
    {
        var animators = new List<Animator>();
        foreach (var (i, hero) in Heroes.Index())
        {
            var animator = Objects.Copy(Content.Find<CCharacterModel>(hero)!).Animator!;
            // Puts the wanted clip in the place of 'Idle', so a figure plays it without being told
            // to.
            animator.Controller = new AnimatorOverride(animator.Controller!) { ["Idle"] = Content.Find<AnimationClip>($"{hero}/{clip}") };
            // Samurai, index 0, gets side -1 and the first cell: x is -2.5 and the turn 90
            // degrees. Goblin, index 5, gets the same cell with side 1: x is 2.5 and the turn -90.
            var (side, cell) = (i < Cells.Length ? -1 : 1, Cells[i % Cells.Length]);
            animator.Transform.Position = new Vector3(cell.X * side, 0, cell.Y);
            animator.Transform.Euler = new Vector3(0, -90 * side, 0);
            animators.Add(animator);
        }
        return animators;
    }
}
