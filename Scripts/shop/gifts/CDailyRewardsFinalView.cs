/*
 * Fills the large frame for the last day of a sequence. Show sets the picture and, if the reward
 * is a hero, the texts and stars, then makes the gift and gives it to the card, which handles the
 * click. CDailyRewards listens to the returned gift and calls Refresh after a claim. That redraws
 * the card alone, since picture and hero do not change with claiming.
 */
using Engine;
using static ServerData.CDailyRewardsConfig;

namespace Client;

/// <summary>What the last day of a sequence brings, in a large frame. Heroes are introduced.</summary>
public sealed class CDailyRewardsFinalView : Component
{
    private CDailyReward.Factory dailyRewardFactory = null!;
    private CHeroConfigManager heroConfigManager = null!;
    private CRarityConfigManager rarityConfigManager = null!;
    private CDailyRewardsFinalRewardCustomIconConfigManager iconConfigManager = null!;
    private CQrTranslation translation = null!;

    [Authored] private CDailyRewardCard card = null!;
    [Authored] private Image icon = null!;
    [Authored] private Label subtitleText = null!;

    /// <summary>Name, rarity and stars of a hero.</summary>
    [Authored] private SceneObject heroInfo = null!;

    [Authored] private Label nameText = null!;
    [Authored] private Label rarityText = null!;
    [Authored] private CRankControllerUi rank = null!;

    /// <returns>The reward, for whoever wants to hear that it was claimed.</returns>
    public CDailyReward Show(SDailyRewardsSequence sequence)
    {
        icon.Sprite = iconConfigManager.GetConfig(sequence.FinalRewardCustomIcon)!.Icon;
        // Null for a reward of another kind, which hides the hero's parts and skips Introduce.
        // Texts of a hero shown earlier then stay in their labels, but out of sight.
        var hero = (sequence.FinalReward as ServerData.CHeroReward)?.Hero;
        heroInfo.SetActive(hero != null);
        subtitleText.Object.SetActive(hero != null);
        if (hero is { } id)
            Introduce(heroConfigManager.GetConfig(id)!, sequence.LastDay);

        // Card and caller share this one object, so a claim made by a click on the card reaches
        // the listener that the caller adds.
        var reward = dailyRewardFactory.CreateFinal(sequence);
        card.Show(reward);
        return reward;
    }

    public void Refresh() => card.Refresh();

    private void Introduce(CHeroConfig hero, int day)
    {
        var rarity = rarityConfigManager.GetConfig(hero.Rarity)!;
        subtitleText.Text = translation.GetDailyRewardSubtitle(day, hero.Rarity, hero.Role);
        nameText.Text = translation.GetHeroName(hero.Id) ?? "";
        rarityText.Text = translation.GetRarityName(hero.Rarity, false);
        rarityText.Color = rarity.Color;
        // The stars are the lowest rank of the hero's rarity, not what the player may have reached
        // with that hero.
        rank.SetRank(rarity.MinRank);
    }

    private void Ctor(
        CDailyReward.Factory dailyRewardFactory, CHeroConfigManager heroConfigManager, CRarityConfigManager rarityConfigManager,
        CDailyRewardsFinalRewardCustomIconConfigManager iconConfigManager, CQrTranslation translation)
    {
        this.dailyRewardFactory = dailyRewardFactory;
        this.heroConfigManager = heroConfigManager;
        this.rarityConfigManager = rarityConfigManager;
        this.iconConfigManager = iconConfigManager;
        this.translation = translation;
    }
}
