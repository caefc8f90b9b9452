/*
 * Fills the guide's labels with position and affinity bonuses taken from the fight's own
 * configuration. Init writes them once and again whenever the language changes, both through
 * ShowTexts. Either button closes the menu.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>The rules of fights: what places and elements are good for. All its numbers are those with which fights are reckoned.</summary>
public sealed class CBattleGuideMenu : CMenu
{
    /// <summary>
    /// These tags are put into the translated text, where the label draws them as pictures. The
    /// wind icon stands for EAffinity.Air.
    /// </summary>
    private const string FireIcon = "<sprite=\"FireIcon\" index=0>";
    private const string WindIcon = "<sprite=\"WindIcon\" index=0>";
    private const string WaterIcon = "<sprite=\"WaterIcon\" index=0>";

    [Authored] private Label fireAffinityBonusText = null!;
    [Authored] private Label windAffinityBonusText = null!;
    [Authored] private Label waterAffinityBonusText = null!;
    [Authored] private Label table3FrontDescription = null!;
    [Authored] private Label table3FlankDescription = null!;
    [Authored] private Label table3BackDescription = null!;
    [Authored] private Label table3CounterAttackText = null!;
    [Authored] private Button closeButton = null!;
    [Authored] private Button backButton = null!;

    private CQrTranslation translation = null!;

    public override CMenuBase Init(CMenuManagerBase manager)
    {
        closeButton.Click.Add(CloseMenu);
        backButton.Click.Add(CloseMenu);
        Listen(translation.OnLanguageChanged, ShowTexts);
        // Listening only covers later changes, so the first texts are written here.
        ShowTexts(translation);
        return base.Init(manager);
    }

    public void CloseMenu() => QueuCloseThisMenu();

    private void Ctor(CQrTranslation translation) => this.translation = translation;

    private void ShowTexts(CQrTranslation _)
    {
        SetPositionsBonus();
        SetAffinitiesCoef();
    }

    private void SetPositionsBonus()
    {
        // The star refers to the counter-attack note below, which begins with the same sign.
        table3FrontDescription.Text = Describe(EPositionBonus.Front) + "*";
        table3FlankDescription.Text = Describe(EPositionBonus.Flank);
        // The label for the back place shows the bonus of EPositionBonus.Middle.
        table3BackDescription.Text = Describe(EPositionBonus.Middle);
        table3CounterAttackText.Text = "* " + CPositionBonusTexts.GetCounterAttack(translation);

        string Describe(EPositionBonus place) => string.Join('\n', CPositionBonusTexts.Get(place, translation));
    }

    private void SetAffinitiesCoef()
    {
        // The three calls form a circle: fire is strong against air, air against water, water
        // against fire. Each passes its own element, then the weaker, then the stronger one.
        fireAffinityBonusText.Text = Describe(EAffinity.Fire, FireIcon, EAffinity.Air, WindIcon, EAffinity.Water, WaterIcon);
        windAffinityBonusText.Text = Describe(EAffinity.Air, WindIcon, EAffinity.Water, WaterIcon, EAffinity.Fire, FireIcon);
        waterAffinityBonusText.Text = Describe(EAffinity.Water, WaterIcon, EAffinity.Fire, FireIcon, EAffinity.Air, WindIcon);
    }

    /// <summary>
    /// Turns coefficients into percentages, both counted from 1. With 1.25 against the weaker
    /// element the text gets 25, and with 0.75 against the stronger one also 25. Swapping the two
    /// elements would make both numbers negative.
    /// </summary>
    private string Describe(EAffinity own, string ownIcon, EAffinity weaker, string weakerIcon, EAffinity stronger, string strongerIcon) => translation.GetText(
        "AffinityBonusCoef",
        ownIcon,
        CNumbers.Get((CAffinityConfig.GetAffinityCoef(own, weaker) - 1) * 100),
        weakerIcon,
        CNumbers.Get((1 - CAffinityConfig.GetAffinityCoef(own, stronger)) * 100),
        strongerIcon);
}
