using System.Numerics;
using Engine;
using VornEngine;
using Vector = Engine.Vector;

namespace Client;

/// <summary>Where the fighter goes and how it looks while it does something.</summary>
public sealed partial class CGameAgent
{
    /// <summary>Units in a second, in a fight.</summary>
    private const float CharacterSpeed = 8;

    private const float CharacterRotationSpeed = 20;

    /// <summary>Between two rounds.</summary>
    private const float IntermezzoCharacterSpeed = 10;

    private const float IntermezzoRotationSpeed = 4;
    private const float IntermezzoRunMultiplicator = 1.25f;

    /// <summary>Turns on the spot. A direction without length would never be reached, so it counts as reached at once.</summary>
    public void RotateTo(Vector3 direction, Action? onDone)
    {
        StartRun(1);
        var normalized = Vector.Normalized(direction);
        if (normalized == Vector3.Zero)
            onDone?.Invoke();
        else
            MovementController.AddRotationMovement(Transform, normalized, CharacterRotationSpeed, onDone);
    }

    public void RotateForward(Action? onDone) => RotateTo(CombatPosition!.Forward, onDone);

    /// <summary>Runs to the next station of the party's way.</summary>
    public void MoveToPosition(Transform target, Action onDone, float delay)
    {
        StartRun(IntermezzoRunMultiplicator);
        var direction = Vector.Normalized(target.Position - Transform.Position);
        MovementController.AddSimpleMovement(Transform, [Transform, target], IntermezzoCharacterSpeed, Arrive, delay, rotate: false);
        if (direction != Vector3.Zero)
            MovementController.AddRotationMovement(Transform, direction, IntermezzoRotationSpeed, null, delay);

        void Arrive()
        {
            Idle();
            onDone();
        }
    }

    /// <summary>Goes to another place of the formation, around the fighter who comes from there, if there is one.</summary>
    public void SwitchPosition(CCombatPosition position, Action? onDone)
    {
        StartRun(1);
        var from = CombatPosition!.CharacterPosition.Transform;
        var to = position.CharacterPosition.Transform;
        if (position.CurrentAgent is { HpController.IsDead: false } && CombatPosition.GetSwapWith(position)?.GetWaypoint(CombatPosition) is { } middle)
            MovementController.AddCurvedMovement(Transform, [from, middle.Transform, to], CharacterSpeed, onDone);
        else
            MovementController.AddSimpleMovement(Transform, [from, to], CharacterSpeed, onDone, rotate: true);
    }

    /// <summary>Runs up to whoever stands there.</summary>
    public void RunToPosition(CCombatPosition position, Action? onDone) => RunAlong(GetWayTo(position), onDone);

    public void ReturnFromPosition(CCombatPosition position, Action? onDone)
    {
        var way = GetWayTo(position);
        Array.Reverse(way);
        RunAlong(way, onDone);
    }

    /// <summary>Vanishes and appears at another place.</summary>
    public void DissolveTeleportToPosition(CCombatPosition position) => DissolveController.DissolveUndissolve(() =>
    {
        Transform.Position = position.CharacterPosition.Position;
        SetPosition(position, setNewOriginal: false);
    });

    public void Idle() => Animator?.StopRun(Model!);

    /// <summary>Seconds that the clip takes, as of all that follow.</summary>
    public float Hit()
    {
        Animator?.Hit(Model!);
        return Animator?.GetHitLength(Model!) ?? 0;
    }

    public float Death()
    {
        Model!.SetDeathActive(true);
        MovementController.StopAllMovement(Transform);
        Animator?.Death(Model);
        Model.SetCollidersActive(false);
        CombatPosition?.RefreshCollider();
        return Animator?.GetDeathLength(Model) ?? 0;
    }

    public void Revive()
    {
        Model!.SetDeathActive(false);
        Model.SetCollidersActive(true);
        CombatPosition?.RefreshCollider();
        Animator?.Revive(Model);
    }

    public void Stun() => Animator?.Stun(Model!);

    public void StopStun() => Animator?.StopStun(Model!);

    public float Taunt()
    {
        Model!.SetTauntActive(true);
        return Animator?.Taunt(Model) ?? 0;
    }

    /// <summary>Holds the first pose of the taunt until <see cref="Taunt"/>.</summary>
    public void PrepareTaunt() => Animator?.PrepareTaunt(Model!);

    public void Celebrate() => Animator?.Celebrate(Model!);

    /// <param name="onEvent">Called at the moment of the clip in which the skill acts.</param>
    public float Use(CAnimationConfig? animationConfig, Action onEvent, bool activateTrails)
    {
        Model!.SetTrailsActive(activateTrails);
        Model.Events.UseTick.AddListener(onEvent);
        return animationConfig == null ? 0 : Animator?.Use(Model, animationConfig) ?? 0;
    }

    public void DisableTrails() => Model!.SetTrailsActive(false);

    public void ClearUse() => Model?.Events.UseTick.RemoveAllListeners();

    /// <summary>What a part of a boss does while the boss uses its skill of this number.</summary>
    public void IndexedAnimation(int index)
    {
        var animations = Model!.AnimationGroup?.IndexedAnimations ?? [];
        if (index < animations.Length)
            Animator?.Use(Model, animations[index]);
        else
            CDebug.LogError($"Animation group does not have index {index}!", ELogCategory.Harlo, this);
    }

    /// <summary>A boss shows its second form.</summary>
    public void SetAlternativeAnimationGroup()
    {
        Model!.SetAlternative(true);
        if (DataController.Hero.ModelConfig is not CSpecialCharacterModelConfig special)
        {
            CDebug.LogError("Character does not have alternative animation group!", ELogCategory.Harlo, this);
            return;
        }

        SetAnimationGroup(special.AlternativeAnimationConfig);
        foreach (var skill in SkillController.Skills)
            skill.SetAlternativeAnimation();
    }

    private Transform[] GetWayTo(CCombatPosition position) =>
    [
        CombatPosition!.CharacterPosition.Transform,
        CombatPosition.CharacterMovePosition.Transform,
        position.CharacterMovePosition.Transform,
        position.CharacterAttackPosition.Transform,
    ];

    private void RunAlong(Transform[] way, Action? onDone)
    {
        StartRun(1);
        MovementController.AddCurvedMovement(Transform, way, CharacterSpeed, onDone);
    }

    private void StartRun(float multiplicator)
    {
        Animator?.Run(Model!);
        Animator?.SetRunMultiplicator(Model!, multiplicator);
    }
}
