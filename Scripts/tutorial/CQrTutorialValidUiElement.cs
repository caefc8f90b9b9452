using Engine;
using ServerData;

namespace Client;

/// <summary>Stays above the dark and can be clicked as long as a step of one of its lessons is shown.</summary>
[Needs(typeof(Canvas), typeof(Raycaster))]
public sealed class CQrTutorialValidUiElement : Component
{
    /// <summary>Between the dark and the speaker.</summary>
    private const int LiftedOrder = 405;

    private ILessons lessons = null!;
    private Canvas canvas = null!;

    [Authored] private ETutorialSequenceId[] validTutorials = [];

    protected override void OnLateUpdate() => canvas.OwnOrder = lessons.HasActiveTask && validTutorials.Contains(lessons.ActiveSequenceId);

    private void Ctor(ILessons lessons)
    {
        this.lessons = lessons;
        canvas = Object.Get<Canvas>()!;
        canvas.Order = LiftedOrder;
    }
}
