using System.Numerics;
using Engine;

namespace VornEngine;

/// <summary>One text that springs from a point of the scene, flies in a bow over the screen and fades.</summary>
public abstract class CFloatingTextPartBase : Component
{
    private const float PixelsPerUnit = 100;

    private static readonly Vector3 OutOfSight = new(0, -999999, 0);

    /// <summary>How visible it is from the start of its life (0) to the end (1).</summary>
    [Authored] private Curve alphaAnimCurve = new(new Vector2(0, 1), new Vector2(0.6f, 1), new Vector2(1, 0));

    [Authored] private Label text = null!;
    [Authored] private CAnimDataSetup animSetup = new();

    private CFloatingTextControllerBase controller = null!;
    private Vector3 targetPos;
    private SAnimData currentAnimData;
    private float startTime;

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
        startTime = currentTime;
        CustomLateUpdate(currentTime);
        SetActive(true);
    }

    public bool IsRunning(float currentTime) => currentTime - startTime < currentAnimData.animLenght;

    public void SetActive(bool pState) => Object.SetActive(pState);

    public void CustomLateUpdate(float currentTime)
    {
        var point = controller.Camera.WorldToScreen(targetPos) * downsample;
        if (point.Z <= 0)
        {
            Transform.Position = OutOfSight;
            return;
        }

        var time = currentTime - startTime;
        text.Alpha = alphaAnimCurve.Evaluate(time / currentAnimData.animLenght);
        Transform.Position = point + GetPosOnParabola(currentAnimData, time) * (controller.Canvas.ScaleFactor * PixelsPerUnit);
    }

    public static Vector3 GetPosOnParabola(SAnimData pData, float pTime) =>
        pData.velocity * pTime + Vector3.UnitY * (pData.acceleration * pTime * pTime / 2);
}
