using System.Collections;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>
/// The currency bar. It shows what the player has of the currencies that matter on the open screen, and of those that are just
/// changing. What is gained flies into it.
/// </summary>
public sealed partial class CCurrencyFieldsManager : CParticleCurrencyEmitter, IInitializable
{
    /// <summary>A field that came only for a change stays so many seconds longer.</summary>
    private const float DynamicCurrencyFieldRemovalDelay = 1;

    private readonly List<CCurrencyField> currencyFields = [];

    /// <summary>Wanted by screens beside their set, the newest first.</summary>
    private readonly List<ECurrencyId> dynamicCurrencyFields = [];

    // One entry for each change that is not over yet.
    private readonly List<ECurrencyId> vfxBlockedCurrencyFields = [];
    private readonly List<ECurrencyId> subtractBlockedCurrencyFields = [];

    private CPlayer player = null!;
    private CCurrencyConfigManager currencyConfigManager = null!;
    private CAudioController audioController = null!;
    private IObjectInstatiator objectInstatiator = null!;
    private CParticlesManager particlesManager = null!;

    /// <summary>Null until the scene has been drawn.</summary>
    private CQrSimplePool<CCurrencyField>? currencyFieldsPool;

    /// <summary>What the open screen wants, if it wants anything special.</summary>
    private ECurrencyId[]? customCurrencyFields;

    /// <summary>The set in force.</summary>
    private ECurrencyId[]? currentCurrencyFieldsSetup;

    [Authored] private RectTransform currencyFieldsHolder = null!;
    [Authored] private GridLayout layoutGroup = null!;
    [Authored] private CCurrencyField fieldTemplate = null!;

    [Authored] private ECurrencyId[] defaultCurrencies = [];

    /// <summary>Once the arena is open.</summary>
    [Authored] private ECurrencyId[] defaultArenaCurrencies = [];

    public CParticlesManager ParticlesManager => particlesManager;

    public void Initialize() => Run(CreateCurrencyFieldsOnNewFrame());

    public ECurrencyId[] GetVisualCurrencies() => player.LevelProgress.IsArenaUnlocked ? defaultArenaCurrencies : defaultCurrencies;

    /// <summary>Shows the usual set, until the next screen has its own.</summary>
    public void RefreshViewCurrencies() => SetCurrencyFields(GetVisualCurrencies());

    public void SetCurrencyFields(ECurrencyId[] ids)
    {
        currentCurrencyFieldsSetup = ids;
        RefreshCurrencyFields();
    }

    /// <summary>For a screen in which other currencies matter. It cancels this when it closes.</summary>
    public void OverrideCurrencyFields(params ECurrencyId[] ids)
    {
        customCurrencyFields = ids;
        SetCurrencyFields(ids);
    }

    public void CancelCurrencyFieldsOverride()
    {
        customCurrencyFields = null;
        RefreshViewCurrencies();
    }

    /// <summary>Adds a field to whatever the screen shows.</summary>
    public void AddDynamicCurrencyField(ECurrencyId id)
    {
        if (id == ECurrencyId.PlayerXp || dynamicCurrencyFields.Contains(id))
            return;

        dynamicCurrencyFields.Insert(0, id);
        ShowField(id);
    }

    /// <summary>Only for prices in a currency.</summary>
    public void AddDynamicCurrencyField(IPrice price)
    {
        if (price is CCurrencyPrice currencyPrice)
            AddDynamicCurrencyField(currencyPrice.Currency.Id);
    }

    /// <param name="delay">In seconds.</param>
    public void RemoveDynamicCurrencyField(ECurrencyId id, float delay = 0)
    {
        if (id == ECurrencyId.PlayerXp || currentCurrencyFieldsSetup == null)
            return;

        if (delay > 0)
            Run(DelayedCurrencyFieldRemoval(dynamicCurrencyFields, id, delay));
        else
            Release(dynamicCurrencyFields, id);
    }

