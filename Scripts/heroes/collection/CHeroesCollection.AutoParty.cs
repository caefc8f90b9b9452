using ServerData;

namespace Client;

// Which heroes make the best party.
public sealed partial class CHeroesCollection
{
    private const float RoleBonus = 1.2f;

    /// <summary>In percent of a hero's power, for each enemy that it is strong or weak against.</summary>
    private const int AffinityBonus = 50;

    /// <summary>Puts the best party into the cells. The whole party flies there from the grid.</summary>
    public void AutoParty()
    {
        if (IsPlacingParty)
            return;

        ReturnAllHeroesToPlayerCollection(useAnimation: false);
        heroesPower = 0;
        PlaceParty(PickParty(out var queue), queue);
    }

    /// <summary>Shows the player the button that does the work.</summary>
    public void PointToAutoParty() => autoPartyButton?.Transform.DoHugePunchScaleXY();

    public void ReturnAllHeroesToPlayerCollection(bool useAnimation)
    {
        foreach (var cell in HeroCells)
            if (cell.IsSelected)
                cell.ReturnData(EHeroSortMode.None, useAnimation);
    }

    /// <returns>The hero who is strongest here: against these enemies, and in this place. None when nobody is free.</returns>
    public CHero? DefineHighHeroForCell(EHeroRole cardRole, ECellType cellType, bool canUseHeroWithMaxLvl, bool ignoreUsage)
    {
        var candidates = GetAllFreeHeroes(canUseHeroWithMaxLvl && cellType != ECellType.None, ignoreUsage);
        var best = GetHeroWithMaxPower(candidates);
        foreach (var hero in candidates)
            if (hero != null && Score(best!) < Score(hero))
                best = hero;
        return best;

        float Score(CHero hero) => (GetAffinityBonus(hero.Affinity.Id) / 100 + 1) * hero.Power * (hero.Role.Id == cardRole ? RoleBonus : 1);
    }

    public CHero? GetHeroWithMaxPower(CHero?[] heroes) => heroes.OfType<CHero>().MaxBy(hero => hero.Power);

    /// <returns>In percent: what all enemies of the stage together mean for such a hero.</returns>
    public float GetAffinityBonus(EAffinity heroAffinity)
    {
        // Without known enemies every hero is worth the same.
        if (stage == null)
            return 1;

        var enemies = stage.Rounds.SelectMany(round => round.Enemies).OfType<CHeroTransportData>().ToList();
        return enemies.Count == 0 ? 0 : (float)enemies.Sum(enemy => GetBonusAgainst(heroConfigManager.GetConfig(enemy.Id)!.Affinity)) / enemies.Count;

        int GetBonusAgainst(EAffinity enemy) => heroAffinity switch
        {
            EAffinity.Fire => CalculateAffinityBonus(enemy, EAffinity.Air, EAffinity.Water),
            EAffinity.Air => CalculateAffinityBonus(enemy, EAffinity.Water, EAffinity.Fire),
            EAffinity.Water => CalculateAffinityBonus(enemy, EAffinity.Fire, EAffinity.Air),
            _ => 0,
        };
    }

    public int CalculateAffinityBonus(EAffinity enemyAffinity, EAffinity lowAffinity, EAffinity strongAffinity) =>
        enemyAffinity == lowAffinity ? AffinityBonus : enemyAffinity == strongAffinity ? -AffinityBonus : 0;

    /// <param name="queue">Who waits behind the party, in order.</param>
    /// <returns>For each cell of the party its hero.</returns>
    private CHero?[] PickParty(out List<CHero> queue)
    {
        queue = [];
        var picks = new List<CHero>();
        var places = HeroCells.TakeWhile(cell => cell.CellType != ECellType.None).ToList();
        for (var i = 0; i < HeroCells.Length; i++)
        {
            var isInQueue = HeroCells[i].CellType == ECellType.None;
            var hero = isInQueue ? GetAllFreeHeroes(false, true).OfType<CHero>().MaxBy(hero => (hero.Rank, hero.Level))
                : isMultiBattleArea && i == 0 ? GetAllFreeHeroes(true, true).OfType<CHero>().MaxBy(hero => (hero.Rank, hero.Level, hero.Power))
                : DefineHighHeroForCell(HeroCells[i].HeroCellType, HeroCells[i].CellType, !isMultiBattleArea, true);
            if (hero == null && isInQueue)
                break;
            if (hero == null)
                continue;

            selectedCards.Add(hero);
            (isInQueue ? queue : picks).Add(hero);
        }

        // Everybody stands where the own role is wanted, and the others fill up.
        var party = new CHero?[places.Count];
        if (!isMultiBattleArea)
            for (var i = 0; i < party.Length; i++)
                party[i] = Take(picks.FindIndex(hero => hero.Role.Id == places[i].HeroCellType));
        for (var i = 0; i < party.Length; i++)
            party[i] ??= Take(picks.Count > 0 ? 0 : -1);
        return party;

        CHero? Take(int index)
        {
            if (index < 0)
                return null;

            var hero = picks[index];
            picks.RemoveAt(index);
            return hero;
        }
    }
}
