using Engine;
using ServerData;

namespace Client;

/// <summary>Tells how many summons are left until the chosen scroll brings its rarer heroes for certain.</summary>
public sealed class CSummoningGuaranteedRarityManager : Component
{
    private const float HideSeconds = 0.2f;

    private CPlayer player = null!;

    /// <summary>As many as a scroll has rarities beside its usual one.</summary>
    [Authored] private CSummoningGuaranteedRarityTable[] tables = [];

    [Authored] private CanvasGroup canvasGroup = null!;

    /// <summary>Always for the rarest scroll, for others once half of the way is done.</summary>
    public static bool CanShowInfo(CPlayer player, CScrollConfig scroll)
    {
        var rarest = scroll.GetMinProbabilityHeroRarity();
        return scroll.Rarity == EScrollRarity.Epic || player.HeroGenerator.GetCountSummoning(scroll.Rarity, rarest) >= scroll.GetGuaranteedRarityHero(rarest) / 2;
    }

    /// <summary>At least one: when a still rarer hero takes the place of the certain one, that one comes next.</summary>
    public static int CountLeft(CPlayer player, CScrollConfig scroll, EHeroRarity rarity) =>
        Math.Max(1, scroll.GetGuaranteedRarityHero(rarity) - player.HeroGenerator.GetCountSummoning(scroll.Rarity, rarity));

    public void TryShowProbabilityRarities(EScrollRarity scrollRarity)
    {
        HideTables();
        var scroll = CGameValuesConfig.Scrolls.GetConfig(scrollRarity);
        if (!CanShowInfo(player, scroll))
            return;

        Tweens.KillAll(canvasGroup);
        canvasGroup.Alpha = 1;
        for (var i = 1; i < scroll.HeroRarities.Count; i++)
        {
            var rarity = scroll.HeroRarities[i].HeroRarity;
            tables[i - 1].Show(CountLeft(player, scroll, rarity), rarity);
        }
    }

    public void HideContent()
    {
        Tweens.KillAll(canvasGroup);
        Tweens.Fade(canvasGroup, 0, HideSeconds);
    }

    public void HideTables() => Array.ForEach(tables, table => table.Hide());

    private void Ctor(CPlayer player) => this.player = player;
}
