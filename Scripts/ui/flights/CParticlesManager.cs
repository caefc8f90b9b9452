/*
 * Hands out the module that lets a kind of particle fly. Kinds set up in Init come from pools and
 * have to go back through ReturnModule; the others are looked up in the authored modules and
 * shared. Init has to run first, or the pooled kinds are searched for among the shared ones.
 * CurrencyToParticles tells which kind belongs to a currency.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>All that can fly over the screen. It lies over the menus.</summary>
public sealed class CParticlesManager : Component
{
    private const int PoolSize = 3;

    private readonly Dictionary<EParticleModule, CSimplePool<CUiSheetParticleCurrenciesPooled>> pools = [];

    /// <summary>Shared by all flights of their kind.</summary>
    [Authored] private SParticleModule[] modules = [];

    // Templates below this object.
    [Authored] private CUiSheetParticleCurrenciesPooled currenciesModule = null!;
    [Authored] private CUiSheetParticleCurrenciesPooled specialCurrenciesModule = null!;
    [Authored] private CUiSheetParticleCurrenciesPooled specialEnergyCurrenciesModule = null!;
    [Authored] private CUiSheetParticleCurrenciesPooled currencySplashModule = null!;

    [Authored] private Canvas canvas = null!;

    /// <summary>None, with an error in the log, if nothing flies for this kind.</summary>
    public CUiSheetParticleModule? this[EParticleModule kind]
    {
        get
        {
            // Each read takes an item out of the pool, so callers should keep the result instead
            // of reading twice.
            if (pools.TryGetValue(kind, out var pool))
                return pool.Get().item;

            foreach (var module in modules)
                if (module.Id == kind)
                    return module.Module;
            EngineLog.Write(LogType.Error, $"Particle module {kind} not found");
            return null;
        }
    }

    public void Init()
    {
        var special = CreatePool(specialCurrenciesModule);
        // Gold and Hc draw on the same pool, so an item taken for one may serve the other next.
        pools[EParticleModule.Gold] = special;
        pools[EParticleModule.Hc] = special;
        pools[EParticleModule.Energy] = CreatePool(specialEnergyCurrenciesModule);
        pools[EParticleModule.Currencies] = CreatePool(currenciesModule);
        pools[EParticleModule.CurrencySplash] = CreatePool(currencySplashModule);
    }

    public void ReturnModule(EParticleModule kind, CUiSheetParticleCurrenciesPooled module)
    {
        // Only pooled kinds can be returned; for a shared module this logs an error and does
        // nothing else.
        if (pools.TryGetValue(kind, out var pool))
            pool.Return(module);
        else
            CDebug.LogError($"ParticleModule: {kind} is not pooled", ELogCategory.Osk);
    }

    /// <summary>
    /// Switches only the canvas, so flights go on while they are hidden.
    /// </summary>
    public void SetParticlesVisible(bool isVisible) => canvas.Enabled = isVisible;

    public static EParticleModule CurrencyToParticles(ECurrencyId id)
    {
        // IsDefined is needed because an undefined value turns into its digits as text, and
        // TryParse accepts digits as a number. Without it, an unknown id would pass as a kind that
        // does not exist.
        var kind = id switch
        {
            ECurrencyId.HeroXpPotion => EParticleModule.XpPotion,
            ECurrencyId.MultiBattle => EParticleModule.MultiBattleEnergy,
            ECurrencyId.None or ECurrencyId.HeroXp => EParticleModule.None,
            // All others are called the same.
            _ => Enum.IsDefined(id) && Enum.TryParse<EParticleModule>(id.ToString(), out var named) ? named : EParticleModule.None,
        };
        // The error does not stop the caller, who still gets None and has to cope with it.
        if (kind == EParticleModule.None)
            CDebug.LogError($"Wrong currency type: {id}", ELogCategory.Osk);
        return kind;
    }

    private static CSimplePool<CUiSheetParticleCurrenciesPooled> CreatePool(CUiSheetParticleCurrenciesPooled template) => new(template, PoolSize);

    public struct SParticleModule
    {
        [Authored] public EParticleModule Id;
        [Authored] public CUiSheetParticleModule Module;
    }
}
