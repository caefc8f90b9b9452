/*
 * Fills a panel with a hero's name, affinity, rank, power and core details, and fades it in and
 * out.
 */
using Engine;

namespace Client;

/// <summary>Says who the hero is that has just arrived.</summary>
public sealed class CSummonedHeroInfo : Component
{
    private const float ShowSeconds = 0.5f;
    private const float HideSeconds = 0.2f;

    [Authored] private CanvasGroup canvasGroup = null!;
    [Authored] private Label heroName = null!;
    [Authored] private Image heroAffinity = null!;
    [Authored] private CRankControllerUi heroRank = null!;
    [Authored] private CHeroCoreInfo heroCoreInfo = null!;
    [Authored] private Label heroPowerText = null!;

    public bool IsShown { get; private set; }

    public void Show(CHero hero)
    {
        IsShown = true;
        heroName.Text = hero.FullName;
        heroAffinity.Sprite = hero.Affinity.Icon;
        heroRank.SetRank(hero.Rank);
        heroPowerText.Text = CFormatter.GetNumberShort(hero.Power);
        // Runs as a routine of its own beside the fade, which does not wait for it.
        Run(heroCoreInfo.ShowHeroInfo(hero));
        // Ends the fade that a recent Hide may have left running, which would work against this
        // one.
        Tweens.KillAll(canvasGroup);
        Tweens.Fade(canvasGroup, 1, ShowSeconds);
    }

    public void Hide()
    {
        // Changes at once, although the panel can still be seen until the fade ends.
        IsShown = false;
        Tweens.KillAll(canvasGroup);
        Tweens.Fade(canvasGroup, 0, HideSeconds);
    }
}
