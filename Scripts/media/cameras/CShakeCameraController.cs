using System.Collections;
using System.Numerics;
using Engine;

namespace Client;

/// <summary>Shakes its camera, ever stronger, until it stops at once.</summary>
public sealed class CShakeCameraController : Component
{
    private const float StraightenSeconds = 0.5f;

    [Authored] private RigCamera virtualCamera = null!;

    /// <summary>Seconds.</summary>
    [Authored] private float shakeTime = 1.2f;

    [Authored] private float shakeFrequency = 1;
    [Authored] private float startStrength = 1;
    [Authored] private float endStrength = 9;

    private NoiseProfile shakeSettings = NoiseProfile.Default;
    private Vector3 defaultRotationEulerAngles;
    private Routine? shake;
    private Tween? strengthTween;

    /// <summary>From now on the camera is still until somebody shakes it.</summary>
    public void Init()
    {
        defaultRotationEulerAngles = Transform.Euler;
        shakeSettings = virtualCamera.Noise?.Profile ?? shakeSettings;
        virtualCamera.RemoveNoise();
    }

    /// <summary>A shake that is running begins anew, and whoever waited for its end is not told.</summary>
    public void Shake(Action? onComplete)
    {
        Stop(shake);
        shake = Run(ShakeCamera(onComplete));
    }

    protected override void OnDestroy()
    {
        Tweens.KillAll(Transform);
        strengthTween?.Kill();
        Stop(shake);
    }

    private IEnumerator ShakeCamera(Action? onComplete)
    {
        Tweens.KillAll(Transform);
        strengthTween?.Kill();
        Tweens.Rotate(Transform, defaultRotationEulerAngles, StraightenSeconds, Turn.Local);
        var noise = virtualCamera.AddNoise();
        noise.Profile = shakeSettings;
        noise.Amplitude = 0;
        yield return null;

        (noise.Amplitude, noise.Frequency) = (startStrength, shakeFrequency);
        strengthTween = Tweens.To(() => noise.Amplitude, value => noise.Amplitude = value, endStrength, shakeTime);
        yield return Wait.Seconds(shakeTime);

        strengthTween.Kill();
        noise.Amplitude = 0;
        shake = null;
        onComplete?.Invoke();
    }
}
