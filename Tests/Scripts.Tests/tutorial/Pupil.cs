using System.Numerics;
using Client;
using Engine;
using ServerData;

namespace Scripts.Tests;

/// <summary>A player who knows nothing of the game: clicks what lessons point at, anywhere while somebody speaks, and some enemy in between.</summary>
internal sealed class Pupil(TestGame game)
{
    private const float Patience = 14;

    public List<ETutorialTaskId> Steps { get; } = [];

    private CQrTutorial Tutorial => game.Player.Tutorial;

    /// <param name="picture">Saves a picture of every step under this name.</param>
    public void LearnUntil(Func<bool> isDone, float seconds = 120, string? picture = null)
    {
        float waited = 0;
        while (!isDone())
        {
            Assert.True(seconds > 0, $"The lesson is not over after {string.Join(", ", Steps)}; it waits at {Tutorial.ActiveTask?.Id} for {waited:0} s");
            game.Run.Run(0.1f);
            (seconds, waited) = (seconds - 0.1f, waited + 0.1f);
            if (FindPlace() is { } place)
            {
                if (picture != null)
                {
                    game.Run.Run(1);
                    game.Run.Shot($"{picture} {(int?)Tutorial.ActiveTask?.Id}");
                }
                if (Tutorial.ActiveTask is { } task && !Steps.Contains(task.Id))
                    Steps.Add(task.Id);
                game.Run.Click(place);
                waited = 0;
            }
            Assert.True(waited < Patience || Tutorial.ActiveTask == null, $"{Tutorial.ActiveTask?.Id} cannot go on after {string.Join(", ", Steps)}");
        }
    }

    private Vector2? FindPlace() =>
        Tutorial.ActiveTask is not { } task ? null
        : task.InputAction != null && !task.ShowArrow ? new Vector2(Screen.Width, Screen.Height) / 2
        : Tutorial.TargetArea?.Center;
}
