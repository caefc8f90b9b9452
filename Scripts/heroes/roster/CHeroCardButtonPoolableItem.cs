/*
 * Lets the pooled row reuse a card button: SetupData binds it to another hero, and Size gives the
 * row its width.
 */
using Engine;

namespace Client;

/// <summary>A place in the row of heroes.</summary>
public sealed class CHeroCardButtonPoolableItem : CPoolableItem<CHero>
{
    [Authored] private CHeroCardButton heroCardButton = null!;

    public override float Size => Transform.Rect.Width;
    public CHero Hero => heroCardButton.Hero;
    public CHeroCardButton HeroCard => heroCardButton;

    public override void SetupData(CHero data) => heroCardButton.Init(data);
}
