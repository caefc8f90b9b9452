using System.Collections;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>What changes in the wallet is seen moving, and the numbers follow.</summary>
public sealed partial class CCurrencyFieldsManager
{
    private const float SubtractInterval = 0.03f;

    /// <summary>By the currency, whatever carries it.</summary>
    private readonly Dictionary<EParticleModule, List<CUiSheetParticleModule>> runningParticles = [];

    /// <summary>One entry for each change whose number is still on its way.</summary>
    private readonly List<ECurrencyId> changingCurrencies = [];

    private int lastHitFrame;

    /// <summary>Drawn frame by frame while they fly.</summary>
    [Authored] private Sprite goldStrip = null!, hcStrip = null!;

    /// <summary>Ends all flights of a currency at once.</summary>
    /// <param name="blockCurrencyId">Its field need not stay for them.</param>
    public void StopParticlesEmitter(EParticleModule key, ECurrencyId blockCurrencyId)
    {
        if (!runningParticles.TryGetValue(key, out var modules))
            return;

        if (blockCurrencyId != ECurrencyId.None)
            RemoveVfxBlockedCurrencyField(blockCurrencyId, 0);
        foreach (var module in modules)
            module.SetForcedBlendOut(0);
    }

    /// <param name="overrideDelay">In seconds; -1 for the usual time.</param>
    public void RemoveVfxBlockedCurrencyField(ECurrencyId id, int overrideDelay)
    {
        if (id != ECurrencyId.PlayerXp)
            Run(DelayedCurrencyFieldRemoval(vfxBlockedCurrencyFields, id, overrideDelay == -1 ? DynamicCurrencyFieldRemovalDelay : overrideDelay));
    }

    private static bool IsShown(SCurrency currency) => currency.Value != 0 && currency.Id != ECurrencyId.PlayerXp;

    /// <summary>Before a change: the field comes with the old amount and stays until everything has landed.</summary>
    private void AndVfxBlockedCurrencyField(SCurrency currency)
    {
        if (!IsShown(currency))
            return;

        vfxBlockedCurrencyFields.Add(currency.Id);
        changingCurrencies.Add(currency.Id);
        ShowField(currency.Id);
    }

    /// <summary>What changes without anything flying shows at once.</summary>
    private void FollowWallet(ECurrencyId id, int amount)
    {
        if (!changingCurrencies.Contains(id))
            FindField(id)?.ShowWallet();
    }

    private void OnAddCurrencyValue(SCurrencySourceData data)
    {
        var field = FindField(data.Currency.Id)?.Icon;
        // Points of passes have no field, and some come from nowhere.
        if (IsShown(data.Currency) && (data.StartPosition ?? field) is { } start && (data.EndPosition ?? field) is { } end)
            Run(DoEmitParticles(data.Currency, start, end, Collect));
    }

    private void OnSpendCurrencyValue(SCurrencySourceData data)
    {
        if (IsShown(data.Currency))
            Run(DoEmitParticles(data.Currency, data.StartPosition ?? FindField(data.Currency.Id)?.Icon, data.EndPosition, Spend));
    }

    /// <summary>A gain: each particle that lands brings its share.</summary>
    private void Collect(SCurrency currency, int count, Transform? start, Transform? end)
    {
        var kind = currency.Id switch
        {
            ECurrencyId.Gold => EParticleModule.Gold,
            ECurrencyId.Energy => EParticleModule.Energy,
            ECurrencyId.Hc => EParticleModule.Hc,
            _ => EParticleModule.Currencies,
        };
        var share = (float)currency.Value / count;
        Fly(currency, kind, count, start, end, currency.Id switch
        {
            ECurrencyId.Gold => goldStrip,
            ECurrencyId.Hc => hcStrip,
            _ => GetIcon(currency.Id),
        }, Land, () =>
        {
            FinishChange(currency.Id);
            RemoveVfxBlockedCurrencyField(currency.Id, -1);
        });

        void Land()
        {
            Punch(end);
            FindField(currency.Id)?.AddValue(share);
            if (lastHitFrame == Time.Frame)
                return;

            lastHitFrame = Time.Frame;                  // many hits at once would only be loud
            audioController.PlayClip(EAudioClipId.Ui_XpHit);
        }
    }

    /// <summary>A payment: it splashes where it is spent, and the number runs down.</summary>
    private void Spend(SCurrency currency, int count, Transform? start, Transform? end)
    {
        var kind = end == null ? EParticleModule.CurrencySplash : EParticleModule.SimpleSplash;
        Fly(currency, kind, count, start, end ?? start, GetIcon(currency.Id), null, () => RemoveVfxBlockedCurrencyField(currency.Id, -1));
        Run(Subtract(currency, count <= 10 ? count : count / 2, end));
    }

    private IEnumerator Subtract(SCurrency currency, int steps, Transform? end)
    {
        if (FindField(currency.Id) is { } shown)
        {
            subtractBlockedCurrencyFields.Add(currency.Id);
            for (var i = 0; i < steps; i++)
            {
                Punch(end ?? shown.Icon);
                shown.AddValue(-(float)currency.Value / steps);
                yield return Wait.Seconds(SubtractInterval);
            }
            FinishChange(currency.Id);
            Release(subtractBlockedCurrencyFields, currency.Id);
        }
        else
            FinishChange(currency.Id);
    }

    /// <param name="onLanded">Runs for each particle.</param>
    /// <param name="onDone">Runs after the last one, also if nothing could fly.</param>
    private void Fly(SCurrency currency, EParticleModule kind, int count, Transform? start, Transform? end, Sprite? sprite, Action? onLanded, Action onDone)
    {
        if (particlesManager[kind] is not { } module)
        {
            onDone();
            return;
        }

        var key = CParticlesManager.CurrencyToParticles(currency.Id);
        if (!runningParticles.TryGetValue(key, out var flying))
            runningParticles.Add(key, flying = []);
        flying.Add(module);
        module.SetSprite(sprite, pIncludeRunning: kind != EParticleModule.SimpleSplash, pSetNativeSize: false);
        // Whoever paid may have closed the screen before it was this flight's turn.
        var from = start.Exists() ? start : FindField(currency.Id)?.Icon ?? Transform;
        module.Emit(count, 0, from.GetCenter(), end.Exists() ? end : from, _ => onLanded?.Invoke(), _ =>
        {
            flying.Remove(module);
            if (module is CUiSheetParticleCurrenciesPooled pooled)
                particlesManager.ReturnModule(kind, pooled);
            if (end.Exists() && PunchTween == null)
                end.LocalScale = System.Numerics.Vector3.One;
            onDone();
        });
    }

    private Sprite? GetIcon(ECurrencyId id) => currencyConfigManager.GetConfig(id)?.Icon;

    /// <summary>With the last one the field shows exactly what the player has.</summary>
    private void FinishChange(ECurrencyId id)
    {
        changingCurrencies.Remove(id);
        if (!changingCurrencies.Contains(id))
            FindField(id)?.ShowWallet();
    }
}
