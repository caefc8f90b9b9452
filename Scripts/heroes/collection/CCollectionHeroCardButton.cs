using Engine;

namespace Client;

/// <summary>A hero of the grid. A click chooses it.</summary>
public sealed class CCollectionHeroCardButton : Component
{
    private CHeroesCollection heroesCollection = null!;
    private CQrMenuManager menuManager = null!;

    [Authored] private Button cardButton = null!;
    [Authored] private CHeroCard heroCard = null!;

    /// <summary>Lies over a hero who joins the player only later.</summary>
    [Authored] private SceneObject lockObject = null!;

    /// <summary>The last one that it has shown.</summary>
    public CHero? Hero { get; private set; }

    public RectTransform RectTransform => heroCard.RectTransform;
    public Button Button => cardButton;

    public void Init() => cardButton.Click.Add(() => heroesCollection.RefreshHeroes(Hero!, isLateRefresh: true));

    public void SetActive(bool state) => Object.SetActive(state);

    public void SetHeroesCollection(CHeroesCollection heroesCollection) => this.heroesCollection = heroesCollection;

    public void SetHeroData(CHero hero)
    {
        Hero = hero;
        heroCard.Init(hero);
        var isFood = menuManager.GetExistingMenu<CHeroesMenu>((int)EMenuId.HeroesMenu) is { IsActive: true };
        heroCard.SetLockStatus(isFood && !hero.CanSacrifice());
        lockObject.SetActive(!hero.CanBeUsed);
    }

    private void Ctor(CQrMenuManager menuManager) => this.menuManager = menuManager;
}
