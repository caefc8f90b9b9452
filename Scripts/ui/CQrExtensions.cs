using System.Collections;
using System.Globalization;
using System.Numerics;
using Engine;
using VornEngine;

namespace Client;

/// <summary>Short ways that the game's screens use all the time.</summary>
public static class CQrExtensions
{
    private static readonly List<UiHit> raycastResults = [];

    /// <summary>The default value for an empty sequence.</summary>
    public static T? SelectRandom<T>(this IEnumerable<T> sequence)
    {
        var items = sequence as IReadOnlyCollection<T> ?? [.. sequence];
        return items.Count == 0 ? default : items.ElementAt(SharedRandom.Range(0, items.Count));
    }

    public static bool IsPointerOverUIObject(this EventSystem eventSystem, Vector2 touchPosition)
    {
        eventSystem.RaycastAll(new PointerEvent { Position = touchPosition }, raycastResults);
        var isOver = raycastResults.Count > 0;
        raycastResults.Clear();
        return isOver;
    }

    /// <summary>Lays something on a canvas over a point that the camera sees.</summary>
    public static void SetCanvasPositionFromWorld(this RectTransform rectTransform, Camera camera, RectTransform canvasTransform, Vector3 worldPosition)
    {
        var point = camera.WorldToViewport(worldPosition);
        rectTransform.AnchoredPosition = (new Vector2(point.X, point.Y) - new Vector2(0.5f)) * canvasTransform.SizeDelta;
    }

    /// <summary>Counts up or down to a number.</summary>
    /// <param name="stringFormat">Takes the number as {0}.</param>
    public static Tween SetAnimatedNumberValue(
        this Label label, float startValue, float endValue, float duration, string stringFormat = "{0}", bool usePunchScale = false, Action? callback = null)
    {
        var value = startValue;
        var tween = Tweens.To(() => value, Show, endValue, duration).For(label).OnComplete(() =>
        {
            label.Transform.LocalScale = Vector3.One;
            callback?.Invoke();
        });
        if (usePunchScale)
            label.Transform.DoSmallPunchScaleXY(duration, false);
        return tween;

        void Show(float next)
        {
            value = next;
            label.Text = string.Format(CultureInfo.InvariantCulture, stringFormat, CFormatter.GetNumberShort(next));
        }
    }

    /// <inheritdoc cref="SetAnimatedNumberValue"/>
    public static void SetAnimatedIntValue(this Label label, int startValue, int endValue, float duration, Action? callback = null)
    {
        var value = startValue;
        Tweens.To(() => value, Show, endValue, duration).For(label).OnComplete(() => callback?.Invoke());

        void Show(int next)
        {
            value = next;
            label.Text = CFormatter.GetNumberShort((long)next);
        }
    }

    public static void SetAlpha(this Graphic image, float alpha) => image.Color = image.Color.WithAlpha(alpha);

    public static Vector3 SetY(this Vector3 vector, float value) => vector with { Y = value };

    /// <summary>What lies below a pixel of the screen; none where nothing does.</summary>
    public static RayHit? ScreenPointToRay(this Camera camera, Vector2 position, int layerMask, float maxDistance) =>
        Rays.Cast(camera.ScreenRay(position), maxDistance, layerMask, out var hit) ? hit : null;

    /// <summary>Places the children of a group anew, after which the group costs nothing again. A hidden one stays ready for when it appears.</summary>
    public static void SingleFrameRefresh(this LayoutGroup group)
    {
        group.Enabled = true;
        if (group.Object.ActiveInHierarchy)
            group.Run(DisableNextFrame(group));
    }

    /// <summary>An asset that two bundles want lies in the first of them.</summary>
    public static SBundleLink TrySetBundle(this SBundleLink link, int bundle)
    {
        link.BundleId = link.BundleId != 0 && bundle != 0 ? CMath.Min(link.BundleId, bundle) : bundle;
        return link;
    }

    /// <param name="conflictBundle">Takes what two bundles want, unless it comes after the asset's own.</param>
    public static SBundleLink TrySetBundle(this SBundleLink link, int bundle, int conflictBundle)
    {
        var isFree = link.BundleId == bundle || link.BundleId == 0 || bundle == 0;
        link.BundleId = isFree ? bundle : CMath.Min(link.BundleId, conflictBundle);
        return link;
    }

    private static IEnumerator DisableNextFrame(LayoutGroup group)
    {
        yield return null;
        group.Enabled = false;
    }
}
