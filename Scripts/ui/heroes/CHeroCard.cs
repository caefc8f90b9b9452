/*
 * Fills a card from a hero or from single values, and lets screens change its level, rank effects
 * and look afterwards. Init stores the level, so that ResetLevelValue can undo what SetLevelValue
 * has written. SetActive works on the canvas group alone, while DisableObject and EnableObject
 * also switch the object itself. Parts that a card may lack are skipped.
 */
using System.Numerics;
using Engine;
using VornEngine;

namespace Client;

/// <summary>A hero as every screen shows it: portrait, affinity, level and rank in the frame of its rarity.</summary>
public sealed class CHeroCard : Component
{
    private const float DisableDuration = 0.1f;
    private const float LevelPopUpScale = 1.5f;
    private const float LevelPopUpDuration = 0.4f;
    private const float LevelColorDuration = 0.2f;

    private int defaultLevel;
    private Tween? levelPopUpTween;

    [Authored] private CanvasGroup canvasGroup = null!;
    [Authored] private Material grayscaleMaterial = null!;
    [Authored] private Image portraitImage = null!;

    /// <summary>Has a picture of its own for each rarity.</summary>
    [Authored] private Image frame = null!;

    /// <summary>Takes the colour of the rarity.</summary>
    [Authored] private Image? rarityBg;

    [Authored] private Image? affinityIcon;
    [Authored] private Label levelText = null!;
    [Authored] private CRankControllerUi? rankControllerUi;
    [Authored] private SceneObject? lockRoot;

    public RectTransform RectTransform => (RectTransform)Transform;
    public CanvasGroup CanvasGroup => canvasGroup;

    /// <summary>
    /// The card keeps no link to the hero, so a later change of level or rank needs another call.
    /// </summary>
    public CHeroCard Init(CHero hero)
    {
        frame.Sprite = hero.Rarity.Frame;
        return Init(hero.HeroIcon, hero.Rarity.Color, hero.Affinity, hero.Level, hero.Rank);
    }

    /// <summary>Heroes who have learnt nothing yet are at level 0, which players see as 1.</summary>
    public static string GetLevelText(int level) => CNumbers.Get(Math.Max(1, level));

    public CHeroCard Init(Sprite portrait, Color rarityColor, CAffinity affinity, int level, int rank)
    {
        portraitImage.Sprite = portrait;
        if (rarityBg != null)
            rarityBg.Color = rarityColor;
        if (affinityIcon != null)
            affinityIcon.Sprite = affinity.Icon;
        // Has to be stored first, because ResetLevelValue writes this number into the label.
        defaultLevel = level;
        ResetLevelValue();
        rankControllerUi?.SetRank(rank);
        return this;
    }

    public void SetLockStatus(bool isLocked) => lockRoot?.SetActive(isLocked);

    public bool IsActive() => Object.ActiveInHierarchy;

    public void ChangeLevel(int level) => SetLevelValue(level);

    /// <summary>
    /// Changes the label only; the level from Init stays stored for ResetLevelValue.
    /// </summary>
    public void SetLevelValue(int level) => levelText.Text = GetLevelText(level);

    public void ResetLevelValue() => SetLevelValue(defaultLevel);

    /// <summary>Only hides it; it keeps its place.</summary>
    public void SetActive(bool isActive) => canvasGroup.SetEnableCanvas(isActive);

    public void DisableObject(bool animate)
    {
        // Ends a fade that is still running, so that two of them do not work on the same group.
        Tweens.KillAll(canvasGroup);
        // A card that is not active in the hierarchy has no fade to show and is switched off at
        // once.
        if (animate && IsActive())
            Tweens.Fade(canvasGroup, 0, DisableDuration).OnComplete(Disable);
        else
            Disable();
    }

    public void EnableObject()
    {
        // A fade-out left running would end in Disable and switch the card off again shortly
        // after.
        Tweens.KillAll(canvasGroup);
        // The fade leaves the group at 0, so the card would come back invisible without this.
        canvasGroup.Alpha = 1;
        canvasGroup.Interactable = true;        // else its button turns it grey
        Object.SetActive(true);
    }

    public void StartBlinkRank(int index) => rankControllerUi?.StartBlinkRank(index);

    public void StopBlinkRank() => rankControllerUi?.StopBlinkRank();

    public void PulseRank(int index) => rankControllerUi?.PulseRank(index);

    /// <summary>
    /// Swings endlessly, 0.4 seconds up to 1.5 and as long back. A second call while it runs keeps
    /// the running tween.
    /// </summary>
    public void StartLevelPopUp() =>
        levelPopUpTween ??= Tweens.Scale(levelText.Transform, new Vector3(LevelPopUpScale), LevelPopUpDuration).Ease(Ease.InOutSine).Loops(-1, Loop.Yoyo);

    public void StopLevelPopUp()
    {
        if (levelPopUpTween == null)
            return;

        // The kill stops the letters at whatever size they have, hence the scale of one below. The
        // field is cleared because StartLevelPopUp does nothing while it is set.
        levelPopUpTween.Kill();
        levelPopUpTween = null;
        levelText.Transform.LocalScale = Vector3.One;
    }

    public void LevelUpFadeColor(Color color) => Tweens.Tint(levelText, color, LevelColorDuration);

    /// <summary>
    /// Goes back to white over the same 0.2 seconds, not at once.
    /// </summary>
    public void SetDefaultLevelColor() => LevelUpFadeColor(Color.White);

    /// <summary>The level stays as it is: white letters have nothing to lose but their outline.</summary>
    public void SwitchToGrayscale(bool isGrey)
    {
        // Null takes the grey material off again.
        var material = isGrey ? grayscaleMaterial : null;
        portraitImage.Material = material;
        frame.Material = material;
        if (rarityBg != null)
            rarityBg.Material = material;
        if (affinityIcon != null)
            affinityIcon.Material = material;
        rankControllerUi?.SwitchToGrayscale(isGrey);
    }

    /// <summary>
    /// The swing has no end of its own and would go on after its label is gone.
    /// </summary>
    protected override void OnDestroy() => levelPopUpTween?.Kill();

    private void Disable()
    {
        // The group is switched off too, which is why EnableObject sets alpha and interactable
        // again.
        canvasGroup.SetEnableCanvas(false);
        Object.SetActive(false);
    }
}
