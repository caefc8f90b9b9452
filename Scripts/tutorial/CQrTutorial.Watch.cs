using System.Numerics;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

// Nobody may get stuck in a lesson.
public sealed partial class CQrTutorial
{
    /// <summary>How long the player may be held up by a step that cannot go on, in seconds.</summary>
    private const float LongestBlock = 15;

    /// <summary>How long it may take until the next step, while the player can do what he likes.</summary>
    private const float LongestPause = 60;

    private float stuckSeconds;

    /// <summary>Dialogs, loading and other things above the lessons need the player first.</summary>
    private bool IsCovered
    {
        get
        {
            LookAt(new Vector2(Screen.Width, Screen.Height) / 2);
            return hits.Count > 0 && hits[0].Graphic.Canvas?.Root is { } canvas && canvas.Order > Object.Get<Canvas>()!.Order && canvas.Object != oracle.Object;
        }
    }

    private bool CanGoOn => ActiveTask is { } task && (task.InputAction != null || TargetArea != null);

    private void Watch()
    {
        if (CanGoOn)
        {
            stuckSeconds = 0;
            return;
        }
        // The first fight leads to its next step by itself, however long the player thinks.
        if (IsCovered || (ActiveTask == null && ActiveSequenceId == ETutorialSequenceId.FirstFight))
            return;

        var isBlocked = ActiveTask != null || background.IsShown || !inputController.InputActions.Player.Click.Enabled;
        // Whoever looks at a screen of his own free will closes it when he likes, and then the lesson goes on.
        if (!isBlocked && isAtHome?.Invoke() == false)
            return;

        stuckSeconds += Time.UnscaledDelta;
        if (stuckSeconds > (isBlocked ? LongestBlock : LongestPause))
            GiveUp();
    }

    private void GiveUp()
    {
        CDebug.LogError($"The lesson {ActiveSequenceId} cannot go on at {ActiveTask?.Id.ToString() ?? "the end of a step"}", ELogCategory.Ventry);
        SetSequenceDone(ActiveSequenceId);
    }
}
