/*
 * Gives a menu hero its own clips and plays its two gestures with their sound. SetAnimator has to
 * come first: it overrides the slots of TargetAnimator with the clips of the model's animation
 * group and files the audio of the two gestures by name. Special and LevelUp then set the trigger
 * and choose the audio preset of the same name.
 */
using Engine;

namespace Client;

/// <summary>Moves the heroes that menus show.</summary>
public sealed class CMenuAnimatorController : CAnimatorController
{
    /// <summary>
    /// One name serves as override slot, trigger and audio key, so all three uses change together.
    /// </summary>
    private const string SpecialName = "Special";
    private const string LevelUpName = "LevelUp";

    private static readonly int SpecialHash = Animator.Hash(SpecialName);
    private static readonly int LevelUpHash = Animator.Hash(LevelUpName);

    public override void SetAnimator(CCharacterModel model)
    {
        // A model that lacks an animator or an animation group keeps what it has.
        if (model is not { Animator: { } animator, AnimationGroup: { } group })
            return;

        animator.Controller = new AnimatorOverride(TargetAnimator)
        {
            [IdleSlot] = group.IdleAnimation?.LoadedAnimation,
            [RunSlot] = group.RunAnimation?.LoadedAnimation,
            [SpecialName] = group.SpecialAnimation?.LoadedAnimation,
            [LevelUpName] = group.LevelUpAnimation?.LoadedAnimation,
        };
        SetAudio(model, SpecialName, group.SpecialAnimation);
        SetAudio(model, LevelUpName, group.LevelUpAnimation);
    }

    /// <summary>The hero shows what is special about it.</summary>
    public void Special(CCharacterModel model)
    {
        model.Animator?.SetTrigger(SpecialHash);
        SetAudioPreset(model, SpecialName);
    }

    public void LevelUp(CCharacterModel model)
    {
        model.Animator?.SetTrigger(LevelUpHash);
        SetAudioPreset(model, LevelUpName);
    }
}
