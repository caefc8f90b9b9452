/*
 * Fills a hint panel that explains the items used to upgrade heroes: a headline with three icons,
 * and one line each for XP potions, nectar and ambrosia. Ctor supplies the translation service and
 * the player, and CanShow and Show depend on both. Show builds the texts from the translation keys
 * Hint.HeroUpgrades.1 to .4, then leaves the visibility itself to the base class.
 */
using Engine;

namespace Client;

/// <summary>What potions, nectar and ambrosia are for.</summary>
public sealed class CUpgradesPotionsHint : CHintBase
{
    private static readonly string XpPotionIcon = CTextIcons.Tag("XpPotionIcon");
    private static readonly string XpNectarIcon = CTextIcons.Tag("NectarIcon");
    private static readonly string AmbrosiaIcon = CTextIcons.Tag("Currencies/AmbrosiaEpic");

    [Authored] private Label mainTitleText = null!;
    [Authored] private Label xpPotionsTitleText = null!;
    [Authored] private Color xpPotionsColor;
    [Authored] private Label xpNectarTitleText = null!;
    [Authored] private Color xpNectarColor;
    [Authored] private Label ambrosiaTitleText = null!;
    [Authored] private Color ambrosiaColor;

    private CQrTranslation translation = null!;
    private CPlayer player = null!;

    /// <summary>
    /// Read from the player's level progress at each call, so the hint becomes available as soon as
    /// hero upgrades unlock.
    /// </summary>
    public override bool CanShow => player.LevelProgress.IsUpgradeHeroesUnlocked;

    public override void Show(bool isVisible)
    {
        // The texts are set before the base call and on every call, also when isVisible is false,
        // so they follow the translation's current language.
        mainTitleText.Text = translation.GetText("Hint.HeroUpgrades.1", XpPotionIcon, XpNectarIcon, AmbrosiaIcon);
        // The translation receives only six hex digits and has to bring the # itself. Red 255,
        // green 128, blue 0 arrives as FF8000; alpha is dropped.
        xpPotionsTitleText.Text = translation.GetText("Hint.HeroUpgrades.2", Digits(xpPotionsColor));
        xpNectarTitleText.Text = translation.GetText("Hint.HeroUpgrades.3", Digits(xpNectarColor));
        ambrosiaTitleText.Text = translation.GetText("Hint.HeroUpgrades.4", Digits(ambrosiaColor));
        base.Show(isVisible);
    }

    /// <summary>As texts write it, behind their own #.</summary>
    private static string Digits(Color32 color) => $"{color.R:X2}{color.G:X2}{color.B:X2}";

    private void Ctor(CQrTranslation translation, CPlayer player)
    {
        this.translation = translation;
        this.player = player;
    }
}
