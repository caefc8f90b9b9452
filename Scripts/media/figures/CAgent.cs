/*
 * Puts a pooled character model on an agent and gives it back. Setup takes the model from its
 * pool, places it under the agent, and connects its animations, speed and steps. Clear undoes
 * this, also when the agent itself returns to its pool. After Clear, Model and Animator are null
 * until the next Setup.
 */
using System.Numerics;
using Engine;
using VornEngine;

namespace Client;

/// <summary>Carries a figure: a fighter in a fight, a hero on a menu.</summary>
public abstract class CAgent : Component, IPoolable
{
    [Authored] private CAgentPoolId poolId = null!;

    public CCharacterModel? Model { get; private set; }
    public CAnimatorController? Animator { get; private set; }
    public CPoolManager PoolManager { get; private set; } = null!;
    public CTimeController TimeController { get; private set; } = null!;
    public CStepAudioHolder StepAudioHolder { get; private set; } = null!;

    /// <summary>The hero's own steps; none for those that sound like the ground.</summary>
    public CAudioGroupConfig? overrideSteps { get; private set; }

    private void Ctor(CPoolManager poolManager, CTimeController timeController, CStepAudioHolder stepAudioHolder)
    {
        PoolManager = poolManager;
        TimeController = timeController;
        StepAudioHolder = stepAudioHolder;
        Listen(timeController.OnTimescaleChange, SetTimeScale);
    }

    public virtual void OnPoolInit()
    {
    }

    public virtual void OnGetFromPool()
    {
    }

    /// <summary>
    /// Clearing here also covers a pool that takes the agent back by itself, without ReturnToPool
    /// being called on it.
    /// </summary>
    public virtual void OnReturnToPool() => Clear();

    public void Setup(CCharacterModelConfig characterConfig, CAnimatorController animatorController)
    {
        // Set first, because SetAnimationGroup and SetTimeScale below work through it.
        Animator = animatorController;
        overrideSteps = characterConfig.OverrideStepAudio;
        Model = PoolManager.Get<CCharacterModel>((int)characterConfig.Id)!;
        Model.Reset();
        Model.Transform.SetParent(Transform, keepWorld: false);
        Model.Transform.LocalPosition = default;
        Model.Transform.LocalRotation = Quaternion.Identity;
        SetAnimationGroup(characterConfig.AnimationConfig);
        Animator.SetRunMultiplicator(Model, 1);
        SetTimeScale();
        Model.Events.StepTick.AddListener(Step);
    }

    /// <summary>
    /// Call it only between Setup and Clear, since it needs both the model and the animator.
    /// </summary>
    public void SetAnimationGroup(CAnimationGroupConfig? group)
    {
        Model!.AnimationGroup = group;
        Animator!.SetAnimator(Model);
    }

    /// <summary>
    /// Ctor makes this listen to time scale changes, so it also runs while the agent has no model
    /// and then does nothing. Setup calls it too, because a new model would otherwise keep another
    /// speed until the next change.
    /// </summary>
    public void SetTimeScale()
    {
        if (Model != null)
            Animator?.SetSpeedMultiplicator(Model, TimeController.TimeScale);
    }

    /// <summary>Gives the figure back. A second call does nothing.</summary>
    public virtual void Clear()
    {
        Animator = null;
        overrideSteps = null;
        if (Model == null)
            return;

        // Stop listening before the model goes back: its next owner may be another agent, whose
        // steps would then be played by this one as well.
        Model.Events.StepTick.RemoveListener(Step);
        Model.ReturnToPool();
        Model = null;
    }

    /// <summary>A foot comes down.</summary>
    public void Step() => StepAudioHolder.PlayStep(overrideSteps);

    public void ReturnToPool() => poolId.ReturnToPool(true);
}