    /// <inheritdoc cref="AddDynamicCurrencyField(IPrice)"/>
    public void RemoveDynamicCurrencyField(IPrice price, float delay = 0)
    {
        if (price is CCurrencyPrice currencyPrice)
            RemoveDynamicCurrencyField(currencyPrice.Currency.Id, delay);
    }

    /// <summary>Brings the bar in line with what is wanted now. Fields that stay keep their amounts.</summary>
    public void RefreshCurrencyFields()
    {
        if (currencyFieldsPool == null)
            return;

        for (var i = currencyFields.Count - 1; i >= 0; i--)
            if (!IsNeeded(currencyFields[i].Id))
                RemoveField(currencyFields[i]);

        var wanted = (currentCurrencyFieldsSetup ?? []).Concat(dynamicCurrencyFields).Concat(vfxBlockedCurrencyFields).Concat(subtractBlockedCurrencyFields);
        foreach (var id in wanted.Distinct().ToArray())
        {
            var field = ShowField(id)!;
            currencyFields.Remove(field);
            currencyFields.Add(field);
            field.RectTransform.SetLast();
        }
    }

    protected override void OnUpdate() => player.PlayerCurrencies.TryToRegenerateEnergy();

    private IEnumerator CreateCurrencyFieldsOnNewFrame()
    {
        yield return Wait.EndOfFrame;
        var width = fieldTemplate.RectTransform.Rect.Width + layoutGroup.Spacing.X;
        currencyFieldsPool = new CQrSimplePool<CCurrencyField>(
            fieldTemplate, (int)(currencyFieldsHolder.Rect.Width / width), objectInstatiator, currencyFieldsHolder);
        SetCurrencyFields(customCurrencyFields ?? GetVisualCurrencies());
        particlesManager.Init();
        Listen(player.PlayerCurrencies.OnBeforeCurrencyChanged, AndVfxBlockedCurrencyField);
        Listen(player.PlayerCurrencies.OnCurrencyChanged, FollowWallet);
        Listen(player.PlayerCurrencies.OnCollectCurrency, OnAddCurrencyValue);
        Listen(player.PlayerCurrencies.OnSpendCurrency, OnSpendCurrencyValue);
    }

    private CCurrencyField? FindField(ECurrencyId id)
    {
        foreach (var field in currencyFields)
            if (field.Id == id)
                return field;
        return null;
    }

    /// <summary>A new one comes at the end. None before the bar is there.</summary>
    private CCurrencyField? ShowField(ECurrencyId id)
    {
        if (FindField(id) is { } shown || currencyFieldsPool == null)
            return FindField(id);

        var field = currencyFieldsPool.Get().item.Init(id);
        currencyFields.Add(field);
        field.RectTransform.SetLast();
        return field;
    }

    private void RemoveField(CCurrencyField field)
    {
        currencyFields.Remove(field);
        currencyFieldsPool!.Return(field);
    }

    private bool IsNeeded(ECurrencyId id) =>
        currentCurrencyFieldsSetup?.Contains(id) == true || dynamicCurrencyFields.Contains(id)
        || vfxBlockedCurrencyFields.Contains(id) || subtractBlockedCurrencyFields.Contains(id);

    /// <summary>Takes one reason away. The field goes with the last.</summary>
    private void Release(List<ECurrencyId> reasons, ECurrencyId id)
    {
        reasons.Remove(id);
        if (!IsNeeded(id) && FindField(id) is { } field)
            RemoveField(field);
    }

    private IEnumerator DelayedCurrencyFieldRemoval(List<ECurrencyId> reasons, ECurrencyId id, float delay)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        Release(reasons, id);
    }

    private void Ctor(
        CCurrencyConfigManager currencyConfigManager, CPlayer player, IObjectInstatiator objectInstatiator, CAudioController audioController,
        CParticlesManager particlesManager)
    {
        this.currencyConfigManager = currencyConfigManager;
        this.player = player;
        this.objectInstatiator = objectInstatiator;
        this.audioController = audioController;
        this.particlesManager = particlesManager;
    }
}
