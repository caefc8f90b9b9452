/*
 * Lists the premium reward of each tier in a row and lets the row glide by until a press or a
 * scroll stops it. Show fills the row and sets it back to its start; Move comes after it, once the
 * layout is done, because it works out the distance from the widths.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>All premium rewards of a pass. They pass by until the player touches them; then they can be dragged.</summary>
public sealed class CPremiumRewardsStrip : Component, IPointerDown, IScroll
{
    private const float AutoScrollAnimationDurationPerReward = 4;

    private readonly List<CPremiumHeroPassRewardItem> items = [];
    private IObjectInstatiator instantiator = null!;
    private Tween? moving;

    /// <summary>A template.</summary>
    [Authored] private CPremiumHeroPassRewardItem item = null!;

    [Authored] private RectTransform rewards = null!;
    [Authored] private RectTransform view = null!;

    public void Show(CPassRewards pass)
    {
        while (items.Count < pass.Count)
            items.Add(instantiator.Instantiate(item, rewards));
        // Items are reused and never removed, so after a longer pass the surplus ones are hidden.
        for (var i = 0; i < items.Count; i++)
        {
            items[i].Object.SetActive(i < pass.Count);
            if (i < pass.Count)
                items[i].Setup(pass.GetPassReward(i).PremiumReward);
        }
        rewards.AnchoredPosition = rewards.AnchoredPosition with { X = 0 };
    }

    public void Move()
    {
        Stop();
        // With a view 600 wide and a row of 2000 the target is -1400, where the last reward meets
        // the right edge. Ten visible items take 40 seconds, so the speed hardly depends on their
        // number.
        moving = Tweens.MoveLocalX(rewards, view.Rect.Width - rewards.Rect.Width, items.Count(shown => shown.Object.ActiveInHierarchy) * AutoScrollAnimationDurationPerReward)
            .Ease(Ease.Linear);
    }

    public void Stop()
    {
        moving?.Kill();
        moving = null;
    }

    public void OnPointerDown(PointerEvent e) => Stop();

    public void OnScroll(PointerEvent e) => Stop();

    private void Ctor(IObjectInstatiator instantiator) => this.instantiator = instantiator;
}
