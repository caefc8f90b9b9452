using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>How a currency looks and sounds, and where players get it.</summary>
public sealed class CCurrencyConfig : CConfig<ECurrencyId>, IWantTextIcon, IContentCheck
{
    /// <summary>More would not fit into the menu that shows them.</summary>
    public const int MaxSources = 3;

    /// <summary>Of prices that the player cannot pay.</summary>
    public static readonly Color InsufficientAmountTextColor = new(218 / 255f, 54 / 255f, 54 / 255f);

    /// <summary>The lower, the earlier the currency stands in the panel.</summary>
    [Authored] private CSerializableNullable<int> showInInfoPanelWithPriority = new();

    [Authored] private Sprite icon = null!;

    /// <summary>For texts, where the icon is too fine for them. Without any, the icon itself serves all sizes.</summary>
    [Authored] private SInlineIconPerSize[] inlineIcons = [];

    [Authored] private CSerializableNullable<int> hasShopTabIndex = new();
    [Authored] private List<ESource> sources = [];

    /// <summary>Heard when a reward of this currency is claimed.</summary>
    [Authored] private EAudioClipId claimSfx;

    public enum ESize
    {
        None = 0,
        S = 3,
        M = 4,
        L = 5,
    }

    public enum ESource
    {
        None = 0,
        Shop = 1,
        CampaignStage = 2,
        ItemDungeonsStageOnDungeon1 = 3,
        ItemDungeonsStageOnDungeon2 = 4,
        ItemDungeonsStageOnDungeon3 = 5,
        ItemDungeonsStageOnDungeon4 = 6,
        ItemDungeonsStageOnDungeon5 = 7,
        Trader = 8,
        ItemDungeonStage = 9,
        LeaguePass = 10,
    }

    public int? UiPriority => showInInfoPanelWithPriority.Value;
    public Sprite Icon => icon;

    /// <summary>The tab of the shop that sells it, if any.</summary>
    public int? ShopTabIndex => hasShopTabIndex.Value;

    public ESource[] Sources => [.. sources];
    public bool HasAnySource => sources.Count > 0;
    public EAudioClipId ClaimSfx => claimSfx;

    /// <summary>The icon within a text. Without one of that size the last other one has to do.</summary>
    public Sprite? GetInlineIcon(ESize size)
    {
        if (inlineIcons.Length == 0)
            return icon;

        Sprite? other = null;
        for (var i = inlineIcons.Length - 1; i >= 0; i--)
        {
            if (inlineIcons[i].size == size)
                return inlineIcons[i].icon;
            other ??= inlineIcons[i].icon;
        }

        CDebug.LogError($"{nameof(CCurrencyConfig)}_{Id}: Nenalezena ikona velikosti {size}");
        return other;
    }

    public string GetTextAndIcon() => $"{CTranslation.Instance?.GetText($"Currency.{(int)Id}")} <sprite=\"{GetInlineIcon(ESize.M)?.Name}\" index=0>";

    public IEnumerable<string> FindFaults()
    {
        if (sources.Count > MaxSources)
            yield return $"Je previsen max pocet ({MaxSources}) vybranych resourcu pro {Id} currency";
        foreach (var repeated in sources.CountBy(source => source).Where(source => source.Value > 1))
            yield return $"Source {repeated.Key} uz je v databazi Currency Id: {Id}";
    }

    public struct SInlineIconPerSize
    {
        [Authored] public ESize size;
        [Authored] public Sprite? icon;
    }
}

public sealed class CCurrencyConfigManager : CConfigManager<ECurrencyId, CCurrencyConfig>;
