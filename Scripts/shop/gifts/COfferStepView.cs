using Engine;

namespace Client;

/// <summary>The look of one step of a chain of offers.</summary>
public sealed class COfferStepView : Component
{
    private Sprite? usualBackground, usualVideoSprite;

    [Authored] private CCurrencyRewardView reward = null!;
    [Authored] private CBuyButton buyButton = null!;
    [Authored] private CRewardedVideoButton videoButton = null!;
    [Authored] private CPulseItem pulseItem = null!;
    [Authored] private CImportantMenuMarker marker = null!;
    [Authored] private Image background = null!;
    [Authored] private Image videoImage = null!;

    /// <summary>What the video brings; only the step that can be taken has room for it.</summary>
    [Authored] private Label videoWord = null!;

    /// <summary>Lies over steps that have to wait.</summary>
    [Authored] private SceneObject shade = null!;

    [Authored] private SceneObject claimed = null!;
    [Authored] private Sprite activeBackground = null!;
    [Authored] private Sprite activeVideoSprite = null!;

    public CCurrencyRewardView Reward => reward;
    public CBuyButton BuyButton => buyButton;
    public CRewardedVideoButton VideoButton => videoButton;
    public CPulseItem PulseItem => pulseItem;
    public CImportantMenuMarker Marker => marker;

    /// <param name="isActive">It is the one to be taken next.</param>
    public void Show(bool isActive, bool isClaimed, IPrice price, string word)
    {
        usualBackground ??= background.Sprite;
        usualVideoSprite ??= videoImage.Sprite;
        background.Sprite = isActive ? activeBackground : usualBackground;
        videoImage.Sprite = isActive ? activeVideoSprite : usualVideoSprite;
        videoWord.Text = word;
        videoWord.Object.SetActive(isActive && word.Length > 0);
        shade.SetActive(!isActive && !isClaimed);
        claimed.SetActive(isClaimed);
        buyButton.Object.SetActive(!isClaimed && price is CFreePrice);
        videoButton.Object.SetActive(!isClaimed && price is CRewardedVideoPrice);
        reward.SwitchToGrayscale(isClaimed);
    }
}
