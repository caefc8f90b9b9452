using Engine;

namespace Client;

/// <summary>One of ten summoned heroes. A click shows the hero in its scene.</summary>
public sealed class CSummoningCardHeroButton : Component
{
    /// <summary>Light is paler than the frame of the card.</summary>
    private const float GlowPaleness = 0.35f;

    private CSummoningMenu summoningMenu = null!;
    private CHero? hero;

    [Authored] private Button button = null!;
    [Authored] private CHeroCard card = null!;

    /// <summary>Lights up behind heroes who are rarer than usual.</summary>
    [Authored] private Image glow = null!;

    public CanvasGroup CanvasGroup => card.CanvasGroup;
    public Image Glow => glow;

    public void SetDependencies(CSummoningMenu menu) => summoningMenu = menu;

    public void Init(CHero hero, bool isRarerThanUsual)
    {
        this.hero = hero;
        card.Init(hero);
        CanvasGroup.Alpha = 0;
        glow.Color = Color.Lerp(hero.Rarity.Color, Color.White, GlowPaleness).WithAlpha(0);
        glow.Object.SetActive(isRarerThanUsual);
    }

    public void ShowHero()
    {
        if (hero != null)
            summoningMenu.ShowSceneAndHero(hero);
    }

    private void Ctor() => Listen(button.Click, ShowHero);
}
