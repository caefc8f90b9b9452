using System.Numerics;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

// What the player shall click. It is looked for in each frame: screens come later than their steps, and move.
public sealed partial class CQrTutorial
{
    /// <summary>Around the point at which something in the scene is clicked, in pixels of a screen that is 720 high.</summary>
    private const float SceneTargetSize = 48;

    private const float ReferenceHeight = 720;

    /// <summary>Several screens may offer one for the same step. The one that can be reached counts.</summary>
    private readonly Dictionary<ETutorialTaskId, List<Component>> buttons = [];

    private readonly Dictionary<ETutorialTaskId, ITargetable> targetables = [];
    private readonly List<UiHit> hits = [];
    private readonly PointerEvent pointer = new();

    /// <summary>The button or card with which the step is done.</summary>
    private Component? target;

    /// <summary>Where the player shall click, in pixels. None while that place is not there yet.</summary>
    public Rect? TargetArea { get; private set; }

    /// <summary>The button with which the task is done, as long as it belongs to it.</summary>
    public void AddDynamicTargetButton(ETutorialTaskId taskId, Button button) => AddTarget(taskId, button);

    public void RemoveDynamicTargetButton(ETutorialTaskId taskId, Button button) => RemoveTarget(taskId, button);

    /// <summary>Takes the place of the button that the task had before; none leaves it without one.</summary>
    public void SetDynamicTargetButton(ETutorialTaskId taskId, Button? button)
    {
        buttons.Remove(taskId);
        if (button != null)
            AddTarget(taskId, button);
    }

    public void AddTarget(ETutorialTaskId taskId, Component button)
    {
        if (!buttons.TryGetValue(taskId, out var targets))
            buttons.Add(taskId, targets = []);
        if (!targets.Contains(button))
            targets.Add(button);
    }

    public void RemoveTarget(ETutorialTaskId taskId, Component button) => buttons.GetValueOrDefault(taskId)?.Remove(button);

    /// <summary>The hero whom the player shall choose for the task.</summary>
    public void AddHeroCard(ETutorialTaskId taskId, CHeroCardButton card) => AddTarget(taskId, card);

    public void ClearHeroCards()
    {
        foreach (var targets in buttons.Values)
            targets.RemoveAll(target => target is CHeroCardButton);
    }

    /// <summary>Something in the scene. Whoever adds it says when the task is done.</summary>
    public void AddTargetable(ETutorialTaskId taskId, ITargetable targetable) => targetables[taskId] = targetable;

    public void RemoveTargetable(ETutorialTaskId taskId) => targetables.Remove(taskId);

    protected override void OnLateUpdate()
    {
        if (!IsActive)
            return;

        if (ActiveTask is { ShowArrow: true } task)
            RefreshTarget(task);
        Watch();
    }

    private void RefreshTarget(CQrTutorialTask task)
    {
        var old = TargetArea;
        if (task.IsSetToUiButton)
        {
            SetTarget(FindButton(task.Id));
            TargetArea = target == null ? null : ((RectTransform)target.Transform).WorldArea;
            background.LeaveOpen(TargetArea);
        }
        else
        {
            TargetArea = targetables.TryGetValue(task.Id, out var targetable) ? FindInScene(targetable) : null;
        }

        oracle.KeepClearOf(TargetArea);
        if (TargetArea is { } area)
            arrow.PointAt(area, IsLowOnCard(target));
        else if (old != null)
            arrow.Hide();
    }

    private Component? FindButton(ETutorialTaskId taskId)
    {
        if (buttons.TryGetValue(taskId, out var targets))
        {
            foreach (var button in targets)
            {
                if (!button.Exists() || !button.IsActiveAndEnabled || button.Object.Get<Selectable>() is { IsInteractable: false })
                    continue;
                if (IsReachable(button))
                    return button;
                BringIntoView((RectTransform)button.Transform);
            }
        }
        return null;
    }

    /// <summary>Above it stands what the card is about.</summary>
    private static bool IsLowOnCard(Component? button)
    {
        if (button?.Transform.Parent is not RectTransform card)
            return false;

        var (part, whole) = (((RectTransform)button.Transform).WorldArea, card.WorldArea);
        return whole.Width < part.Width * 2 && whole.Height > part.Height * 2 && part.Center.Y < whole.Center.Y;
    }

