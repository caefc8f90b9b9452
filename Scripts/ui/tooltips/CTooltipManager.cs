using Engine;
using VornEngine;

namespace Client;

/// <summary>Tells the player in a few words why something cannot be done. Each area of the game has a group of messages.</summary>
public sealed class CTooltipManager : Component, IInitializable
{
    private const int AnyFree = -1;

    private CQrTranslation translation = null!;
    private CAudioController audioController = null!;

    /// <summary>The second one is for messages that replace each other.</summary>
    [Authored] private CSimpleTooltip[] simpleTooltips = [];

    public CQuestTooltips QuestTooltips { get; private set; } = null!;
    public CGeneralTooltips GeneralTooltips { get; private set; } = null!;
    public CGameModesTooltips GameModesTooltips { get; private set; } = null!;
    public CAdsTooltips AdsTooltips { get; private set; } = null!;
    public CUpgradeTooltips UpgradeTooltips { get; private set; } = null!;
    public CLeagueTooltips LeagueTooltips { get; private set; } = null!;
    public CDailyRewardsTooltips DailyRewardsTooltips { get; private set; } = null!;

    public void Initialize()
    {
        QuestTooltips = new CQuestTooltips(this);
        GeneralTooltips = new CGeneralTooltips(this, translation);
        GameModesTooltips = new CGameModesTooltips(this);
        AdsTooltips = new CAdsTooltips(this);
        UpgradeTooltips = new CUpgradeTooltips(this);
        LeagueTooltips = new CLeagueTooltips(this);
        DailyRewardsTooltips = new CDailyRewardsTooltips(this);
        foreach (var tooltip in simpleTooltips)
            tooltip.Init();
    }

    /// <param name="content">The key of the text.</param>
    /// <param name="forceSpecificTooltipIndex">Negative takes a free one; another shows the text also while it is in use.</param>
    public void SetTextLocalizedSimpleTooltip(string content, int forceSpecificTooltipIndex = AnyFree, object?[]? args = null) =>
        SetTextSimpleTooltip(args == null ? translation.GetText(content) : translation.GetText(content, args), forceSpecificTooltipIndex);

    /// <inheritdoc cref="SetTextLocalizedSimpleTooltip"/>
    public void SetTextSimpleTooltip(string? content, int forceSpecificTooltipIndex = AnyFree)
    {
        if (content == null)
        {
            CEngineDebug.LogError("Text tooltipu je null! Chyba klic v lokalizacii?", this);
            content = "Content is null";
        }
        Choose(content, forceSpecificTooltipIndex)?.SetText(content);
        audioController.PlayClip(EAudioClipId.Ui_Error);
    }

    public void StopAllTooltips()
    {
        foreach (var tooltip in simpleTooltips)
            tooltip.StopTooltip();
    }

    /// <summary>None for a text that can be read already, and while all are in use.</summary>
    private CSimpleTooltip? Choose(string content, int index)
    {
        if (index >= 0)
            return simpleTooltips.ElementAtOrDefault(CMath.Min(index, simpleTooltips.Length - 1));

        return Array.Exists(simpleTooltips, tooltip => tooltip.Content.Contains(content, StringComparison.Ordinal))
            ? null
            : Array.Find(simpleTooltips, tooltip => !tooltip.IsActive);
    }

    private void Ctor(CQrTranslation translation, CAudioController audioController)
    {
        this.translation = translation;
        this.audioController = audioController;
    }
}
