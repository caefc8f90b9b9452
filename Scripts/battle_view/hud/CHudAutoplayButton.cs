/*
 * Drives the autoplay toggle in the battle HUD and keeps its look in step with CPlayerController.
 * Ctor has to supply the player and the menu manager before Init runs, since Init subscribes to
 * the one and draws from the other. A click goes to the controller, whose OnAutoplayChanged event
 * leads back to Refresh; that picks the sprite, runs or stops the animation and decides anew about
 * the pulse. The opening of the fight result menu ends the pulse as well.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>Lets the game play for the player, or gives him back the hand.</summary>
public sealed class CHudAutoplayButton : CButton
{
    [Authored] private Image background = null!;
    [Authored] private Sprite normalSprite = null!;
    [Authored] private Sprite activeSprite = null!;
    [Authored] private Material grayScaleMaterial = null!;
    [Authored] private Image icon = null!;
    [Authored] private SceneObject lockIcon = null!;

    /// <summary>Turns while the game plays.</summary>
    [Authored] private CTweener autoplayAnimation = null!;

    [Authored] private CTweener pulseTweener = null!;

    private CPlayer player = null!;
    private CGameMenuManager gameMenuManager = null!;
    private CPlayerController playerController = null!;
    private CTooltipManager tooltipManager = null!;

    /// <summary>
    /// Both must hold: while LevelProgress withholds autoplay, the button keeps its normal sprite
    /// and stands still even if the controller's flag is set.
    /// </summary>
    private bool IsPlaying => playerController.AutoPlay && player.LevelProgress.IsAutoplayUnlocked;

    public void Init(CPlayerController playerController, CTooltipManager tooltipManager)
    {
        (this.playerController, this.tooltipManager) = (playerController, tooltipManager);
        Click.Add(TryAutoplayClick);
        Listen(playerController.OnAutoplayChanged, OnAutoplayChanged);
        Listen(gameMenuManager.OnMenuOpenStartCallback, FightResultMenuOpened);
        lockIcon.SetActive(!playerController.UnlockedAutoplay);
        background.Material = icon.Material = playerController.UnlockedAutoplay ? null : grayScaleMaterial;
        Refresh();
    }

    private void Ctor(CPlayer player, CGameMenuManager gameMenuManager) => (this.player, this.gameMenuManager) = (player, gameMenuManager);

    private void TryAutoplayClick()
    {
        if (!playerController.UnlockedAutoplay)
        {
            tooltipManager.GeneralTooltips.MustReachLevelForAutoBattle();
            return;
        }

        playerController.SetAutoplay(!playerController.AutoPlay);
        // AutoPlay is read again after the call, so the tooltip tells the state that the
        // controller has really taken.
        tooltipManager.GeneralTooltips.Autoplay(playerController.AutoPlay);
    }

    private void OnAutoplayChanged(bool _) => Refresh();

    private void Refresh()
    {
        background.Sprite = IsPlaying ? activeSprite : normalSprite;
        if (IsPlaying)
            autoplayAnimation.Tween();
        else
            autoplayAnimation.Stop();
        TryStartPulseAlarm();
    }

    /// <summary>Those who still follow the missions are told that the game can play for them.</summary>
    private void TryStartPulseAlarm()
    {
        // A result menu that does not exist counts as closed, because the negated pattern also
        // matches null. Fights in a row rule the pulse out.
        var isWanted = player.CurrentFightInfo.MultiBattleSettings == null && player.LevelProgress.CanShowProgressionQuestArrow
            && playerController is { UnlockedAutoplay: true, AutoPlay: false } && gameMenuManager.GetMenu<CMenu>(EMenuId.FightResultMenu) is not { IsActive: true };
        if (isWanted)
            pulseTweener.Tween();
        else
            pulseTweener.Stop();
    }

    private void FightResultMenuOpened(CMenuBase menu)
    {
        if (menu is CFightResultMenu)
            pulseTweener.Stop();
    }
}
