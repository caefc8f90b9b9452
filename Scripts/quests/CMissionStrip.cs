using ServerData;

namespace Client;

/// <summary>The missions from the one on which the menu was opened to the last one.</summary>
public sealed class CMissionStrip : CPoolableScrollRect<CProgressionQuestCard, CProgressionQuestConfig>
{
    private CPlayer player = null!;
    private CHorizontalLayoutMover mover = null!;
    private int firstIndex;

    public override CScrollRectStrategy ScrollRectStrategy { get; } = new CHorizontalLeftToRightScrollRectStrategy();

    public override void Init()
    {
        base.Init();
        mover = new CHorizontalLayoutMover(ScrollRectContent, scrollRectTransform, moveToCenter: true);
    }

    /// <summary>Missions before this one do not come back until the menu opens again.</summary>
    public void Begin() => firstIndex = player.ProgressionQuests.CurrentProgressionQuest.Index;

    public void Show()
    {
        ReturnAllOwned();
        SetContentItems([.. CGameValuesConfig.ProgressionQuestsConfig.ProgressionQuests.Skip(firstIndex)]);
        MoveToCurrent();
    }

    /// <summary>After a claim the next mission moves into the middle.</summary>
    public void ShowNextMissionAsActual()
    {
        foreach (var card in PoolableItemsPool)
        {
            if (!card.IsPooled)
                card.Refresh();
        }
        MoveToCurrent();
    }

    private void MoveToCurrent()
    {
        var place = player.ProgressionQuests.CurrentProgressionQuest.Index - firstIndex;
        mover.SetMoveTo((place + 0.5f) * PoolableItemSizeWithSpacing, PoolableItemSizeWithSpacing);
    }

    private void Ctor(CPlayer player) => this.player = player;
}
