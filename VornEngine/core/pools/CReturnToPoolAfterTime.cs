using Engine;

namespace VornEngine;

/// <summary>Gives its object back to the pool some time after it was taken out.</summary>
public class CReturnToPoolAfterTime : Component, IPoolable
{
    /// <summary>In seconds of the scene.</summary>
    [Authored] private float destroyDelay = 3;

    /// <summary>Whether the object also moves back below its pool.</summary>
    [Authored] private bool returnToParent;

    private float destroyTime;
    private CPoolIdBase? poolId;

    /// <summary>Starts the time.</summary>
    public void Init() => destroyTime = Time.SceneNow + destroyDelay;

    public void SetDeatroyDelay(float seconds) => destroyDelay = seconds;

    public void SetEnabled(bool state) => Enabled = state;

    /// <summary>Lets the object stay as long as its longest effect plays, if it has one.</summary>
    public void RefreshDuration() => destroyDelay = GetLongestParticleDuration() ?? destroyDelay;

    public float? GetLongestParticleDuration()
    {
        var effects = Object.GetAllInChildren<ParticleSystem>(inactive: true);
        return effects.Length == 0 ? null : effects.Max(effect => effect.Duration);
    }

    public virtual void OnPoolInit() => poolId = Object.Get<CPoolIdBase>();

    public virtual void OnGetFromPool() => Init();

    public void OnReturnToPool() => Enabled = true;

    public virtual void DestroyObject() => poolId?.ReturnToPool(returnToParent);

    protected override void OnUpdate()
    {
        if (destroyTime < Time.SceneNow)
            DestroyObject();
    }
}
