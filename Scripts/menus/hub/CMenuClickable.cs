/*
 * Carries the id of the screen that a building leads to, and answers a press with sound and a
 * slight swelling. CMenuInputController calls StartFadeInEffect at the press and reads MenuId to
 * choose the screen; FadeOut brings the name back to its normal size.
 */
using System.Numerics;
using Engine;

namespace Client;

/// <summary>A building that leads to a screen. Its name swells while it is pressed.</summary>
public sealed class CMenuClickable : Component, ITargetable, IClickable, IPressFeedback
{
    private const float PressedScale = 1.04f;
    private const float SwellingSeconds = 0.1f;

    private CAudioController audioController = null!;

    [Authored] private EMenuId menuId;
    [Authored] private EAudioClipId onClickSfx;
    [Authored] private Transform tag = null!;

    public EMenuId MenuId => menuId;

    public void StartFadeInEffect()
    {
        if (onClickSfx != EAudioClipId.None)
            audioController.PlayClip(onClickSfx);
        Swell(PressedScale);
    }

    public void FadeOut() => Swell(1);

    private void Ctor(CAudioController audioController) => this.audioController = audioController;

    private void Swell(float scale)
    {
        // A release can come before the 0.1 seconds of swelling are over; without this, two tweens
        // would pull at the same scale.
        Tweens.KillAll(tag);
        Tweens.Scale(tag, new Vector3(scale), SwellingSeconds);
    }
}
