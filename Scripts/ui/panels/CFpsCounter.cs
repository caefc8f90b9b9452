/*
 * Averages the frame time and writes it to a label as milliseconds and frames per second. Ctor
 * follows the ShowFps setting and applies its present value through SetEnable. The averaging goes
 * on while the label is off.
 */
using System.Globalization;
using Engine;
using VornEngine;

namespace Client;

/// <summary>Shows how many pictures a second the game draws, if the player wants to know.</summary>
public sealed class CFpsCounter : Component
{
    private const float Smoothing = 0.1f;
    private const float SmallestChange = 0.5f;
    private const int FramesBetweenTexts = 5;
    private const float FirstDeltaTime = 1 / 60f;

    private CSettings settings = null!;

    /// <summary>As it was last shown.</summary>
    private float currentVal;

    /// <summary>The smoothed time of a frame in seconds.</summary>
    private float deltaTime = FirstDeltaTime;

    [Authored] private LayoutGroup layoutGroup = null!;
    [Authored] private Label fpsText = null!;

    public void SetEnable(bool isOn)
    {
        fpsText.Enabled = isOn;
        // Gives the label a text at once, 16.7 ms, until OnUpdate writes a measured one.
        if (isOn)
            Show(FirstDeltaTime);
        layoutGroup.SingleFrameRefresh();
    }

    protected override void OnUpdate()
    {
        // Moves a tenth of the way to the newest frame: from 16.7 ms, one frame of 116.7 ms gives
        // 26.7 ms, about 37 fps.
        deltaTime += (Time.UnscaledDelta - deltaTime) * Smoothing;
        if (fpsText.Enabled && Time.Frame % FramesBetweenTexts == 0 && CMath.Abs(1 / deltaTime - currentVal) >= SmallestChange)
            Show(deltaTime);
    }

    private void Ctor(CSettings settings)
    {
        this.settings = settings;
        Listen(settings.ShowFps.OnChanged, SetEnable);
        SetEnable(settings.ShowFps.Value);
    }

    private void Show(float seconds)
    {
        currentVal = 1 / seconds;
        // Without a positive target rate the screen's own rate is shown.
        var target = App.TargetFrameRate > 0 ? App.TargetFrameRate : Screen.RefreshRate;
        fpsText.Text = string.Create(CultureInfo.InvariantCulture, $"{seconds * 1000:0.0} ms ({currentVal:0.} fps) / {target}");
    }
}
