using Engine;
using ServerData;

namespace Client;

/// <summary>A place that the player fills from the hero grid.</summary>
public abstract class CBaseHeroCell : Component
{
    [Authored] private RectTransform rectTransform = null!;
    [Authored] private CHeroCard heroCard = null!;

    /// <summary>None until the grid knows the cell.</summary>
    protected CHeroesCollection? HeroesCollection { get; private set; }

    protected CCurrencyConfigManager currencyConfigManager { get; private set; } = null!;
    protected CQrTranslation Translation { get; private set; } = null!;
    protected CPlayer Player { get; private set; } = null!;

    public RectTransform RectTransform => rectTransform;
    public CHeroCard HeroCard => heroCard;
    public int CountItems { get; protected set; }
    public int CellIndex { get; protected set; }
    public CHero? Hero { get; protected set; }

    /// <summary>It holds a hero, or what else it can hold.</summary>
    public bool IsSelected { get; protected set; }

    /// <summary>Who would do well here.</summary>
    public abstract EHeroRole HeroCellType { get; }

    /// <summary>None for a cell outside of the party.</summary>
    public abstract ECellType CellType { get; }

    public virtual void Init(CHeroesCollection heroesCollection, CQrTranslation translation, CCurrencyConfigManager currencyConfigManager, CPlayer player, int count)
    {
        (HeroesCollection, Translation, this.currencyConfigManager, Player) = (heroesCollection, translation, currencyConfigManager, player);
        CountItems = count;
    }

    public virtual void ShowHero(CHero hero)
    {
        IsSelected = true;
        HeroesCollection?.RefreshGlowIndexCard();
        Hero = hero;
        heroCard.EnableObject();
        heroCard.CanvasGroup.BlocksRaycasts = false;        // clicks go to the cell
        heroCard.Init(hero);
    }

    /// <summary>The next hero goes here again.</summary>
    public virtual void HideHero()
    {
        Hero = null;
        IsSelected = false;
        heroCard.DisableObject(false);
        HeroesCollection?.SetSelectedCell(this);
    }

    public virtual void SetEnableGlow(bool isEnable)
    {
    }

    /// <summary>The cell is empty, and gone until a screen needs it.</summary>
    public virtual void ResetCell()
    {
        Object.SetActive(false);
        IsSelected = false;
        heroCard.DisableObject(false);
        Hero = null;
    }

    /// <summary>Gives back to the grid what it holds.</summary>
    /// <param name="heroSortMode">The grid's order afterwards.</param>
    public abstract void ReturnData(EHeroSortMode heroSortMode, bool useAnimation);
}
