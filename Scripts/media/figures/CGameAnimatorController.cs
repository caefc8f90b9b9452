/*
 * Drives the Animator of a fighter through states that all fighters share. SetAnimator comes
 * first, once the clips are loaded: it lays the model's own clips over the shared controller. The
 * other methods then set triggers and flags, and most also choose the AudioPreset, by which the
 * model's PlayAudio finds the sound for a moment marked in the clip. A model without an Animator
 * is passed over, and lengths are then 0.
 */
using Engine;

namespace Client;

/// <summary>Moves fighters. What gives a number tells how many seconds the clip takes.</summary>
public sealed class CGameAnimatorController : CAnimatorController
{
    /// <summary>
    /// Each of these keys serves as the name of an animator parameter, of a clip slot and of the
    /// model's sounds. Changing one must be matched in the shared controller.
    /// </summary>
    private const string HitKey = "Hit";
    private const string StunKey = "Stun";
    private const string DeathKey = "Death";
    private const string UseKey = "Use";
    private const string TauntKey = "Taunt";
    private const string CelebrateKey = "Celebrate";

    /// <summary>Into a taunt, where its first pose is reached.</summary>
    private const float TauntPoseSeconds = 0.11f;

    private static readonly int HitId = Animator.Hash(HitKey);
    private static readonly int StunId = Animator.Hash(StunKey);
    private static readonly int DeathId = Animator.Hash(DeathKey);
    private static readonly int UseId = Animator.Hash(UseKey);
    private static readonly int TauntId = Animator.Hash(TauntKey);
    private static readonly int ReviveId = Animator.Hash("Revive");
    private static readonly int CelebrateId = Animator.Hash(CelebrateKey);
    private static readonly int RunId = Animator.Hash(RunSlot);

    public override void SetAnimator(CCharacterModel model)
    {
        // Without an animator or a group the model keeps what it has.
        if (model is not { Animator: { } animator, AnimationGroup: { } group })
            return;

        // Every model gets an override of its own, so that Use can change a slot for one fighter
        // alone. LoadedAnimation is read here and now; a clip loaded later does not reach the
        // slot.
        var clips = new AnimatorOverride(TargetAnimator)
        {
            [IdleSlot] = group.IdleAnimation?.LoadedAnimation,
            [RunSlot] = group.RunAnimation?.LoadedAnimation,
            [HitKey] = group.HitAnimation?.LoadedAnimation,
            [StunKey] = group.StunAnimation?.LoadedAnimation,
            [DeathKey] = group.DeathAnimation?.LoadedAnimation,
            [CelebrateKey] = group.CelebrateAnimation?.LoadedAnimation,
        };
        // Called even when the movement is null, which removes the sounds that an earlier one left
        // under this key.
        SetAudio(model, HitKey, group.HitAnimation);
        SetAudio(model, DeathKey, group.DeathAnimation);
        SetAudio(model, CelebrateKey, group.CelebrateAnimation);
        // Taunt and PrepareTaunt test the same property, so a group without a taunt never triggers
        // the slot left unset here.
        if (group.TauntAnimation is { } taunt)
        {
            clips[TauntKey] = taunt.LoadedAnimation;
            SetAudio(model, TauntKey, taunt);
        }
        animator.Controller = clips;
        // A prepared taunt may have left the animator standing at speed 0.
        animator.Speed = 1;
    }

    /// <summary>
    /// A flag rather than a trigger: the stun lasts until StopStun takes it back.
    /// </summary>
    public void Stun(CCharacterModel model) => model.Animator?.SetBool(StunId, true);

    public void StopStun(CCharacterModel model) => model.Animator?.SetBool(StunId, false);

    public void Hit(CCharacterModel model)
    {
        model.Animator?.SetTrigger(HitId);
        SetAudioPreset(model, HitKey);
    }

    public float GetHitLength(CCharacterModel model) => LengthOf(model, HitKey);

    public void Death(CCharacterModel model)
    {
        // A hit still waiting is dropped, so that it cannot compete with the death.
        model.Animator?.ResetTrigger(HitId);
        model.Animator?.SetTrigger(DeathId);
        SetAudioPreset(model, DeathKey);
    }

    public float GetDeathLength(CCharacterModel model) => LengthOf(model, DeathKey);

    /// <summary>Goes on from the prepared pose, if there is one.</summary>
    public float Taunt(CCharacterModel model)
    {
        // Leaves before the preset is changed, so the sounds of the current movement go on.
        if (model.AnimationGroup?.TauntAnimation == null)
            return 0;

        // PrepareTaunt has already pulled the trigger, so here time only needs to run again; a
        // second trigger would ask for another taunt. The number returned is the whole clip's
        // length in both cases, the prepared 0.11 seconds included.
        if (model.TauntPrepared)
        {
            model.TauntPrepared = false;
            model.Animator?.Speed = 1;
        }
        else
        {
            model.Animator?.SetTrigger(TauntId);
        }
        SetAudioPreset(model, TauntKey);
        return LengthOf(model, TauntKey);
    }

    /// <summary>Holds the first pose of the taunt.</summary>
    public void PrepareTaunt(CCharacterModel model)
    {
        // A second call must not step the held pose any further.
        if (model.TauntPrepared || model.AnimationGroup?.TauntAnimation == null || model.Animator is not { } animator)
            return;

        model.TauntPrepared = true;
        // The order matters: the trigger asks for the taunt, the step carries the animator 0.11
        // seconds on into it, and only then does speed 0 hold the pose until Taunt.
        animator.SetTrigger(TauntId);
        animator.Step(TauntPoseSeconds);
        animator.Speed = 0;
    }

    public void Revive(CCharacterModel model) => model.Animator?.SetTrigger(ReviveId);

    public void Celebrate(CCharacterModel model)
    {
        model.Animator?.SetTrigger(CelebrateId);
        SetAudioPreset(model, CelebrateKey);
    }

    public float Use(CCharacterModel model, CAnimationConfig animationConfig)
    {
        // Only a model that went through SetAnimator has an override whose slot can be filled.
        if (model.Animator is not { Controller: AnimatorOverride clips } animator)
            return 0;

        animator.SetBool(RunId, false);
        // All skills share this one slot, so the clip has to be in it before the trigger is set
        // and before the length is read. SetAudio likewise swaps the sounds: after a skill with
        // three, one with a single sound keeps "Use0" and removes "Use1" and "Use2".
        clips[UseKey] = animationConfig.LoadedAnimation;
        SetAudio(model, UseKey, animationConfig);
        animator.SetTrigger(UseId);
        // A hit still waiting shall not break into the skill.
        animator.ResetTrigger(HitId);
        SetAudioPreset(model, UseKey);
        return LengthOf(model, UseKey);
    }

    /// <summary>
    /// The clip's own length, not adjusted for the animator's speed or its multipliers. An empty
    /// slot or another kind of controller gives 0.
    /// </summary>
    private static float LengthOf(CCharacterModel model, string slot) => (model.Animator?.Controller as AnimatorOverride)?[slot]?.Length ?? 0;
}
