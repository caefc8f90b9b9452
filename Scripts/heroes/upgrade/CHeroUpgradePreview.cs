/*
 * Works out on a copy what the given food would make of a hero, so the hero itself stays
 * unchanged. Init has to come first, then Begin for each hero, then Show whenever the food
 * changes. Show makes a new copy, adds the experience unless it is a rank-up, and passes the
 * outcome to the bar, the power text and the hero's card in the row. StopAnimations ends the
 * pulses and gives the card its usual look back.
 */
using Engine;
using ServerData;

namespace Client;

/// <summary>What an upgrade will make of the chosen hero, before it is paid: its level or rank, and its power.</summary>
public sealed class CHeroUpgradePreview : Component
{
    private const string PowerIcon = "<sprite=\"SwordIconS\" index=0 color=#FFE08E> ";
    private const float ColorSeconds = 0.2f;

    private CPlayer player = null!;
    private CQrTranslation translation = null!;
    private CHero.Factory heroFactory = null!;
    private CHeroesMenu heroesMenu = null!;
    private CHero hero = null!;
    private bool isRankUp;

    /// <summary>The hero as it will be; none before anything has been shown.</summary>
    private CHero? preview;

    [Authored] private Label titleText = null!;
    [Authored] private Label heroPowerText = null!;
    [Authored] private Color heroPowerColor = new(0.66f, 0.94f, 0.48f);
    [Authored] private CHeroXpBar heroXpProgressbar = null!;

    /// <summary>What the upgrade is called.</summary>
    public string Title => titleText.Text;

    /// <summary>
    /// Needs a call of Show since the last Begin, which clears the preview; without one this
    /// throws.
    /// </summary>
    public int Level => preview!.Level;
    public CHeroXpBar Bar => heroXpProgressbar;

    public void Init(CHeroesMenu heroesMenu) => this.heroesMenu = heroesMenu;

    /// <summary>Shows the hero as it is.</summary>
    public void Begin(CHero hero, bool isRankUp)
    {
        (this.hero, this.isRankUp, preview) = (hero, isRankUp, null);
        titleText.Text = translation.GetText(isRankUp ? "RankUp" : "HeroesMenu.LevelUp");
        heroXpProgressbar.Begin(hero, isRankUp);
        BlinkNextStar();
    }

    public void Show(CHeroFood food)
    {
        // The number runs on from the power shown last: that of the previous preview or, at the
        // first call after Begin, that of the hero.
        var oldPower = preview?.Power ?? hero.Power;
        // Starts from the real hero each time because the food is the whole amount, not an
        // addition: 100 experience followed by 150 must give 150, not 250.
        preview = CopyOf(hero);
        if (isRankUp)
        {
            // A rank-up counts pieces instead of experience: two heroes and one ambrosia move the
            // bar to 3.
            heroXpProgressbar.MoveTo(food.Heroes.Count + food.Ambrosia);
        }
        else
        {
            var xp = food.GetXpFor(hero);
            preview.AddXp(xp);
            // Has to follow AddXp and precede ShowPower, which reads the power of the copy.
            preview.RefreshStats();
            heroXpProgressbar.MoveTo(xp);
            ShowLevel();
        }
        ShowPower(oldPower);
    }

    /// <summary>On the hero's card in the row, the star that a new rank brings.</summary>
    public void BlinkNextStar()
    {
        if (isRankUp)
            heroesMenu.SelectedHeroCard?.StartBlinkRank(hero.Rank);
    }

    public void StopAnimations()
    {
        heroXpProgressbar.StopPulses();
        if (heroesMenu.SelectedHeroCard is not { } card)
            return;

        card.StopBlinkRank();
        card.StopLevelPopUp();
        card.ResetLevelValue();
        card.SetDefaultLevelColor();
    }

    /// <summary>On the bar and on the hero's card in the row.</summary>
    private void ShowLevel()
    {
        var isHigher = preview!.Level > hero.Level;
        heroXpProgressbar.ShowNextLevel(isHigher, heroPowerColor);
        if (heroesMenu.SelectedHeroCard is not { } card)
            return;

        if (isHigher)
        {
            card.SetLevelValue(preview.Level);
            card.StartLevelPopUp();
            card.LevelUpFadeColor(heroPowerColor);
        }
        else
        {
            // Also reached when food is taken back and the level falls to the present one, so
            // whatever an earlier preview put on the card is undone.
            card.ResetLevelValue();
            card.StopLevelPopUp();
            card.SetDefaultLevelColor();
        }
    }

    private void ShowPower(float oldPower)
    {
        var power = preview!.Power;
        Tweens.KillAll(heroPowerText);
        // The colour compares with the hero as it is, the punch below with the power shown last.
        // For a hero of 1000, a preview that drops from 1200 to 1100 keeps the colour and still
        // punches. A difference of 1 or less counts as none.
        Tweens.Tint(heroPowerText, power - hero.Power > 1 ? heroPowerColor : Color.White, ColorSeconds);
        heroPowerText.SetAnimatedNumberValue(oldPower, power, ColorSeconds, PowerIcon + "{0}", usePunchScale: MathF.Abs(power - oldPower) > 1);
    }

    private CHero CopyOf(CHero hero)
    {
        var items = hero.Equipment.Items;
        // An item's index is the distance of its type from Weapon, so Weapon is at 0. The items
        // must stay in the order of the enum, or the copy gets ranks and levels in the wrong
        // slots.
        var equipment = new CEquipmentTransportData(type =>
            new CItemTransportData(type, items[type - EItemType.Weapon].Rank, items[type - EItemType.Weapon].Level));
        return heroFactory.Create(new CHeroTransportData(hero.Uid, hero.Id, hero.Rank, hero.Level, hero.Xp, hero.Skills, equipment), player.LeagueRespectLevels);
    }

    private void Ctor(CPlayer player, CQrTranslation translation, CHero.Factory heroFactory) =>
        (this.player, this.translation, this.heroFactory) = (player, translation, heroFactory);
}
