/*
 * Gathers the progress of tutorial, campaign, item dungeons and arena in one object.
 */
namespace ServerData;

/// <summary>Progress in all game modes.</summary>
public sealed class CPlayerGameModesTransportData(
    CTutorialTransportData tutorial, CCampaignTransportData campaign, CItemDungeonsTransportData itemDungeons,
    CArenaTransportData arena)
{
    /// <summary>
    /// All four parts are null after this, though their types say otherwise, so set them before
    /// reading.
    /// </summary>
    public CPlayerGameModesTransportData() : this(null!, null!, null!, null!)
    {
    }

    public CTutorialTransportData Tutorial { get; private set; } = tutorial;
    public CCampaignTransportData Campaign { get; private set; } = campaign;
    public CItemDungeonsTransportData ItemDungeons { get; private set; } = itemDungeons;
    public CArenaTransportData Arena { get; private set; } = arena;
}