    /// <summary>A list may hide it, for instance when the window gets smaller, or the player has dragged it away.</summary>
    private static void BringIntoView(RectTransform button)
    {
        if (button.Object.GetInParents<ScrollView>() is not { } list)
            return;

        var (view, content, place) = ((list.Viewport ?? (RectTransform)list.Transform).WorldArea, list.Content.WorldArea, button.WorldArea.Center);
        list.NormalizedPosition = new Vector2(
            Find(list.NormalizedPosition.X, place.X, view.X, view.Right, content.X, content.Width - view.Width),
            Find(list.NormalizedPosition.Y, place.Y, view.Y, view.Top, content.Y, content.Height - view.Height));

        static float Find(float position, float place, float low, float high, float start, float hidden) =>
            hidden > 0 && (place < low || place >= high) ? Math.Clamp((place - start - (high - low) / 2) / hidden, 0, 1) : position;
    }

    /// <summary>Whether a click would really get there.</summary>
    private bool IsReachable(Component button)
    {
        LookAt(((RectTransform)button.Transform).WorldArea.Center);
        foreach (var hit in hits)
        {
            if (hit.Object.GetInParents<CQrTutorialBackground>() != null)
                continue;

            // The nearest one upwards takes the click.
            var at = hit.Object.Transform;
            while (at != null && at != button.Transform && at.Object.Get<Selectable>() == null)
                at = at.Parent;
            return at == button.Transform;
        }
        return false;
    }

    private void LookAt(Vector2 pixel)
    {
        pointer.Position = pixel;
        EventSystem.Current.RaycastAll(pointer, hits);
    }

    /// <summary>Null while something else is in the way.</summary>
    private Rect? FindInScene(ITargetable targetable)
    {
        if (!mainCamera.TryGetCamera(out var camera) || targetable is not Component component || !component.Exists() || !component.IsActiveAndEnabled)
            return null;

        var place = camera.WorldToScreen((targetable as IGameTargetable)?.ClickPosition ?? targetable.Transform.Position);
        var pixel = new Vector2(place.X, place.Y);
        if (place.Z <= 0 || !new Rect(0, 0, Screen.Width, Screen.Height).Contains(pixel))
            return null;

        LookAt(pixel);
        if (hits.Count > 0)
            return null;

        var size = new Vector2(SceneTargetSize * Screen.Height / ReferenceHeight);
        return Rect.FromCorners(pixel - size / 2, pixel + size / 2);
    }

    /// <summary>Clicks reach nothing but the step's target in the scene.</summary>
    private void LimitClicksToScene(ETutorialTaskId taskId)
    {
        if (!targetables.TryGetValue(taskId, out var targetable))
        {
            CDebug.LogError($"Nebyl nastaven Targetable pro {taskId}. Nastavene Targetables: {string.Join(", ", targetables.Keys)}", ELogCategory.Ventry);
            return;
        }

        background.Hide();
        inputController.DisableAllUiInputs();
        inputController.DisableAllClickTargetablesExcept(targetable);
    }

    /// <summary>A click that led on would have ended the step.</summary>
    private void OnSceneClicked(InputContext context)
    {
        if (ActiveTask is { ShowArrow: true, IsSetToUiButton: false })
            arrow.Jump();
    }

    private void SetTarget(Component? button)
    {
        if (target == button)
            return;

        ClickOf(target)?.Remove(SetActiveTaskDone);
        (target as CHeroCardButton)?.OnClicked.RemoveListener(OnCardClicked);
        target = button;
        if (ActiveTask is not { IsNotDoneOnClick: false })
            return;

        ClickOf(target)?.Add(SetActiveTaskDone);
        (target as CHeroCardButton)?.OnClicked.AddListener(OnCardClicked);
    }

    private static Signal? ClickOf(Component? button) => (button as Button)?.Click ?? (button as CQrTutorialButton)?.Click;

    private void ForgetTarget()
    {
        SetTarget(null);
        TargetArea = null;
        background.LeaveOpen(null);
        oracle.KeepClearOf(null);
        arrow.Hide();
    }

    private void OnCardClicked(CHeroCardButton card) => SetActiveTaskDone();
}
