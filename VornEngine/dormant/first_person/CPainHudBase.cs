/*
 * Drives a flash image whose alpha grows with damage, and a pooled arrow for each inflictor.
 * HudDamageApply takes an arrow from the pool and files it under the inflictor's instance id. Each
 * late update turns, scales and fades the arrows; those that are over are first noted in
 * arrowsToRemove, then RemoveArrows puts them back into the pool and out of the dictionary.
 * HudDamageStop clears everything along the same path.
 */
using System.Numerics;
using Engine;

namespace VornEngine;

/// <summary>Shows a player who sees through somebody's eyes that it hurts, and from where: a red flash, and arrows that turn with the view.</summary>
public abstract class CPainHudBase : Component
{
    private const float InvisibleAlpha = 0.01f;
    private const float ArrowTurnSpeed = 5;

    private readonly Dictionary<int, SInflictor> inflictors = new(new IntDictionaryComparer());
    private readonly List<CArrow> freeArrows = [];
    /// <summary>
    /// Notes ended arrows while the dictionary is being enumerated, so that entries are taken out
    /// only after the loop. RemoveArrows leaves it empty for the next round.
    /// </summary>
    private readonly CStructNonAllocArray<SInflictorInfo> arrowsToRemove = new(15);
    private Color painColor = new(0.8f, 0, 0, 0);
    private readonly Color flashInvisibleColor = new(1, 0, 0, 0);
    private Color arrowColor = new(0.8f, 0, 0, 0);
    private bool doLowHealthPulseLoop;

    /// <summary>Alpha for each point of damage.</summary>
    [Authored] private float painIntensity = 0.2f;

    [Authored] private float painSpeed = 0.4f;
    [Authored] private Image? painImage;
    [Authored] private float arrowVisibleDuration = 1.5f;
    [Authored] private float arrowShakeDuration = 0.125f;

    /// <summary>Has an image somewhere in it.</summary>
    [Authored] private RectTransform arrowTemplate = null!;

    [Authored] private Transform arrowHolder = null!;
    [Authored] private int initialPoolSize = 5;

    /// <summary>How strong the pulse gets while little health is left.</summary>
    [Authored] private float lowHealthPushIntensityModificator = 1;

    /// <param name="inflictor">Whoever it comes from; a further hit does not renew its arrow.</param>
    /// <param name="damage">0 ends the flash.</param>
    public void HudDamageApply(Transform? inflictor, float damage, bool doBloodEffect)
    {
        // Hits add to the alpha that is still showing: with the default intensity, 2 points of
        // damage add 0.4.
        if (doBloodEffect)
            painColor = painColor with { A = damage == 0 ? 0 : painColor.A + painIntensity * damage };
        // GetArrow stands last because it takes an arrow out of the pool; called before the other
        // checks, it could take one that is never filed or returned.
        if (inflictor.Exists() && !inflictors.ContainsKey(inflictor!.InstanceId) && GetArrow() is { } arrow)
            inflictors.Add(inflictor.InstanceId, new SInflictor(inflictor, arrow, Time.Now));
    }

    /// <summary>Nothing shows any more.</summary>
    public void HudDamageStop()
    {
        (painColor, arrowColor) = (painColor with { A = 0 }, arrowColor with { A = 0 });
        foreach (var (id, inflictor) in inflictors)
        {
            // The image is made transparent before its arrow goes back to the pool.
            inflictor.Arrow.Image.Color = arrowColor;
            arrowsToRemove.Add(new SInflictorInfo(inflictor, id));
        }
        painImage?.Color = painColor;
        RemoveArrows();
    }

    public void SetLowHealthPulseLoop(bool state) => doLowHealthPulseLoop = state;

    protected override void OnCreate() => Init();

    protected override void OnLateUpdate()
    {
        foreach (var (id, inflictor) in inflictors)
            if (!TryShow(inflictor))
                arrowsToRemove.Add(new SInflictorInfo(inflictor, id));
        RemoveArrows();
        if (painImage != null)
            Flash(painImage);
    }

    /// <summary>From where directions are measured.</summary>
    protected abstract Transform GetActiveCamera();

    private void Init()
    {
        // The template itself becomes the first pooled arrow, and Put hides it.
        if (Wrap(arrowTemplate) is { } first)
            Put(first);
        // Stops at the first copy without an image; otherwise the pool would not grow and the loop
        // would not end.
        while (freeArrows.Count < initialPoolSize && MakeArrow() is { } arrow)
            Put(arrow);
    }

