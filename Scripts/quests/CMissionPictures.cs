/*
 * Looks up card pictures by kind of mission or by type of item, from two authored lists. The
 * content check reports each mission kind without a picture, but does not look at items.
 */
using Engine;
using ServerData;

namespace Client;

/// <summary>What stands on the cards of missions.</summary>
public sealed class CMissionPictures : Asset, IContentCheck
{
    [Authored] private List<SKindPicture> kinds = [];
    [Authored] private List<SItemPicture> items = [];

    /// <summary>
    /// Find returns an empty struct when nothing matches, so the picture is null. FindFaults relies
    /// on that.
    /// </summary>
    public Sprite? Get(EProgressionQuestType kind) => kinds.Find(picture => picture.Kind == kind).Picture;

    public Sprite? Get(EItemType item) => items.Find(picture => picture.Item == item).Picture;

    IEnumerable<string> IContentCheck.FindFaults() =>
        Enum.GetValues<EProgressionQuestType>().Where(kind => kind != EProgressionQuestType.None && Get(kind) == null).Select(kind => $"{kind} has no picture");

    public struct SKindPicture
    {
        [Authored] public EProgressionQuestType Kind;
        [Authored] public Sprite Picture;
    }

    public struct SItemPicture
    {
        [Authored] public EItemType Item;
        [Authored] public Sprite Picture;
    }
}
