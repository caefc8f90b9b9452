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

    /// <summary>Shows the hero as it is.</summary>
    public void Begin(CHero hero, bool isRank)
    {
        (this.hero, this.isRank) = (hero, isRank);
        (shown, target, step) = (0, 0, 0);
        shownLevel = isRank ? hero.Rank : hero.Level;
        Show();
    }

    /// <param name="amount">The experience, or the number of heroes and ambrosia, that is given.</param>
    public void MoveTo(int amount)
    {
        if (amount == target)
            return;

        // A new movement joins the one that is still running.
        target = amount;
        step = MathF.Max(step, isRank ? StepShare * hero!.Rank : MathF.Max(SmallestStep, (int)(MathF.Abs(target - shown) * StepShare)));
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

    private void Show()
    {
        if (isRank)
            ShowRank();
        else
            ShowXp();
    }

    private void ShowRank()
    {
        bar.Value = shown / hero!.CountFoodToRankUp;
        progressXpText.Text = string.Create(CultureInfo.InvariantCulture, $"{(int)shown}/{hero.CountFoodToRankUp}");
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
        progressXpText.Text = $"{CFormatter.GetNumberShort(isFull ? max : xp)} / {CFormatter.GetNumberShort(max)}";
        if (level != shownLevel)
            audioController.PlayClip(EAudioClipId.Ui_LevelUpCharacter);
        shownLevel = level;
        ShowLevels(level, Math.Min(level + 1, hero.MaxLvl));
    }

    private void ShowLevels(int current, int next) => (currentHeroLevelText.Text, nextHeroLevelText.Text) = (CNumbers.Get(current), CNumbers.Get(next));
}
