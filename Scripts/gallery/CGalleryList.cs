using Engine;

namespace Client;

/// <summary>A list that is far too long to have an object for each entry.</summary>
public sealed class CGalleryList : CPoolableScrollRect<CGalleryListItem, int>
{
    [Authored] private int count = 5000;

    public override CScrollRectStrategy ScrollRectStrategy { get; } = new CVerticalTopToDownScrollRectStrategy();

    protected override void OnStart()
    {
        Init();
        SetContentItems([.. Enumerable.Range(1, count)]);
    }
}
