/*
 * Builds the queue of completed tasks, whose constructor already subscribes to the player's quests
 * and rewards.
 */
namespace Client;

public sealed partial class CPlayer
{
    public CCompleteTasksWrapper CompleteTasks { get; private set; } = null!;

    private void Ctor(ILessons lessons) => CompleteTasks = new CCompleteTasksWrapper(this, lessons);
}
