using Engine;

namespace Client;

/// <summary>One way to get stronger. The whole card leads there.</summary>
public sealed class CDefeatHintCard : Component
{
    private const float Seconds = 0.4f;

    [Authored] private EDefeatHintId id;
    [Authored] private Button button = null!;
    [Authored] private CanvasGroup canvasGroup = null!;
    [Authored] private Label hintNameText = null!;
    [Authored] private Label hintDescriptionText = null!;

    /// <summary>How far below its place the card begins.</summary>
    [Authored] private float depth;

    private Action? buttonClickAction;

    public EDefeatHintId Id => id;

    public void Init(string name, string description, Action action)
    {
        hintNameText.Text = name;
        hintDescriptionText.Text = description;
        if (buttonClickAction == null)
            button.Click.Add(() => buttonClickAction!());
        buttonClickAction = action;
        canvasGroup.Alpha = 0;
        Object.SetActive(true);
    }

    public void Hide() => Object.SetActive(false);

    /// <summary>Lets it come up to its place, which the layout has given it already.</summary>
    public void Appear(float delay)
    {
        var place = ((RectTransform)Transform).AnchoredPosition;
        ((RectTransform)Transform).AnchoredPosition = place with { Y = place.Y - depth };
        Tweens.Fade(canvasGroup, 1, Seconds).Delay(delay).Ease(Ease.InOutSine).Unscaled();
        Tweens.MoveAnchoredY((RectTransform)Transform, place.Y, Seconds).Delay(delay).Ease(Ease.InOutSine).Unscaled();
    }
}

/// <summary>What would have helped in a lost fight.</summary>
public enum EDefeatHintId
{
    None = 0,
    UpgradeYourHeroes = 1,
    SelectBetterHeroes = 2,
    UpgradeYourItems = 3,
}
