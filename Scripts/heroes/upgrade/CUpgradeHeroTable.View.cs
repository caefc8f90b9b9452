/*
 * Shows what the food in the cells would make of the chosen hero, without touching the hero
 * itself. ShowMode sets the title and drops the old preview; RefreshPreview then works on a copy
 * of the hero and moves the bar, the power and, for a level-up, the level on the card.
 * RefreshPrice has to come after both, since it takes its text from the title and the level-up
 * price from the preview. StopTabAnimations ends the pulses and puts the selected card back to its
 * real level.
 */
using System.Globalization;
using System.Numerics;
using Engine;
using ServerData;
using static Client.CAnalytics;

namespace Client;

// What the upgrade will bring, before it is paid.
public sealed partial class CUpgradeHeroTable
{
    private const string PowerIcon = "<sprite=\"SwordIconS\" index=0 color=#FFE08E> ";
    /// <summary>
    /// Shared by the tint and the running number, so that both change side by side.
    /// </summary>
    private const float ColorSeconds = 0.2f;

    /// <summary>The hero as it will be.</summary>
    private CHero? preview;

    /// <summary>
    /// Null means that no pulse is running; ShowHint relies on it to start only one.
    /// </summary>
    private Tween? upgradeHintTween, buttonTween;

    [Authored] private Label titleText = null!;
    [Authored] private Label heroPowerText = null!;
    [Authored] private Color heroPowerColor = new(0.66f, 0.94f, 0.48f);
    [Authored] private CHeroXpBar heroXpProgressbar = null!;

    /// <summary>Asks for food while there is none.</summary>
    [Authored] private Label upgradeHint = null!;

    [Authored] private float upgradeHintPulseScale = 1.1f;
    [Authored] private float upgradeHintPulseDuration = 0.5f;

    /// <summary>
    /// A pulse killed midway leaves the scale somewhere between its ends, so it is set back to one.
    /// </summary>
    private static void StopPulse(ref Tween? tween, Transform of)
    {
        tween?.Kill();
        tween = null;
        of.LocalScale = Vector3.One;
    }

    private void ShowMode()
    {
        titleText.Text = translation.GetText(IsRankUp ? "RankUp" : "HeroesMenu.LevelUp");
        // Without an old preview the next RefreshPreview counts from the hero's own power.
        preview = null;
        heroXpProgressbar.Begin(currentHero!, IsRankUp);
        BlinkNextStar();
    }

    private void BlinkNextStar()
    {
        if (IsRankUp)
            heroesMenu.SelectedHeroCard?.StartBlinkRank(CurrentHeroRank);
    }

    private void RefreshPreview()
    {
        var (hero, food) = (currentHero!, GetFood());
        var oldPower = preview?.Power ?? hero.Power;
        // A fresh copy each time, because experience added to the last preview would count twice.
        preview = CopyOf(hero);
        if (IsRankUp)
        {
            // Heroes and ambrosia count alike: if four are needed, three heroes and one ambrosia
            // make the button pulse. The copy gains nothing here, so the power shown stays the
            // present one.
            var given = food.Heroes.Count + food.Ambrosia;
            heroXpProgressbar.MoveTo(given);
            PulseButton(given == hero.CountFoodToRankUp);
        }
        else
        {
            var xp = food.GetXpFor(hero);
            preview.AddXp(xp);
            preview.RefreshStats();
            heroXpProgressbar.MoveTo(xp);
            ShowPreviewLevel();
        }
        ShowPreviewPower(oldPower);
    }

    /// <summary>On the hero's card in the row.</summary>
    private void ShowPreviewLevel()
    {
        if (heroesMenu.SelectedHeroCard is not { } card)
            return;

        if (preview!.Level > currentHero!.Level)
        {
            card.SetLevelValue(preview.Level);
            card.StartLevelPopUp();
            card.LevelUpFadeColor(heroPowerColor);
        }
        else
        {
            // Also reached when food is taken out again, so the card has to drop a level it showed
            // before.
            card.ResetLevelValue();
            card.StopLevelPopUp();
            card.SetDefaultLevelColor();
        }
    }

