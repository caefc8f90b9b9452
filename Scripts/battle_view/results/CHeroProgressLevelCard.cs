using System.Collections;
using Engine;
using VornEngine;
using static Client.CFightRewards;

namespace Client;

/// <summary>One hero after a fight. His bar fills with what he has learnt, through all the levels that he has gained.</summary>
public sealed class CHeroProgressLevelCard : Component
{
    /// <summary>Seconds in which a whole bar fills.</summary>
    private const float FillProgressBarDelay = 2;

    /// <summary>Seconds that all levels together may take.</summary>
    private const float LongestFill = 4;

    private const float StartDelay = 0.3f;
    private const string XpIcon = "<sprite=\"XpIcon\" index=0>";

    [Authored] private CHeroCard heroCard = null!;
    [Authored] private Slider progressBar = null!;
    [Authored] private Label headerText = null!;

    /// <summary>The hero has gained a level.</summary>
    [Authored] private SceneObject raised = null!;

    [Authored] private CTweener pulseTweener = null!;

    private CQrTranslation translation = null!;
    private Routine? growth;

    /// <summary>Before the fight.</summary>
    private int? firstLevel;

    /// <summary>All that the hero has learnt since the fight.</summary>
    public int UsageXp { get; private set; }

    /// <param name="isActiveBar">Without the bar only the hero is shown.</param>
    public void Show(SHeroGain gain, bool isActiveBar)
    {
        // Whoever doubles the rewards at once does not wait until the bar is full.
        Stop(growth);
        pulseTweener.Stop();
        UsageXp += gain.UsedXp;
        Object.SetActive(true);
        heroCard.Init(gain.Hero);
        progressBar.Object.SetActive(isActiveBar);
        headerText.Text = "";
        if (!isActiveBar)
            return;

        firstLevel ??= gain.OldLevel;
        raised.SetActive(gain.OldLevel > firstLevel);
        heroCard.SetLevelValue(gain.OldLevel);
        progressBar.Value = GetProgress(gain.Hero, gain.OldLevel, gain.OldXp);
        if (gain.UsedXp > 0)
            growth = Run(Grow(gain));
        else if (gain.Hero.IsMaxLevel)
            ShowMaxLevel();
    }

    public void Hide() => Object.SetActive(false);

    private static float GetProgress(CHero hero, int level, long xp) => level >= hero.MaxLvl ? 1 : (float)xp / hero.GetMaxXpByLevel(level);

    private void Ctor(CQrTranslation translation) => this.translation = translation;

    private void ShowMaxLevel()
    {
        progressBar.Value = 1;
        headerText.Text = translation.GetText("MaxLevel");
    }

    private IEnumerator Grow(SHeroGain gain)
    {
        yield return Wait.RealSeconds(StartDelay);
        pulseTweener.Tween();
        headerText.Text = $"+{CFormatter.GetNumber(UsageXp, "N0")} {XpIcon}";
        var hero = gain.Hero;
        var end = GetProgress(hero, hero.Level, hero.Xp);
        var bars = hero.Level - gain.OldLevel + end - progressBar.Value;
        var pace = Math.Max(1 / FillProgressBarDelay, bars / LongestFill);
        for (var level = gain.OldLevel; level < hero.Level; level++)
        {
            yield return Fill(1, pace);
            raised.SetActive(true);
            headerText.Text = translation.GetText("NewLevel");
            heroCard.ChangeLevel(level + 1);
            progressBar.Value = 0;
        }
        yield return Fill(end, pace);
        pulseTweener.Stop();
        if (hero.IsMaxLevel)
            ShowMaxLevel();
    }

    /// <param name="pace">Bars for each second.</param>
    private IEnumerator Fill(float end, float pace)
    {
        while (progressBar.Value < end)
        {
            progressBar.Value = Math.Min(end, progressBar.Value + pace * Time.UnscaledDelta);
            yield return null;
        }
    }
}
