/*
 * Moves and animates the hero that a menu shows, by two means that don't wait for each other. A
 * run is a value in a field, which OnUpdate advances frame by frame until the hero arrives; a
 * dissolve or its reverse is a routine that holds one effect on the model for a fixed time. Each
 * reports its end through a callback, on which CHeroStage relies to take the hero away or to turn
 * it to the player. Setup clears both before it puts on the next figure, and their callbacks are
 * then dropped uncalled.
 */
using System.Collections;
using System.Numerics;
using Engine;

namespace Client;

/// <summary>Carries the hero that a menu shows.</summary>
public sealed class CMenuAgent : CAgent
{
    private const float DissolveSeconds = 0.3f;

    /// <summary>In units a second.</summary>
    private const float RunSpeed = 5;

    private CAudioController audioController = null!;
    private Routine? dissolve;
    private SRun? run;

    private new CMenuAnimatorController? Animator => base.Animator as CMenuAnimatorController;

    private void Ctor(CAudioController audioController) => this.audioController = audioController;

    /// <summary>Wears the figure of a hero in place of the last one.</summary>
    public void Setup(CCharacterModelConfig characterConfig, CMenuAnimatorController animatorController)
    {
        Clear();
        base.Setup(characterConfig, animatorController);
    }

    public void SpecialIdle()
    {
        if (Model != null)
            Animator?.Special(Model);
    }

    public void LevelUp()
    {
        if (Model != null)
            Animator?.LevelUp(Model);
    }

    /// <summary>Runs in and shows off.</summary>
    public void Run(Vector3 from, Vector3 to, Action? onDone)
    {
        // Ten units at a speed of 5 take 2 seconds. A run still under way is replaced, and its
        // callback is not called.
        run = new SRun(from, to, Vector3.Distance(from, to) / RunSpeed, onDone);
        Transform.Position = from;
        if (Engine.Vector.Normalized(to - from) is var direction && direction != default)
            Transform.Rotation = Rotations.Look(direction);
        if (Model != null)
            Animator?.Run(Model);
    }

    /// <summary>Crumbles to nothing.</summary>
    /// <param name="onComplete">Not called if something else begins before.</param>
    public void Dissolve(Action? onComplete) => StartDissolve(static (model, isOn) => model.Dissolve(isOn), onComplete);

    /// <summary>Comes back out of nothing.</summary>
    /// <inheritdoc cref="Dissolve"/>
    public void Undissolve(Action? onComplete) => StartDissolve(static (model, isOn) => model.Undissolve(isOn), onComplete);

    public override void Clear()
    {
        StopDissolve();
        run = null;
        base.Clear();
    }

    protected override void OnUpdate()
    {
        if (run is not { } way)
            return;

        // The pattern gave a copy of the struct, so the time has to be written back or the hero
        // would never advance.
        way.Seconds += Time.Delta;
        run = way;
        Transform.Position = way.Place;
        if (way.Seconds < way.ExpectedSeconds)
            return;

        // Emptied before the callback, which may then start another run without losing it.
        run = null;
        if (Model != null)
            Animator?.StopRun(Model);
        SpecialIdle();
        way.OnDone?.Invoke();
    }

    private void StartDissolve(Action<CCharacterModel, bool> effect, Action? onComplete)
    {
        StopDissolve();
        dissolve = Run(PlayDissolve(effect, onComplete));
        audioController.PlayClip(EAudioClipId.Ui_HeroParticle);
    }

    private IEnumerator PlayDissolve(Action<CCharacterModel, bool> effect, Action? onComplete)
    {
        if (Model != null)
            effect(Model, true);
        yield return Wait.Seconds(DissolveSeconds);

        // Forgotten first, so that a callback which clears the agent or starts another effect
        // doesn't stop the very routine that is calling it.
        dissolve = null;
        if (Model != null)
            effect(Model, false);
        onComplete?.Invoke();
    }

    private void StopDissolve()
    {
        if (dissolve == null)
            return;

        Stop(dissolve);
        dissolve = null;
        // The stopped routine no longer reaches its own switching off, and which effect it played
        // is not kept, so both are ended.
        Model?.Dissolve(false);
        Model?.Undissolve(false);
    }

    /// <summary>A way that the hero runs.</summary>
    private record struct SRun(Vector3 From, Vector3 To, float ExpectedSeconds, Action? OnDone)
    {
        /// <summary>
        /// May exceed ExpectedSeconds in the last frame; Place then gives the end point.
        /// </summary>
        public float Seconds;

        /// <summary>A way of no length ends at once.</summary>
        public readonly Vector3 Place => Seconds >= ExpectedSeconds ? To : Vector3.Lerp(From, To, Seconds / ExpectedSeconds);
    }
}
