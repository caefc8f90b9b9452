/*
 * Picks a crosshair by its type number and animates it. Init fills the lookup once, from OnCreate
 * or from an earlier EnableCrosshair. The setters only store targets for size, colour and alpha;
 * OnLateUpdate moves the current values towards them and passes these to the active crosshair.
 * Hiding takes effect at once, while showing is refused as long as a blocker is held.
 */
using Engine;

namespace VornEngine;

/// <summary>Shows the crosshair of the weapon in hand, unless something forbids it.</summary>
public class CCrosshairControllerBase : Component
{
    private const float ColorSpeed = 5, AlphaSpeed = 3;

    private readonly Dictionary<int, CCrosshairBase> crosshairsDb = new(new IntDictionaryComparer());
    /// <summary>
    /// Being a set, it holds a blocker once however often it is added, so one removal with an equal
    /// object lifts it.
    /// </summary>
    private readonly HashSet<object> crosshairBlockers = [];
    private bool isInited;
    private float targetSize, currentSize, targetAlpha, currentAlpha;
    private Color targetColor = Color.White;
    private Color currentColor;

    [Authored] private CCrosshairBase[] crosshairs = [];
    [Authored] private float lerpSpeed = 7;
    [Authored] private float maxRecoil = 25;
    [Authored] private float sizeModificator = 1;

    /// <summary>None before one was enabled.</summary>
    public CCrosshairBase? CurrentActive { get; private set; }

    /// <summary>An unknown type hides the crosshair.</summary>
    public void EnableCrosshair(int type)
    {
        Init();
        CurrentActive?.SetActiveState(false);
        if (!crosshairsDb.TryGetValue(type, out var crosshair))
            return;

        CurrentActive = crosshair;
        SetCrossharActive(true);
    }

    /// <summary>
    /// With the default settings a spread of 30 is cut to 25.
    /// </summary>
    public void SetSpread(float spread) => targetSize = CMath.Clamp(sizeModificator * spread, 0, maxRecoil);

    public void SetColor(Color color) => targetColor = color;

    /// <summary>
    /// The target alpha starts at 0, so the alpha passed to the parts stays 0 until this is called
    /// with true.
    /// </summary>
    public void EnableSpecialGraphics(bool state) => targetAlpha = state ? 1 : 0;

    /// <summary>The crosshair comes back when nobody forbids it any more.</summary>
    public void SetCanActivate(bool state, object blocker)
    {
        if (state)
            crosshairBlockers.Remove(blocker);
        else
            crosshairBlockers.Add(blocker);
        // With two blockers held, removing one leaves a count of 1, so the crosshair stays hidden.
        SetCrossharActive(crosshairBlockers.Count == 0);
    }

    public virtual void SetCrossharActive(bool state)
    {
        if (!state || crosshairBlockers.Count == 0)
            CurrentActive?.SetActiveState(state);
    }

    public void LogBlockers()
    {
        foreach (var blocker in crosshairBlockers)
            EngineLog.Write(LogType.Log, $"{blocker}");
    }

    protected override void OnCreate()
    {
        if (crosshairs.Length == 0)
            CEngineDebug.LogError("Je nunté vyplnit alespon jeden crosshair - CCrosshairDefault", this);
        Init();
    }

    protected override void OnLateUpdate()
    {
        // Size is eased even with no crosshair active, so one that is enabled later starts from an
        // up-to-date size.
        currentSize = CMath.Lerp(currentSize, targetSize, Time.Delta * lerpSpeed);
        if (CurrentActive == null)
            return;

        currentColor = Color.Lerp(currentColor, targetColor, CMath.Clamp01(Time.Delta * ColorSpeed));
        currentAlpha = CMath.Lerp(currentAlpha, targetAlpha, Time.Delta * AlphaSpeed);
        CurrentActive.Refresh(currentSize, currentColor, currentAlpha);
    }

    private void Init()
    {
        if (isInited)
            return;

        isInited = true;
        foreach (var crosshair in crosshairs)
        {
            crosshair.Init();
            // Type numbers must be unique among the crosshairs, since Add throws on a key that is
            // already there.
            crosshairsDb.Add(crosshair.GetCrosshairType(), crosshair);
        }
    }
}
