using System.Numerics;
using Engine;

namespace VornEngine;

/// <summary>One text that springs from a point of the scene, flies in a bow over the screen and fades.</summary>
public abstract class CFloatingTextPartBase : Component
{
    private const float PixelsPerUnit = 100;

    /// <summary>Of its life. Later it has nearly faded.</summary>
    private const float ReadableLife = 0.8f;

    /// <summary>Between two texts, in units of the canvas.</summary>
    private const float Gap = 2;

    /// <summary>Seconds between two looks at where texts will be.</summary>
    private const float LookStep = 0.1f;

    private static readonly Vector3 OutOfSight = new(0, -999999, 0);

    /// <summary>How visible it is from the start of its life (0) to the end (1).</summary>
    [Authored] private Curve alphaAnimCurve = new(new Vector2(0, 1), new Vector2(0.6f, 1), new Vector2(1, 0));

    [Authored] private Label text = null!;
    [Authored] private CAnimDataSetup animSetup = new();

    private CFloatingTextControllerBase controller = null!;
    private Vector3 targetPos;
    private SAnimData currentAnimData;
    private float startTime;

    /// <summary>How much higher than usual it flies, in units of the canvas.</summary>
    private float lift;

    /// <summary>Its kind; each has a template of its own.</summary>
    public abstract int Id { get; }

    protected Label Text => text;

    /// <summary>For scenes that are drawn smaller than the screen.</summary>
    protected virtual float downsample => 1;

    /// <summary>Draws its flight, which stays the same for every use.</summary>
    public virtual void Init(CFloatingTextControllerBase pController)
    {
        controller = pController;
        currentAnimData = animSetup.Draw();
    }

    public void Invoke(string pText, Vector3 pPosition, float currentTime)
    {
        Transform.SetLast();
        targetPos = pPosition;
        text.Text = pText;
        (startTime, lift) = (currentTime, 0);
        CustomLateUpdate(currentTime);
        SetActive(true);
    }

    public bool IsRunning(float currentTime) => currentTime - startTime < currentAnimData.animLenght;

    public void SetActive(bool pState) => Object.SetActive(pState);

    public void CustomLateUpdate(float currentTime)
    {
        var place = FindPlace(currentTime);
        if (place.Z <= 0)
        {
            Transform.Position = OutOfSight;
            return;
        }

        SetAlpha(alphaAnimCurve.Evaluate((currentTime - startTime) / currentAnimData.animLenght));
        Transform.Position = place;
    }

    /// <summary>Flies higher if it would cover the other one on its way, and then so high that it never comes below it.</summary>
    /// <returns>Whether it has to.</returns>
    public bool TryRiseAbove(CFloatingTextPartBase other)
    {
        var end = Math.Min(startTime + currentAnimData.animLenght * ReadableLife, other.startTime + other.currentAnimData.animLenght * ReadableLife);
        var (width, height) = ((text.PreferredWidth + other.text.PreferredWidth) / 2, (text.PreferredHeight + other.text.PreferredHeight) / 2);
        var (covers, rise) = (false, 0f);
        for (var time = startTime; time < end; time += LookStep)
        {
            var distance = (FindPlace(time) - other.FindPlace(time)) / controller.Canvas.ScaleFactor;
            if (Math.Abs(distance.X) >= width)
                continue;

            covers |= Math.Abs(distance.Y) < height;
            rise = Math.Max(rise, height + Gap - distance.Y);
        }
        lift += covers ? rise : 0;
        return covers;
    }

    protected virtual void SetAlpha(float alpha) => text.Alpha = alpha;

    public static Vector3 GetPosOnParabola(SAnimData pData, float pTime) =>
        pData.velocity * pTime + Vector3.UnitY * (pData.acceleration * pTime * pTime / 2);

    private Vector3 FindPlace(float time) => controller.Camera.WorldToScreen(targetPos) * downsample +
        (GetPosOnParabola(currentAnimData, time - startTime) * PixelsPerUnit + Vector3.UnitY * lift) * controller.Canvas.ScaleFactor;
}
