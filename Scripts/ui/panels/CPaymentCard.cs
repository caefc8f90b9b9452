using Engine;

namespace Client;

/// <summary>One way to pay for something: with a currency, or with a video.</summary>
public sealed class CPaymentCard : Component
{
    [Authored] private Label titleText = null!;
    [Authored] private Label noteText = null!;
    [Authored] private CBuyButton priceButton = null!;

    /// <summary>Takes the place of the other one where it is shown.</summary>
    [Authored] private CRewardedVideoButton videoButton = null!;

    public CBuyButton PriceButton => priceButton;
    public CRewardedVideoButton VideoButton => videoButton;

    /// <param name="title">What it brings.</param>
    /// <param name="note">For example how often it can still be had today.</param>
    public void SetTexts(string title, string note) => (titleText.Text, noteText.Text) = (title, note);
}
