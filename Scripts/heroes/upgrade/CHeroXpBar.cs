using System.Globalization;
using Engine;
using VornEngine;

namespace Client;

/// <summary>Runs from level to level up to what a hero will have, or back when something is taken away.</summary>
public sealed class CHeroXpBar : Component
{
    private const int StepsPerSecond = 60;

    /// <summary>Each step of a movement covers this part of its way.</summary>
    private const float StepShare = 1.2f / 100;

    private const int SmallestStep = 2;

    private const float ColorSeconds = 0.2f;

    private static readonly string XpIcon = CTextIcons.Tag("XpIcon");

    private CAudioController audioController = null!;
    private CHero? hero;

    /// <summary>Shows how many of the hero's rank have been given, in place of experience.</summary>
    private bool isRank;

    private float shown, target, step;
    private int shownLevel;

    [Authored] private Slider bar = null!;
    [Authored] private Label progressXpText = null!;
    [Authored] private Label currentHeroLevelText = null!;
    [Authored] private Label nextHeroLevelText = null!;

    /// <summary>Of the next level, while the hero will have a higher one than now.</summary>
    [Authored] private CTweener nextHeroLevelTweener = null!;

    // Levels and ranks each have a look of their own.
    [Authored] private Image progressBarFill = null!;
    [Authored] private Sprite levelUpProgressBarFill = null!;
    [Authored] private Sprite rankUpProgressBarFill = null!;
    [Authored] private SceneObject[] levelUpLvlBgs = [];
    [Authored] private SceneObject[] rankUpLvlBgs = [];

    /// <summary>Of the present rank, once all is there for the next one.</summary>
    [Authored] private CTweener rankUpStarTweener = null!;

    /// <summary>Pulses with it: the button that ends that rank.</summary>
    [Authored] private CTweener? rankUpBtnTweener;

    /// <summary>Shows the hero as it is.</summary>
    public void Begin(CHero hero, bool isRank)
    {
        (this.hero, this.isRank) = (hero, isRank);
        (shown, target, step) = (0, 0, 0);
        shownLevel = isRank ? hero.Rank : hero.Level;
        progressBarFill.Sprite = isRank ? rankUpProgressBarFill : levelUpProgressBarFill;
        Array.ForEach(levelUpLvlBgs, badge => badge.SetActive(!isRank));
        Array.ForEach(rankUpLvlBgs, badge => badge.SetActive(isRank));
        StopPulses();
        Show();
    }

    /// <param name="isHigher">The hero will have a higher level than now.</param>
    public void ShowNextLevel(bool isHigher, Color color)
    {
        Tweens.KillAll(nextHeroLevelText);
        Tweens.Tint(nextHeroLevelText, isHigher ? color : Color.White, ColorSeconds);
        SetPulse(nextHeroLevelTweener, isHigher);
    }

    /// <summary>Until something is shown again.</summary>
    public void StopPulses()
    {
        Tweens.KillAll(nextHeroLevelText);
        nextHeroLevelText.Color = Color.White;
        nextHeroLevelTweener.Stop();
        rankUpStarTweener.Stop();
        rankUpBtnTweener?.Stop();
    }

    /// <param name="amount">The experience, or the number of heroes and ambrosia, that is given.</param>
    public void MoveTo(int amount)
    {
        if (amount == target)
        {
            Show();
            return;
        }

        // A new movement joins the one that is still running.
        target = amount;
        step = MathF.Max(step, isRank ? StepShare * hero!.CountFoodToRankUp : MathF.Max(SmallestStep, (int)(MathF.Abs(target - shown) * StepShare)));
        audioController.PlayClip(SharedRandom.Value > 0.5f ? EAudioClipId.Ui_XpLoading1 : EAudioClipId.Ui_XpLoading2);
    }

    protected override void OnUpdate()
    {
        if (shown == target || hero == null)
            return;

        var way = step * StepsPerSecond * Time.Delta;
        shown = shown < target ? MathF.Min(shown + way, target) : MathF.Max(shown - way, target);
        if (shown == target)
            step = 0;
        Show();
    }

    private void Ctor(CAudioController audioController) => this.audioController = audioController;

    /// <summary>One that runs already goes on.</summary>
    private static void SetPulse(CTweener? tweener, bool isOn)
    {
        if (!isOn)
            tweener?.Stop();
        else if (tweener is { IsTweening: false })
            tweener.Tween();
    }

    private void Show()
    {
        if (isRank)
            ShowRank();
        else
            ShowXp();
    }

    private void ShowRank()
    {
        var needed = hero!.CountFoodToRankUp;
        bar.Value = shown / needed;
        SetPulse(rankUpStarTweener, shown == needed);
        SetPulse(rankUpBtnTweener, shown == needed);
        progressXpText.Text = string.Create(CultureInfo.InvariantCulture, $"{(int)shown}/{needed}");
        ShowLevels(hero.Rank, hero.Rank + 1);
    }

    private void ShowXp()
    {
        var (level, xp) = (hero!.Level, hero.Xp + (long)shown);
        while (level < hero.MaxLvl && xp >= hero.GetMaxXpByLevel(level))
            xp -= hero.GetMaxXpByLevel(level++);

        var isFull = level == hero.MaxLvl;
        var max = hero.GetMaxXpByLevel(isFull ? level - 1 : level);
        bar.Value = isFull ? 1 : (float)xp / max;
        progressXpText.Text = $"{CFormatter.GetNumberShort(isFull ? max : xp)} / {CFormatter.GetNumberShort(max)} {XpIcon}";
        if (level != shownLevel)
            audioController.PlayClip(EAudioClipId.Ui_LevelUpCharacter);
        shownLevel = level;
        ShowLevels(level, Math.Min(level + 1, hero.MaxLvl));
    }

    private void ShowLevels(int current, int next) => (currentHeroLevelText.Text, nextHeroLevelText.Text) = (CNumbers.Get(current), CNumbers.Get(next));
}
