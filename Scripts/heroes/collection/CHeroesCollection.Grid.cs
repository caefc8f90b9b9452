using System.Numerics;
using ServerData;

namespace Client;

// What the grid shows.
public sealed partial class CHeroesCollection
{
    /// <summary>While it is there and false, heroes that cannot learn any more are not shown.</summary>
    public Func<bool>? canShowHeroesWithMaxLevel;

    /// <summary>-1 shows every rank.</summary>
    public int rankToSort = -1;

    /// <summary>What the grid shows now.</summary>
    private CHero[] sacraficableHeroes = [];

    public void SetMaxLevelHeroCondition(Func<bool> condition) => canShowHeroesWithMaxLevel = condition;

    /// <returns>For each hero of the player itself, or none where it cannot be chosen now.</returns>
    public CHero?[] GetAllFreeHeroes(bool canUseHeroWithMaxLevel, bool ignoreUsage) => Array.ConvertAll(heroes, hero =>
        (canUseHeroWithMaxLevel || !hero.IsMaxLevel) && (!ignoreUsage || hero.CanBeUsed) && !selectedCards.Contains(hero) ? hero : null);

    public void ShowHeroes(EHeroSortMode heroSortMode, bool scrollToBegin) => ShowHeroes(GetAllFreeHeroes(true, false), heroSortMode, scrollToBegin);

    public void ShowHeroes(IEnumerable<CHero?> showHeroes, EHeroSortMode heroSortMode, bool scrollToBegin)
    {
        var canLearnOnly = canShowHeroesWithMaxLevel?.Invoke() == false;
        var shown = Sort(showHeroes.OfType<CHero>().Where(hero => !canLearnOnly || !hero.IsMaxLevel), heroSortMode);
        sacraficableHeroes = [.. shown.Where(hero => rankToSort == -1 || hero.Rank == rankToSort)];

        ReturnAllOwned();
        SetContentItems(GetRows());
        TryShowSelectHeroesHint(selectedCards.Count);
        ShowNothingToSacrifice(sacraficableHeroes.Length == 0 && !GetCurrencyCards().HasAmbrosia);
        if (scrollToBegin)
        {
            ScrollRectContent.AnchoredPosition = Vector2.Zero;
            ForceRefresh();
        }
        TryShowTutorial();
    }

    /// <summary>Heroes that are alike keep their order.</summary>
    private static IEnumerable<CHero> Sort(IEnumerable<CHero> heroes, EHeroSortMode mode) => mode switch
    {
        EHeroSortMode.UpperToLower => heroes.OrderByDescending(Strength).ThenBy(hero => hero.Id),
        EHeroSortMode.LowerToUpper => heroes.OrderBy(Strength).ThenBy(hero => hero.Id),
        _ => heroes,
    };

    private static (int Rank, int Level, EHeroRarity Rarity, long Xp) Strength(CHero hero) => (hero.Rank, hero.Level, hero.Rarity.Id, hero.Xp);

    /// <summary>The first row is there also without heroes; cards for currencies take places in it.</summary>
    private List<CCollectionHeroCardButtonsRowPoolableItem.SSetup> GetRows()
    {
        var first = GetCurrencyCards();
        var places = HeroCardsPerRowCount - first.CountCards;
        return
        [
            first with { Heroes = [.. sacraficableHeroes.Take(places)] },
            .. sacraficableHeroes.Skip(places).Chunk(HeroCardsPerRowCount).Select(row => new CCollectionHeroCardButtonsRowPoolableItem.SSetup { Heroes = row }),
        ];
    }

    private void ShowHeroesPower(CQrTranslation translation)
    {
        if (partyPowerText != null)
            partyPowerText.Text = CTextIcons.Power(heroesPower);
    }

    /// <summary>Asks the player to choose somebody.</summary>
    private void TryShowSelectHeroesHint(int countSelectedHeroes)
    {
        selectHeroesHintRoot?.SetActive(countSelectedHeroes == 0);
        selectHeroesMultiBattleQueueHintRoot?.SetActive(!Array.Exists(HeroCells, cell => cell.CellType == ECellType.None && cell.Hero != null));
    }
}
