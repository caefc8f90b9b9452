/*
 * Fills four translated lines, three of them with icon tags, before the base class switches the
 * canvas. CHintManager considers it only while the player's level progress allows it.
 */
using Engine;

namespace Client;

/// <summary>Why won battles are worth repeating.</summary>
public sealed class CCampaignBattlesHint : CHintBase
{
    private static readonly string GoldXpIcon = CTextIcons.Tag("XpIcon");
    private static readonly string RightArrowIcon = CTextIcons.Tag("RightArrowElement");

    [Authored] private Label descriptionTitleText1 = null!;
    [Authored] private Label descriptionTitleText2 = null!;
    [Authored] private Label descriptionTitleText3 = null!;
    [Authored] private Label descriptionTitleText4 = null!;

    private CQrTranslation translation = null!;
    private CPlayer player = null!;

    /// <summary>
    /// Asked anew for each choice of a hint; hiding does not depend on it.
    /// </summary>
    public override bool CanShow => player.LevelProgress.CanShowCampaignBattlesHint;

    public override void Show(bool isVisible)
    {
        // Fetched on every call, hiding included, so translation must be set before Init.
        descriptionTitleText1.Text = translation.GetText("Hint.CampaignBattles.1", GoldXpIcon);
        descriptionTitleText2.Text = translation.GetText("Hint.CampaignBattles.2", GoldXpIcon);
        // The arrow is the first argument and the XP icon the second, so the translated text has
        // to count them in that order.
        descriptionTitleText3.Text = translation.GetText("Hint.CampaignBattles.3", RightArrowIcon, GoldXpIcon);
        descriptionTitleText4.Text = translation.GetText("Hint.CampaignBattles.4");
        base.Show(isVisible);
    }

    private void Ctor(CQrTranslation translation, CPlayer player)
    {
        this.translation = translation;
        this.player = player;
    }
}