    private CArrow? GetArrow()
    {
        if (freeArrows.Count == 0)
            return MakeArrow();

        var arrow = freeArrows[0];
        freeArrows.RemoveAt(0);
        arrow.Angle = null;
        arrow.Rect.Object.SetActive(true);
        return arrow;
    }

    private CArrow? MakeArrow()
    {
        var copy = Objects.Copy(arrowTemplate, arrowHolder);
        // GetArrow hands out a fresh copy directly when the pool is empty, so it has to be active
        // already.
        copy.Object.SetActive(true);
        return Wrap(copy);
    }

    /// <summary>None without an image.</summary>
    private static CArrow? Wrap(RectTransform rect) => rect.Object.GetInChildren<Image>(inactive: true) is { } image ? new CArrow(rect, image) : null;

    private void Put(CArrow arrow)
    {
        // Without an old angle, the next use points straight at its inflictor instead of turning
        // there from the last one.
        arrow.Angle = null;
        arrow.Rect.Object.SetActive(false);
        freeArrows.Add(arrow);
    }

    /// <summary>
    /// Returns false once the inflictor is gone or inactive, or the time is up; the caller then
    /// retires the arrow.
    /// </summary>
    private bool TryShow(in SInflictor inflictor)
    {
        var elapsed = Time.Now - inflictor.DamageTime;
        if (!inflictor.Transform.Exists() || !inflictor.Transform.Object.ActiveInHierarchy || elapsed > arrowVisibleDuration)
            return false;

        // Fades in a straight line: with the default 1.5 seconds, alpha is 0.5 after 0.75 seconds.
        arrowColor = arrowColor with { A = (arrowVisibleDuration - elapsed) / arrowVisibleDuration };
        var direction = GetActiveCamera().InverseTransformPoint(inflictor.Transform.Position);
        // Height is ignored. An inflictor at local x 1 and z 0 gives 90 degrees, hence a z
        // rotation of -90.
        var angle = -CMath.Repeat(MathF.Atan2(direction.X, direction.Z) * CMath.Rad2Deg, 360);
        var arrow = inflictor.Arrow;
        // The first frame takes the angle as it is; later frames ease towards it the short way
        // round.
        arrow.Angle = arrow.Angle is { } shown ? CMath.LerpAngle(shown, angle, Time.Delta * ArrowTurnSpeed) : angle;
        // The scale starts at 2 and reaches 1 after arrowShakeDuration. Later the share is
        // negative, so the size holds only if CMath.Lerp limits it to 0.
        var swell = 1 + CMath.Lerp(0, 1, (arrowShakeDuration - elapsed) / arrowShakeDuration);
        arrow.Image.Transform.LocalScale = new Vector3(swell, swell, 1);
        arrow.Rect.LocalEuler = new Vector3(0, 0, arrow.Angle.Value);
        arrow.Image.Color = arrowColor;
        return true;
    }

    private void RemoveArrows()
    {
        for (var i = 0; i < arrowsToRemove.Count; i++)
        {
            Put(arrowsToRemove[i].Inflictor.Arrow);
            inflictors.Remove(arrowsToRemove[i].Id);
        }
        arrowsToRemove.Clear();
    }

    private void Flash(Image image)
    {
        // Easing only comes near 0, so a faint rest is cut to exactly 0. The pulse skips this, as
        // it has to rise from 0.
        if (painColor.A < InvisibleAlpha && !doLowHealthPulseLoop)
        {
            image.Color = painColor = painColor with { A = 0 };
            return;
        }

        // The pulse target climbs for one second and falls for the next; the shown colour follows
        // it at painSpeed and so lags behind.
        var target = doLowHealthPulseLoop ? painColor with { A = CMath.PingPong(Time.Now, 1) * lowHealthPushIntensityModificator } : flashInvisibleColor;
        painColor = Color.Lerp(painColor, target, CMath.Clamp01(Time.Delta * painSpeed));
        image.Color = painColor;
    }

    private readonly record struct SInflictor(Transform Transform, CArrow Arrow, float DamageTime);

    private readonly record struct SInflictorInfo(SInflictor Inflictor, int Id);

    private sealed class CArrow(RectTransform rect, Image image)
    {
        public RectTransform Rect { get; } = rect;
        public Image Image { get; } = image;

        /// <summary>None before it is shown.</summary>
        public float? Angle { get; set; }
    }
}
