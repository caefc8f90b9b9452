using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Lets the player choose how far an item is upgraded at a time. A choice closes it, and so does a click beside it.</summary>
public sealed class CHeroItemUpgradeSettingsUi : Component
{
    private readonly CEvent<CItem.SUpgradeSettings> onUpgradeOptionChanged = new();

    [Authored] private CanvasGroup canvasGroup = null!;

    /// <summary>Lies behind the options and covers the screen.</summary>
    [Authored] private Button outside = null!;

    /// <summary>One level, the next rank, then tens of levels, and as far as possible.</summary>
    [Authored] private CHeroItemUpgradeOptionUi[] upgradeOptions = [];

    public bool IsOpen => canvasGroup.Interactable;

    public void Init()
    {
        for (var i = 0; i < upgradeOptions.Length; i++)
            upgradeOptions[i].Init(GetSettings(i), Choose);
        outside.Click.Add(Close);
        Close();
    }

    public void Open(CItem.SUpgradeSettings current, Action<CItem.SUpgradeSettings> onChanged)
    {
        canvasGroup.SetEnableCanvas(true);
        foreach (var option in upgradeOptions)
            option.TrySetSelected(current);
        onUpgradeOptionChanged.AddListener(onChanged);
    }

    public void Close()
    {
        canvasGroup.SetEnableCanvas(false);
        onUpgradeOptionChanged.RemoveAllListeners();
    }

    private CItem.SUpgradeSettings GetSettings(int index) => index switch
    {
        0 => new(EItemUpgradeType.OneLevel),
        1 => new(EItemUpgradeType.ToRankUp),
        _ when index == upgradeOptions.Length - 1 => new(EItemUpgradeType.ToMax),
        _ => new(EItemUpgradeType.ToSpecificLevel, (index - 1) * CItemsConfig.LevelsPerRank),
    };

    private void Choose(CItem.SUpgradeSettings settings)
    {
        onUpgradeOptionChanged.Invoke(settings);
        Close();
    }
}
