using Engine;
using VornEngine;

namespace Client;

/// <summary>Something waits to be done or collected: an exclamation mark, or the number if there are several.</summary>
public sealed class CImportantMenuMarker : CBaseMenuMarker
{
    private Func<int>? subMarkersCount;

    [Authored] private Label? subMarkersCountText;
    [Authored] private SceneObject? exclamationMarkGo;

    /// <param name="subMarkersCount">How many things wait; without it there is only the exclamation mark.</param>
    public void Init(Func<bool>? isActiveCondition, Func<int>? subMarkersCount)
    {
        this.subMarkersCount = subMarkersCount;
        Init(isActiveCondition, activateOnInit: true);
    }

    public override void Refresh()
    {
        base.Refresh();
        var count = subMarkersCount?.Invoke() ?? 0;
        if (subMarkersCountText != null)
        {
            subMarkersCountText.Text = count >= 2 ? CNumbers.Get(count) : "";
            subMarkersCountText.Object.SetActive(subMarkersCount != null);
        }
        exclamationMarkGo?.SetActive(count < 2);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        subMarkersCount = null;
    }
}
