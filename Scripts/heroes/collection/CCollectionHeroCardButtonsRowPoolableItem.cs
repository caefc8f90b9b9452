using Engine;

namespace Client;

/// <summary>A row of the hero grid. Its buttons show other heroes whenever it comes into view.</summary>
public sealed class CCollectionHeroCardButtonsRowPoolableItem : CPoolableItem<CCollectionHeroCardButtonsRowPoolableItem.SSetup>
{
    /// <summary>Four.</summary>
    [Authored] private CCollectionHeroCardButton[] collectionHeroCardButtons = [];

    // Only in the list of what a hero can be fed with.
    [Authored] private CXpPotionBuyCard? xpPotionBuyCard;
    [Authored] private CXpPotionCard? xpPotionCard;
    [Authored] private CXpNectarBuyCard? xpNectarBuyCard;
    [Authored] private CXpNectarCard? xpNectarCard;
    [Authored] private CAmbrosiaBuyCard? ambrosiaBuyCard;
    [Authored] private CAmbrosiaFoodCard? ambrosiaCard;

    public override float Size => Transform.SizeDelta.Y;
    public CCollectionHeroCardButton[] HeroCards => collectionHeroCardButtons;

    private CBasicHeroCurrencyCard?[] CurrencyCards => [xpPotionBuyCard, xpPotionCard, xpNectarBuyCard, xpNectarCard, ambrosiaBuyCard, ambrosiaCard];

    public override void Init()
    {
        base.Init();
        foreach (var card in collectionHeroCardButtons)
            card.Init();
    }

    public void SetDependencies(CHeroesCollection heroesCollection, CUpgradeHeroTable? upgradeHeroTable)
    {
        if (upgradeHeroTable != null)
        {
            foreach (var card in CurrencyCards)
                card?.Init(upgradeHeroTable, heroesCollection);
        }
        foreach (var card in collectionHeroCardButtons)
            card.SetHeroesCollection(heroesCollection);
    }

    public override void SetupData(SSetup data)
    {
        xpPotionBuyCard?.SetActive(data.ShowBuyXpPotion);
        xpPotionCard?.SetActive(data.HasXpPotion);
        xpNectarBuyCard?.SetActive(data.ShowBuyXpNectar);
        xpNectarCard?.SetActive(data.HasXpNectar);
        ambrosiaBuyCard?.SetActive(data.ShowBuyAmbrosia);
        ambrosiaCard?.SetActive(data.HasAmbrosia);
        for (var i = 0; i < collectionHeroCardButtons.Length; i++)
        {
            var index = i - data.CountCards;
            var hasHero = index >= 0 && index < data.Heroes.Length;
            if (hasHero)
                collectionHeroCardButtons[i].SetHeroData(data.Heroes[index]);
            collectionHeroCardButtons[i].SetActive(hasHero);
        }
    }

    /// <summary>The first thing or hero that can be given away; none in a row without.</summary>
    public RectTransform? GetFood()
    {
        if ((PlaceOf(xpPotionCard) ?? PlaceOf(xpNectarCard) ?? PlaceOf(ambrosiaCard)) is { } thing)
            return thing;

        foreach (var card in collectionHeroCardButtons)
            if (card.Object.ActiveSelf && card.Hero!.CanSacrifice())
                return card.RectTransform;
        return null;
    }

    /// <summary>Leads to more things of that kind; none in most rows.</summary>
    public RectTransform? GetBuyCard() => PlaceOf(xpPotionBuyCard) ?? PlaceOf(ambrosiaBuyCard);

    /// <summary>None when the hero is not in this row.</summary>
    public RectTransform? TryGetHeroTransformByUid(int heroUid) =>
        Array.Find(collectionHeroCardButtons, card => card.Hero?.Uid == heroUid)?.RectTransform;

    private static RectTransform? PlaceOf(Component? card) => card?.Object.ActiveSelf == true ? (RectTransform)card.Transform : null;

    /// <summary>Cards for currencies take the first places of the row.</summary>
    public readonly record struct SSetup()
    {
        public bool ShowBuyXpPotion { get; init; }
        public bool HasXpPotion { get; init; }
        public bool ShowBuyXpNectar { get; init; }
        public bool HasXpNectar { get; init; }
        public bool ShowBuyAmbrosia { get; init; }
        public bool HasAmbrosia { get; init; }

        /// <summary>No more than there are places.</summary>
        public CHero[] Heroes { get; init; } = [];

        public int CountCards => Count(ShowBuyXpPotion) + Count(HasXpPotion) + Count(ShowBuyXpNectar) + Count(HasXpNectar) + Count(ShowBuyAmbrosia) + Count(HasAmbrosia);

        private static int Count(bool isShown) => isShown ? 1 : 0;
    }
}
