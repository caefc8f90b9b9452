using ServerData;

namespace Client;

/// <summary>The missions from the one on which the menu was opened to the last one.</summary>
public sealed class CMissionStrip : CPoolableScrollRect<CProgressionQuestCard, CProgressionQuestConfig>
{
    private CPlayer player = null!;
    private CHorizontalLayoutMover mover = null!;
    private int firstIndex;

    public override CScrollRectStrategy ScrollRectStrategy { get; } = new CHorizontalLeftToRightScrollRectStrategy();

    /// <summary>None while it is out of sight.</summary>
    public CProgressionQuestCard? CurrentCard => GetPoolableItemByActualIndex(CurrentPlace);

    private int CurrentPlace => player.ProgressionQuests.CurrentProgressionQuest.Index - firstIndex;

    public override void Init()
    {
        base.Init();
        mover = new CHorizontalLayoutMover(ScrollRectContent, scrollRectTransform, moveToCenter: true);
    }

    /// <summary>Missions before this one do not come back until the menu opens again.</summary>
    public void Begin() => firstIndex = player.ProgressionQuests.CurrentProgressionQuest.Index;

    /// <param name="onPlaced">Runs when the card can be seen.</param>
    public void Show(Action onPlaced)
    {
        ReturnAllOwned();
        SetContentItems([.. CGameValuesConfig.ProgressionQuestsConfig.ProgressionQuests.Skip(firstIndex)]);
        MoveToCurrent(onPlaced);
    }

    /// <summary>After a claim the next mission moves into the middle.</summary>
    /// <inheritdoc cref="Show"/>
    public void ShowNextMissionAsActual(Action onPlaced)
    {
        foreach (var card in PoolableItemsPool)
        {
            if (!card.IsPooled)
                card.Refresh();
        }
        MoveToCurrent(onPlaced);
    }

    private void MoveToCurrent(Action onPlaced) =>
        mover.SetMoveTo((CurrentPlace + 0.5f) * PoolableItemSizeWithSpacing, PoolableItemSizeWithSpacing, onPlaced);

    private void Ctor(CPlayer player) => this.player = player;
}
