using ServerData;

namespace Server;

/// <summary>The player's heroes, and the luck of the next summons.</summary>
public sealed class Roster(Player player) : PlayerPart(player)
{
    public List<Hero> Heroes { get; } = [];
    public int LastUid { get; private set; }
    public int GenerationSeed { get; private set; }

    /// <summary>How far the draws since the seed have gone.</summary>
    public int GenerationPosition { get; private set; }

    public CHeroRarityRandomTransportData[] Luck { get; private set; } = [];
    public bool HasSummonedEpicScroll { get; private set; }

    /// <summary>How many of the fixed heroes of the tutorial have come.</summary>
    public int CountTutorialHeroes { get; private set; }

    public Hero this[int uid] => Heroes.Find(hero => hero.Uid == uid) ?? throw new Refusal($"The player has no hero {uid}");

    /// <summary>A hero as it comes out of a scroll, unless rank and level say otherwise.</summary>
    public Hero AddNew(EHeroId id, int rank = 0, int level = 0)
    {
        var rules = CGameValuesConfig.Heroes;
        var rarity = rules.GetHeroConfig(id).Rarity;
        if (rank == 0)
            rank = rules.GetStartRankByRarity(rarity);

        var hero = new Hero
        {
            Uid = ++LastUid,
            Id = id,
            Rank = rank,
            Level = Math.Clamp(level, rules.GetStartLevelByRank(rank), rules.GetMaxLevelByRank(rank)),
            Items = [.. Enumerable.Range(0, CItemsConfig.ItemsCount).Select(_ => new Item())],
        };
        Heroes.Add(hero);
        Player.Count(CDeeds.HeroJoined(rarity));
        return hero;
    }

    public void Remove(Hero hero) => Heroes.Remove(hero);

    public bool HasRoomFor(int count) => CHeroesConfig.HasRoomFor(count, Heroes.Count, Player.IsSummonOfTutorial);

    /// <summary>Each hero must be the player's and stand alone in its cell.</summary>
    public void CheckParty(CDungeonHero[] party, int countCells)
    {
        Refusal.Unless(party.Length <= countCells);
        Refusal.Unless(party.DistinctBy(place => place.HeroUid).Count() == party.Length);
        Refusal.Unless(party.DistinctBy(place => place.Cell).Count() == party.Length);
        Refusal.Unless(Array.TrueForAll(party, place => place.Cell is > ECellType.None and <= ECellType.Back && CanUse(this[place.HeroUid])));
    }

    /// <summary>The gift for early friends of the game joins a little later.</summary>
    public bool CanUse(Hero hero) =>
        hero.Id != CHeroesConfig.PreregistrationHeroReward || Player.Level >= CPlayerLevelConfig.PreregistrationHeroUnlockedPlayerLevel;

    /// <summary>Draws the same heroes as the game, which names none of them.</summary>
    public List<Hero> Summon(CScrollConfig scroll, int count, bool isGrandRitual)
    {
        var generator = CHeroGenerator.Restore(Luck, GenerationSeed, GenerationPosition);
        var heroes = new List<Hero>();
        for (var i = 0; i < count; i++)
            heroes.Add(AddNew(Draw(scroll, generator, isGrandRitual)));

        GenerationPosition = generator.Position;
        Luck = [.. from lucks in generator.HeroRarityRandomsPerScroll
                   from luck in lucks.Value
                   where luck.Value.CloneCurrentAccumulatedChances().Count > 0
                   select new CHeroRarityRandomTransportData(lucks.Key, luck.Key, luck.Value)];
        return heroes;
    }

    public void AddForDeveloper(CDebugHeroTransportData wish)
    {
        var ids = wish.AddAllHeroes ? [.. CGameValuesConfig.Heroes.GetAllSummonableHeroes().Select(hero => hero.Id)] : new[] { wish.HeroId };
        foreach (var id in ids.Where(id => id != EHeroId.None))
            AddNew(id, wish.Rank, wish.Level);
    }

    /// <summary>Gives the heroes that a lesson would have brought.</summary>
    public void SkipLessonInSummoning()
    {
        var heroes = CGameValuesConfig.Heroes.TutorialSummonedHeroIds;
        var scrolls = CountTutorialHeroes == 0 ? CGameValuesConfig.TutorialFirstSummonCurrencies : CGameValuesConfig.TutorialSecondSummonCurrencies;
        for (var left = scrolls.Values.Sum(); left > 0 && CountTutorialHeroes < heroes.Length; left--)
            AddNew(heroes[CountTutorialHeroes++]);
        foreach (var scroll in scrolls.Keys)
            Player.Wallet.Set(scroll, 0);
    }

    /// <summary>The game cannot begin in the middle of a lesson, where scrolls are spent already.</summary>
    public void MendLessons()
    {
        var countFirst = CGameValuesConfig.CountFirstTutorialHeroes;
        if (CountTutorialHeroes > countFirst)
            Player.DoneLessons.Add(ETutorialSequenceId.SecondSummoning);
        if (CountTutorialHeroes == 0 || Player.DoneLessons.Contains(ETutorialSequenceId.FirstSummoning))
            return;

        if (CountTutorialHeroes >= countFirst)
        {
            Player.FinishFirstSummoning();
            return;
        }
        Heroes.Clear();
        CountTutorialHeroes = 0;
        foreach (var (scroll, count) in CGameValuesConfig.TutorialFirstSummonCurrencies.Where(start => start.Value > 0))
            Player.Wallet.Set(scroll, count);
    }

    /// <summary>The game makes its generator anew with every record.</summary>
    public CHeroesTransportData ToRecord()
    {
        GenerationSeed = Seeds.New();
        GenerationPosition = 0;
        return new CHeroesTransportData(
            GenerationSeed, LastUid, [.. Heroes.Select(hero => hero.ToRecord())], Luck, HasSummonedEpicScroll);
    }

    private EHeroId Draw(CScrollConfig scroll, CHeroGenerator generator, bool isGrandRitual)
    {
        int? lesson = Player.IsSummonOfTutorial ? CountTutorialHeroes : null;
        int? ritual = isGrandRitual ? Player.GrandRitual.CountFirstHeroes.GetValueOrDefault(scroll.Rarity) : null;
        switch (CFixedHeroes.Find(scroll, GenerationSeed, lesson, HasSummonedEpicScroll, ritual, out var hero))
        {
            case CFixedHeroes.ESource.Lesson:
                // The second lesson ends with the last of its heroes.
                if (++CountTutorialHeroes == CGameValuesConfig.Heroes.TutorialSummonedHeroIds.Length)
                    Player.DoneLessons.Add(ETutorialSequenceId.SecondSummoning);
                return hero;
            case CFixedHeroes.ESource.FirstEpicScroll:
                HasSummonedEpicScroll = true;
                return hero;
            case CFixedHeroes.ESource.GrandRitual:
                Player.GrandRitual.CountFirstHeroes[scroll.Rarity] = ritual!.Value + 1;
                return hero;
            default:
                return generator.GetRandomHero(scroll, Player.Level).Id;
        }
    }
}
