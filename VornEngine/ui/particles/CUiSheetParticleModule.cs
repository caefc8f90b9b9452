using System.Collections;
using System.Numerics;
using Engine;

namespace VornEngine;

/// <summary>Sends particles from a point of the screen to something on it, and tells when each has arrived.</summary>
public class CUiSheetParticleModule : Component
{
    public readonly CEvent<SParticleModuleData> OnParticleFinished = new();

    private readonly List<CUiSheetParticle> freeParticles = [];
    private readonly List<SRunningParticle> runningParticles = [];
    private Routine? emitting;

    /// <summary>Lies inactive below the module, as its copies do.</summary>
    [Authored] private CUiSheetParticle template = null!;

    /// <summary>Otherwise it flies also while the game stands still.</summary>
    [Authored] private bool useTimescale;

    public bool BlendOutForced { get; private set; }

    private float Now => useTimescale ? Time.Now : Time.UnscaledNow;
    private float Delta => useTimescale ? Time.Delta : Time.UnscaledDelta;

    /// <param name="pOverTime">In seconds; 0 lets all start at once.</param>
    /// <param name="pStart">A place in the world, which on the screen's canvas is a pixel.</param>
    /// <param name="pOnEmitCompleted">Runs at each arrival.</param>
    /// <param name="pOnComplete">Runs when all have arrived.</param>
    public Guid Emit(int pCount, float pOverTime, Vector3 pStart, Transform? pEnd, Action<SParticleModuleData>? pOnEmitCompleted = null, Action<Guid>? pOnComplete = null)
    {
        BlendOutForced = false;
        var emission = new CActiveModule { TargetEmitCount = pCount, OnEmitComplete = pOnEmitCompleted, OnAllEmitsCompleted = pOnComplete };
        emitting = Run(EmitParticles(emission, pOverTime, pStart, pEnd));
        return emission.Guid;
    }

    /// <summary>Lets all particles vanish within so many seconds. They count as arrived.</summary>
    public void SetForcedBlendOut(float duration)
    {
        Stop(emitting);
        if (runningParticles.Count == 0)
            return;

        foreach (var running in runningParticles)
        {
            running.Particle.SetForceBlendOutTime(duration, Now);
            running.Module.TargetEmitCount = running.Module.CurrentSpawnedCount;
        }
        BlendOutForced = true;
    }

    /// <param name="pIncludeRunning">Also those that are in the air.</param>
    public void SetSprite(Sprite? pSprite, bool pIncludeRunning, bool pSetNativeSize)
    {
        template.SetSprite(pSprite, pSetNativeSize);
        foreach (var particle in freeParticles)
            particle.SetSprite(pSprite, pSetNativeSize);
        if (!pIncludeRunning)
            return;
        foreach (var running in runningParticles)
            running.Particle.SetSprite(pSprite, pSetNativeSize);
    }

    /// <summary>Above 1, the following flights take longer.</summary>
    public void SetMoveSpeedMod(float mod)
    {
        template.SetMoveSpeedMod(mod);
        foreach (var particle in freeParticles)
            particle.SetMoveSpeedMod(mod);
        foreach (var running in runningParticles)
            running.Particle.SetMoveSpeedMod(mod);
    }

    protected override void OnCreate() => template.SetActive(false);

    protected override void OnLateUpdate()
    {
        // Backwards, because whoever hears of an arrival may send more.
        for (var i = runningParticles.Count - 1; i >= 0; i--)
        {
            var (particle, module) = runningParticles[i];
            if (particle.UpdateParticle(Now, Delta))
                continue;

            runningParticles.RemoveAt(i);
            freeParticles.Add(particle);
            var data = new SParticleModuleData(module.Guid, ++module.CurrentFinishedCount);
            module.OnEmitComplete?.Invoke(data);
            OnParticleFinished.Invoke(data);
            if (module.CurrentFinishedCount >= module.TargetEmitCount)
                module.OnAllEmitsCompleted?.Invoke(module.Guid);
        }
    }

    protected override void OnDestroy() => OnParticleFinished.RemoveAllListeners();

    private IEnumerator EmitParticles(CActiveModule emission, float overTime, Vector3 start, Transform? end)
    {
        var startTime = Now;
        var scale = this.GetRootCanvas().Transform.LocalScale.X;
        var count = emission.TargetEmitCount;
        while (true)
        {
            var due = overTime > 0 ? (int)MathF.Ceiling(Math.Clamp((Now - startTime) / overTime, 0, 1) * count) : count;
            for (; emission.CurrentSpawnedCount < due; emission.CurrentSpawnedCount++)
            {
                var particle = TakeParticle();
                runningParticles.Add(new SRunningParticle(particle, emission));
                particle.Refresh(Now, start, end, scale);
            }
            if (emission.CurrentSpawnedCount >= count)
                yield break;
            yield return null;
        }
    }

    private CUiSheetParticle TakeParticle()
    {
        if (freeParticles.Count == 0)
            return Objects.Copy(template, Transform);

        var particle = freeParticles[^1];
        freeParticles.RemoveAt(freeParticles.Count - 1);
        return particle;
    }

    private readonly record struct SRunningParticle(CUiSheetParticle Particle, CActiveModule Module);

    /// <summary>One emission.</summary>
    private sealed class CActiveModule
    {
        public Guid Guid { get; } = Guid.NewGuid();
        public int TargetEmitCount { get; set; }
        public int CurrentSpawnedCount { get; set; }
        public int CurrentFinishedCount { get; set; }
        public Action<SParticleModuleData>? OnEmitComplete { get; init; }
        public Action<Guid>? OnAllEmitsCompleted { get; init; }
    }
}

/// <summary>An arrival.</summary>
/// <param name="Guid">The emission that the particle belongs to.</param>
/// <param name="Step">How many of it have arrived.</param>
public readonly record struct SParticleModuleData(Guid Guid, int Step);
