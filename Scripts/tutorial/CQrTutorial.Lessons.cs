using ServerData;

namespace Client;

public sealed partial class CQrTutorial
{
    public void Init(CPlayer player)
    {
        this.player = player;
        foreach (var id in Enum.GetValues<ETutorialSequenceId>())
            AddSequence(new CQrTutorialSequence(id).SetActivateCondition(() => this.player == null));
    }
}
