/*
 * Makes a hero card clickable. Init binds the hero and clears the glow, so the card can be used
 * again for another one. A left click lights the card and then passes it to the listeners of
 * OnClicked.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>A hero that the player can choose.</summary>
public sealed class CHeroCardButton : Component, IPointerClick
{
    [Authored] private CHeroCard heroCard = null!;

    /// <summary>Around the chosen one.</summary>
    [Authored] private Image selectedGlow = null!;

    public CEvent<CHeroCardButton> OnClicked { get; } = new();
    public CHero Hero { get; private set; } = null!;
    public CHeroCard HeroCard => heroCard;

    public CHeroCardButton Init(CHero hero)
    {
        Hero = hero;
        heroCard.Init(hero);
        SetSelected(false);
        return this;
    }

    public void SetSelected(bool isSelected)
    {
        selectedGlow.Enabled = isSelected;
        // Taking the choice away also ends a blinking rank, but choosing a card starts none.
        if (!isSelected)
            heroCard.StopBlinkRank();
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (e.Button != PointerButton.Left)
            return;

        // Lights only this card; the one chosen before isn't known here, so a listener has to put
        // it out.
        SetSelected(true);
        OnClicked.Invoke(this);
    }
}
