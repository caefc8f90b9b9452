using Engine;
using VornEngine;

namespace Client;

/// <summary>
/// The body of a fighter, and the points where others meet it. This one has nothing to show yet: it stands still and makes no
/// sound, and all its movements take no time.
/// </summary>
public class CCharacterModel : Component, IPoolable
{
    [Authored] private CAnimatorEvents events = null!;
    [Authored] private CModelPoolId poolId = null!;

    /// <summary>Above the head.</summary>
    [Authored] private Transform? heroBarPosition;

    [Authored] private Transform? projectileStartPoint;
    [Authored] private Transform? projectileTargetPoint;

    /// <summary>Where the arrow points that shows the player whom to click.</summary>
    [Authored] private Transform? clickPointOverride;

    public CAnimatorEvents Events => events;
    public CAnimationGroupConfig? AnimationGroup { get; set; }
    public Transform HeroBarTransform => heroBarPosition ?? Transform;
    public Transform ProjectileStartPoint => projectileStartPoint ?? Transform;
    public Transform ProjectileTargetPoint => projectileTargetPoint ?? Transform;
    public Transform? ClickPointOverride => clickPointOverride;

    public virtual void OnPoolInit()
    {
    }

    public virtual void OnGetFromPool() => SetAlternative(false);

    public virtual void OnReturnToPool()
    {
    }

    /// <summary>Shows the second form of a boss, or the first one again.</summary>
    public virtual void SetAlternative(bool isAlternative)
    {
    }

    /// <summary>Forgets what the last fighter has left on it.</summary>
    public void Reset()
    {
    }

    public void Dissolve(bool isOn)
    {
    }

    public void Undissolve(bool isOn)
    {
    }

    public void SetDissolveDuration(float seconds)
    {
    }

    public void SetCollidersActive(bool isActive)
    {
    }

    public void SetTrailsActive(bool isActive)
    {
    }

    public void SetTauntActive(bool isActive)
    {
    }

    public void SetDeathActive(bool isActive)
    {
    }

    public void ReturnToPool() => poolId.ReturnToPool(true);
}
