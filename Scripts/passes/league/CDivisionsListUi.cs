/*
 * Gives a horizontal list the configs of the divisions once at start, then scrolls to the one the
 * player is in. OnUpdate compares the division last scrolled to with the player's current one and
 * calls Refresh when they differ, so the list follows a rise or fall without an event.
 */
using ServerData;

namespace Client;

/// <summary>All divisions from the lowest to the highest, with the player's own one in view.</summary>
public sealed class CDivisionsListUi : CPoolableScrollRect<CDivisionCardPoolableItem, CDivisionConfig>
{
    private CPlayer player = null!;
    private CDivisionConfigManager divisionConfigManager = null!;
    private EDivisionId shownDivision;

    public override CScrollRectStrategy ScrollRectStrategy { get; } = new CHorizontalLeftToRightScrollRectStrategy();

    /// <summary>One division before the player's own can be seen as well.</summary>
    public void Refresh()
    {
        shownDivision = player.League.Division;
        ReturnAllOwned();
        var index = ContentItems.FindIndex(division => division.Id == shownDivision);
        var hidden = ScrollRectContent.Rect.Width - scrollRectTransform.Rect.Width;
        // The position is a share of the hidden width. With index 4, 200 per item and 1000 hidden,
        // (4 - 1) * 200 / 1000 gives 0.6; index 0 gives a negative share, which becomes 0. Content
        // that fits skips this, so nothing is divided by zero.
        if (index >= 0 && hidden > 0)
            scrollRect.NormalizedPosition = new(Math.Clamp((index - 1) * PoolableItemSizeWithSpacing / hidden, 0, 1), 0);
        ForceRefresh();
    }

    protected override void OnStart()
    {
        Init();
        SetContentItems([.. divisionConfigManager.GetConfigs()]);
        Refresh();
    }

    protected override void OnUpdate()
    {
        if (shownDivision != player.League.Division)
            Refresh();
    }

    private void Ctor(CPlayer player, CDivisionConfigManager divisionConfigManager) =>
        (this.player, this.divisionConfigManager) = (player, divisionConfigManager);
}