    private void ShowPreviewPower(float oldPower)
    {
        var power = preview!.Power;
        Tweens.KillAll(heroPowerText);
        // The colour compares with the hero as it is, the punch below with the last preview. For a
        // hero of 1000, a preview that falls from 1200 to 1100 stays tinted and still punches.
        Tweens.Tint(heroPowerText, power - currentHero!.Power > 1 ? heroPowerColor : Color.White, ColorSeconds);
        heroPowerText.SetAnimatedNumberValue(oldPower, power, ColorSeconds, PowerIcon + "{0}", usePunchScale: MathF.Abs(power - oldPower) > 1);
    }

    private CHero CopyOf(CHero hero)
    {
        var items = hero.Equipment.Items;
        // An item is found by its distance from Weapon, so the items must start with the weapon
        // and follow the order of EItemType.
        var equipment = new CEquipmentTransportData(type =>
            new CItemTransportData(type, items[type - EItemType.Weapon].Rank, items[type - EItemType.Weapon].Level));
        return heroFactory.Create(new CHeroTransportData(hero.Uid, hero.Id, hero.Rank, hero.Level, hero.Xp, hero.Skills, equipment), player.LeagueRespectLevels);
    }

    private void RefreshPrice()
    {
        var (hero, food, rules) = (currentHero!, GetFood(), CGameValuesConfig.Heroes);
        var price = IsRankUp
            ? rules.GetRankUpPrice(hero.Rank + 1, food.Heroes.Select(eaten => eaten.Uid), food.Ambrosia)
            : rules.GetLevelUpPrice(hero.Level, preview!.Level, food.Heroes.Select(eaten => (eaten.Id, eaten.Level)), food.XpPotions, food.XpNectar ? 1 : 0);
        upgradeButton.SetBuyText(titleText.Text);
        upgradeButton.SetPrice(priceFactory.Create(price), IsRankUp ? ECurrencyChangedSource.HeroRankUp : ECurrencyChangedSource.HeroLevelUp);
    }

    private void ShowHint()
    {
        var isWanted = tabContent.IsOpen && HeroUpgradeMode != EHeroUpgradeMode.None && !Array.Exists(Cells, cell => cell.IsSelected)
            && (!IsRankUp || player.LevelProgress.CanHeroRankUp);
        upgradeHint.Enabled = isWanted;
        if (!isWanted)
        {
            StopPulse(ref upgradeHintTween, upgradeHint.Transform);
            return;
        }

        upgradeHint.Text = translation.GetText(string.Create(CultureInfo.InvariantCulture, $"HeroUpgrade.SacrificeInfo.{HeroUpgradeMode}"));
        // A pulse that already runs is kept, so a refresh does not make it jump.
        upgradeHintTween ??= Tweens.Scale(upgradeHint.Transform, new Vector3(upgradeHintPulseScale), upgradeHintPulseDuration).Loops(-1, Loop.Yoyo);
    }

    /// <summary>All is there for the next rank.</summary>
    private void PulseButton(bool isReady)
    {
        // Unlike the hint, the button starts over on each call, which also ends the pulse once the
        // number no longer fits.
        StopPulse(ref buttonTween, upgradeButton.Transform);
        if (isReady)
            buttonTween = Tweens.Scale(upgradeButton.Transform, new Vector3(upgradeHintPulseScale), upgradeHintPulseDuration).Loops(-1, Loop.Yoyo);
    }

    private void StopTabAnimations()
    {
        StopPulse(ref upgradeHintTween, upgradeHint.Transform);
        StopPulse(ref buttonTween, upgradeButton.Transform);
        Stop(delayedTutorialArrow);
        if (heroesMenu.SelectedHeroCard is not { } card)
            return;

        card.StopBlinkRank();
        card.StopLevelPopUp();
        card.ResetLevelValue();
        card.SetDefaultLevelColor();
    }
}
