using Engine;

namespace Client;

public partial class CMainMenuManager
{
    [Authored] private CCompleteTaskTable completeTaskTable = null!;

    /// <summary>Tells what the player has completed.</summary>
    public CCompleteTaskTable CompleteTaskTable => completeTaskTable;
}
