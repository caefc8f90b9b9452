/*
 * Passes hovering and clicks on one star on to its CReviewScreening, which decides what is lit and
 * what is saved.
 */
using Engine;

namespace Client;

/// <summary>One of the stars that the player can give.</summary>
public sealed class CReviewScreeningStar : Component, IPointerEnter
{
    [Authored] private Image image = null!;
    [Authored] private Button button = null!;
    [Authored] private Sprite selected = null!;
    [Authored] private Sprite unselected = null!;

    private CReviewScreening reviewScreening = null!;
    private int rating;

    /// <summary>
    /// Ratings start at 1: the star at index 2 gets rating 3, and hovering over it lights indexes 0
    /// to 2.
    /// </summary>
    public void Init(CReviewScreening reviewScreening, int rating)
    {
        (this.reviewScreening, this.rating) = (reviewScreening, rating);
        Listen(button.Click, () => reviewScreening.SaveRating(rating));
    }

    public void OnPointerEnter(PointerEvent e) => reviewScreening.ForecastRating(rating);

    public void SetSelected(bool isSelected) => image.Sprite = isSelected ? selected : unselected;
}
