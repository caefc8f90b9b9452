/*
 * Steps an Image through the sprites in frames with one routine, which loops as long as isRunning
 * holds. OnStart fills the table of times and begins the first run; OnEnable leaves its first call
 * to OnStart and begins again from frame 0 on later ones. Stopping only clears the flag, so the
 * routine ends by itself once its present wait is over.
 */
using System.Collections;
using Engine;

namespace VornEngine;

/// <summary>Shows pictures one after another, again and again.</summary>
public sealed class CImageFramesAnimator : Component
{
    private readonly Dictionary<int, float> framesTime = [];
    private bool isRunning;
    private bool afterFirstStart;
    private int frameCount;
    private int currentFrame;
    private Routine? animation;

    [Authored] private Image image = null!;
    [Authored] private Sprite[] frames = [];

    /// <summary>Frames that stay for a time of their own.</summary>
    [Authored] private SFrameTime[] frameInfo = [];

    [Authored] private float frameDefaultTime = 0.1f;
    [Authored] private bool animateOnStart = true;

    public void StartAnimate()
    {
        if (isRunning)
            return;

        currentFrame = 0;
        isRunning = true;
        // A stopped animation waits out its last frame, and must not go on beside the new one.
        Stop(animation);
        animation = Run(Animate());
    }

    public void StopAnimate() => isRunning = false;

    protected override void OnStart()
    {
        frameCount = frames.Length;
        // Add throws on a repeated key, so each frameId may stand in frameInfo only once.
        foreach (var info in frameInfo)
            framesTime.Add(info.frameId, info.frameTime);
        if (animateOnStart)
            StartAnimate();
    }

    protected override void OnEnable()
    {
        if (afterFirstStart)
        {
            currentFrame = 0;
            StartAnimate();
        }
        afterFirstStart = true;
    }

    protected override void OnDisable() => isRunning = false;

    private IEnumerator Animate()
    {
        while (isRunning)
        {
            image.Sprite = frames[currentFrame];
            yield return Wait.Seconds(framesTime.GetValueOrDefault(currentFrame, frameDefaultTime));
            // Wraps around to the first picture: with 3 frames, 2 becomes (2 + 1) % 3 = 0.
            currentFrame = (currentFrame + 1) % frameCount;
        }
    }

    public struct SFrameTime
    {
        [Authored] public int frameId;

        /// <summary>In seconds.</summary>
        [Authored] public float frameTime;
    }
}
