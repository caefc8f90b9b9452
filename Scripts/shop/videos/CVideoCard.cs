/*
 * Shows a random hero with its first skill, counts down from 5 seconds and reports through
 * onClosed whether the player stayed to the end. Show has to be called first, as it sets the
 * callback, the start time and the texts. From then on OnUpdate ends the card by time or after the
 * cancel key, and the button does so through Close; all of these meet in End. While the card
 * exists, it keeps the cancel action of the menus below switched off.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Stands for an advertisement: presents one of the game's heroes for a few seconds.</summary>
public sealed class CVideoCard : Component
{
    private const int Duration = 5;

    /// <summary>
    /// Show picks one by chance and fails if there is none.
    /// </summary>
    [Authored] private SPortrait[] portraits = [];
    [Authored] private Image hero = null!;
    [Authored] private Label heroName = null!;
    [Authored] private CRarityIcon rarity = null!;
    [Authored] private CRoleIcon role = null!;
    [Authored] private Image skillIcon = null!;
    [Authored] private Label skillName = null!;
    [Authored] private Label skillText = null!;
    [Authored] private Label countdown = null!;
    [Authored] private Button closeButton = null!;

    private CQrTranslation translation = null!;
    private CHeroConfigManager heroes = null!;
    private CSkillConfigManager skills = null!;
    private CHero.Factory heroFactory = null!;

    /// <summary>What the menus below close themselves by; null if they could not do so anyway.</summary>
    private InputAction? escapeOfMenus;

    private Action<bool>? onClosed;
    private double start;
    private int shownSeconds;
    private bool isLeft;

    /// <summary>Whom it presents.</summary>
    public EHeroId Hero { get; private set; }

    /// <param name="onClosed">Told whether the player has watched it to the end.</param>
    public void Show(Action<bool> onClosed)
    {
        (this.onClosed, start) = (onClosed, Time.RealNow);
        var portrait = portraits[SharedRandom.Range(0, portraits.Length)];
        Hero = portrait.Hero;
        hero.Sprite = portrait.Picture;
        heroName.Text = translation.GetHeroName(Hero);

        var template = heroFactory.CreateTemplate(Hero);
        rarity.SetRarity(template.Rarity);
        role.SetRole(template.Role);
        // Relies on the hero having a config and at least one skill; without them Show throws.
        var skill = skills.GetConfig(heroes.GetConfig(Hero)!.Skills[0])!;
        skillIcon.Sprite = skill.Icon;
        skillName.Text = translation.GetText(skill.NameKey);
        skillText.Text = skill.GetDescription(1, translation);
        ShowSecondsLeft(Duration);
    }

    /// <summary>Before the end there is no reward.</summary>
    public void Close() => End(wasWatched: false);

    protected override void OnUpdate()
    {
        // Rounded up, so that 0.3 seconds in it still says 5 and 4.2 seconds in it says 1; 0 comes
        // only at the full 5 seconds.
        var secondsLeft = (int)Math.Ceiling(Duration - (Time.RealNow - start));
        // Asked first, so a cancel noticed in the very frame the time runs out counts as not
        // watched.
        if (isLeft)
            Close();
        else if (secondsLeft <= 0)
            End(wasWatched: true);
        else if (secondsLeft != shownSeconds)
            ShowSecondsLeft(secondsLeft);
    }

    protected override void OnDestroy() => escapeOfMenus?.Enable();

    /// <summary>Closes only after all have heard of the key, so that it does nothing else.</summary>
    private void OnEscape(InputContext context) => isLeft = true;

    private void ShowSecondsLeft(int seconds)
    {
        shownSeconds = seconds;
        countdown.Text = translation.GetText("VideoCard.Countdown", seconds);
    }

    private void End(bool wasWatched)
    {
        // Cleared before the call, so onClosed hears only once per Show, even if it closes the
        // card again or OnUpdate comes back here in later frames.
        var told = onClosed;
        onClosed = null;
        told?.Invoke(wasWatched);
    }

    private void Ctor(CQrTranslation translation, CHeroConfigManager heroes, CSkillConfigManager skills, CHero.Factory heroFactory, CInputActions inputActions)
    {
        this.translation = translation;
        this.heroes = heroes;
        this.skills = skills;
        this.heroFactory = heroFactory;
        Listen(closeButton.Click, Close);
        Listen(inputActions.UI.Cancel.Started, OnEscape);
        // Only an action that was on is remembered, so OnDestroy does not switch on one that was
        // off before the card came.
        if (inputActions.Menu.Cancel.Enabled)
            escapeOfMenus = inputActions.Menu.Cancel;
        escapeOfMenus?.Disable();
    }

    public struct SPortrait
    {
        [Authored] public EHeroId Hero;
        [Authored] public Sprite Picture;
    }
}
