/*
 * Brings in the cards of summoned heroes within a fixed total time and tells the caller when they
 * are there. ShowCardHeroes fills the buttons and chains their tweens into one sequence, which a
 * click on the covering button completes early. Hide and Return only fade the whole group, so the
 * filled cards are kept in between.
 */
using System.Numerics;
using Engine;

namespace Client;

/// <summary>Ten summoned heroes at once: their cards come in one after the other.</summary>
public sealed class CSummonedHeroCards : Component
{
    /// <summary>In seconds, for all cards together.</summary>
    private const float SummoningAnimationSequenceDuration = 2;

    private const float FadeSeconds = 0.2f;
    private const float StartScale = 1.25f;

    private CQrTranslation translation = null!;
    private Sequence? sequence;
    private Action? onFinish;

    [Authored] private CanvasGroup canvasGroup = null!;
    [Authored] private CSummoningCardHeroButton[] heroButtons = [];
    [Authored] private Label title = null!;

    /// <summary>Lies over everything while the cards come in.</summary>
    [Authored] private Button killSequenceHeroesButton = null!;

    public bool IsShown { get; private set; }

    public void SetDependencies(CSummoningMenu menu) => Array.ForEach(heroButtons, button => button.SetDependencies(menu));

    /// <param name="onFinish">All cards are there.</param>
    public void ShowCardHeroes(List<CHero> heroes, ServerData.EHeroRarity usualRarity, Action onFinish)
    {
        Hide();
        this.onFinish = onFinish;
        title.Text = translation.GetText("SummoningMenu.NewHeroes", heroes.Count);
        Return();
        killSequenceHeroesButton.Object.SetActive(true);
        // The total is shared out: ten heroes get 0.2 seconds each, four get 0.5.
        var seconds = SummoningAnimationSequenceDuration / heroes.Count;
        sequence = Tweens.Sequence();
        for (var i = 0; i < heroes.Count; i++)
        {
            // There must be at least as many buttons as heroes, or the index throws.
            var button = heroButtons[i];
            button.Init(heroes[i], heroes[i].Rarity.Id != usualRarity);
            // The punch grows with the button's own scale: at 1 it is 0.25 in width and height.
            var scale = button.Transform.LocalScale;
            // Append waits for the previous card, while the two joined tweens run beside this one.
            sequence.Append(Tweens.Fade(button.CanvasGroup, 1, seconds).Ease(Ease.InOutSine));
            sequence.Join(Tweens.Fade(button.Glow, 1, seconds).Ease(Ease.InOutSine));
            sequence.Join(Tweens.Punch(button.Transform, scale * new Vector3(StartScale - 1, StartScale - 1, 0), seconds));
        }
        sequence.OnComplete(FinishShowHeroCards);
    }

    /// <summary>Shows all cards at once.</summary>
    public void StopSequence() => sequence?.Kill(complete: true);

    /// <summary>The same cards again.</summary>
    public void Return() => SetShown(true);

    /// <summary>They can come back.</summary>
    public void Hide() => SetShown(false);

    private void SetShown(bool isShown)
    {
        IsShown = isShown;
        // Input switches at once, ahead of the fade, so cards that are fading out take no more
        // clicks.
        canvasGroup.Interactable = canvasGroup.BlocksRaycasts = isShown;
        // Ends a fade still under way, or Hide followed by Return would leave two tweens pulling
        // at the same alpha.
        Tweens.KillAll(canvasGroup);
        Tweens.Fade(canvasGroup, isShown ? 1 : 0, FadeSeconds);
    }

    private void FinishShowHeroCards()
    {
        // Forgotten before the caller is told, so a late StopSequence finds nothing to kill.
        sequence = null;
        killSequenceHeroesButton.Object.SetActive(false);
        onFinish?.Invoke();
    }

    private void Ctor(CQrTranslation translation)
    {
        this.translation = translation;
        Listen(killSequenceHeroesButton.Click, StopSequence);
    }
}
