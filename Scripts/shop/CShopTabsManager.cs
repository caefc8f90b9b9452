/*
 * Runs the shop's tabs and asks the crystal shop's marker again after each change of tab, closing
 * with null included.
 */
using Engine;

namespace Client;

/// <summary>The tabs of the shop.</summary>
public sealed class CShopTabsManager : CTabsManager
{
    private CPlayer player = null!;

    [Authored] private int defaultTab;
    [Authored] private CImportantMenuMarker crystalShopMarker = null!;

    public override CTab? DefaultTab => GetTabs()[defaultTab];

    public override void Init()
    {
        base.Init();
        // CanClaimFirstReward only compares the reward index with 0, so without the unlock check
        // the marker would also call players who have no map yet.
        crystalShopMarker.Init(() => player.LevelProgress.IsTreasureMapUnlocked && player.TreasureMap.CanClaimFirstReward(), null);
    }

    public void RefreshMarkers() => crystalShopMarker.Refresh();

    public override void OpenTab(CTab? tab, bool force = false)
    {
        base.OpenTab(tab, force);
        RefreshMarkers();
    }

    private void Ctor(CPlayer player) => this.player = player;
}
