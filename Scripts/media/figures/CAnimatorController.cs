using System.Globalization;
using Engine;

namespace Client;

/// <summary>Moves the figures of a scene. They share one set of states, in which each plays clips of its own.</summary>
public abstract class CAnimatorController : Component
{
    protected const string IdleSlot = "Idle";
    protected const string RunSlot = "Run";

    private static readonly int RunId = Animator.Hash("Run");
    private static readonly int SpeedMultiplierId = Animator.Hash("SpeedMultiplier");
    private static readonly int RunMultiplierId = Animator.Hash("RunMultiplier");

    [Authored] private AnimatorController targetAnimator = null!;

    public AnimatorController TargetAnimator => targetAnimator;

    /// <summary>Gives the figure the clips of its animation group.</summary>
    public abstract void SetAnimator(CCharacterModel model);

    public void Run(CCharacterModel model) => model.Animator?.SetBool(RunId, true);

    public void StopRun(CCharacterModel model) => model.Animator?.SetBool(RunId, false);

    public void SetRunMultiplicator(CCharacterModel model, float speed)
    {
        model.RunMultiplicator = speed;
        model.Animator?.SetFloat(RunMultiplierId, model.Animator.GetFloat(SpeedMultiplierId) * speed);
    }

    /// <summary>The game's speed; 0 while it is paused.</summary>
    public void SetSpeedMultiplicator(CCharacterModel model, float speed)
    {
        model.Animator?.SetFloat(SpeedMultiplierId, speed);
        SetRunMultiplicator(model, model.RunMultiplicator);
    }

    /// <summary>Lets the movement of that name be heard.</summary>
    public void SetAudio(CCharacterModel model, string key, CAnimationConfig? config)
    {
        var audios = (config as CAudioAnimationConfig)?.Audios ?? [];
        for (var i = 0; i < audios.Length; i++)
            model.AnimationAudios[NameOf(key, i)] = audios[i];

        // The last movement of that name may have had more sounds, which are none of this one's.
        for (var i = audios.Length; model.AnimationAudios.Remove(NameOf(key, i)); i++)
        {
        }
    }

    public void SetAudioPreset(CCharacterModel model, string key) => model.AudioPreset = key;

    private static string NameOf(string key, int index) => key + index.ToString(CultureInfo.InvariantCulture);
}
