/*
 * Draws heroes for a scroll, adds them to the player at once and then reports the summoning to the
 * server. Both public ways in end in the private Summon, which calls Draw once per hero. Draw asks
 * CFixedHeroes for a predetermined hero first and otherwise uses the player's generator. The
 * counters and flags that Draw moves on steer later draws, so a changed number or order of draws
 * changes who comes.
 */
using ServerData;

namespace Client;

/// <summary>
/// Turns scrolls that have been paid for into heroes. The server is not told who came: it draws the same heroes itself, so
/// both sides must draw in the same order and equally often.
/// </summary>
public sealed class CSummoner(CPlayer player, CHero.Factory heroFactory, CServerHits serverHits, CAnalytics analytics, CPlayTimeCounter playTimeCounter)
{
    private CPlayerGrandRitual Ritual => player.GrandRitual;

    private bool IsLesson => CFixedHeroes.IsLesson(player.Tutorial.SummonedHeroesCount, player.GameModes.Campaign.FirstChapter.IsCompleted);

    public bool HasRoomFor(int count) => CHeroesConfig.HasRoomFor(count, player.Heroes.HeroesList.Count, IsLesson);

    /// <returns>The new heroes in the order in which they came.</returns>
    public List<CHero> Summon(CScrollConfig scroll, int count = 1, bool byVideo = false) => Summon(scroll, count, byVideo, ritualIndex: -1);

    /// <summary>Takes the next offer of the ritual and summons with its scroll.</summary>
    public List<CHero> SummonByRitual()
    {
        // Index and scroll are read before the claim, because both describe the current offer and
        // the claim may change which one that is.
        var index = Ritual.CurrentOfferIndex;
        var scroll = CGameValuesConfig.Scrolls.GetConfig(Ritual.GetCurrentScrollRarity());
        Ritual.ClaimCurrentReward();
        return Summon(scroll, count: 1, byVideo: false, index);
    }

    private List<CHero> Summon(CScrollConfig scroll, int count, bool byVideo, int ritualIndex)
    {
        var heroes = new List<CHero>(count);
        for (var i = 0; i < count; i++)
            heroes.Add(heroFactory.Create(Draw(scroll, ritualIndex), player.LeagueRespectLevels));
        heroes.ForEach(player.Heroes.AddHero);

        var isMissionDone = player.Count(CDeeds.HeroesSummoned([.. heroes.Select(hero => hero.Rarity.Id)], scroll.SummonPrice.Currency));
        if (Ritual.IsAllOffersBought)
            isMissionDone |= player.Count(CDeeds.GrandRitualFinished());

        // Read before the request goes out, since the tutorial may have moved on when the answer
        // arrives.
        var isLesson = player.Tutorial.IsActiveSequence(ETutorialSequenceId.FirstSummoning) || player.Tutorial.IsActiveSequence(ETutorialSequenceId.SecondSummoning);
        var isNoAds = player.NoAdsManager.IsActive;
        var request = new CSummonHeroesHitRequest(
            scroll.Rarity, count > 1, new SRewardedVideoInfo(byVideo, isNoAds), ritualIndex >= 0, ritualIndex, playTimeCounter.GetTotalPlayTimeSeconds());
        serverHits.Hit<CSummonHeroesHitRequest, CSummonHeroesHitResponse>(request).SuccessCallback(response =>
        {
            if (!isLesson)
                analytics.SummonedHeroes([.. heroes.Select(hero => (hero.Id, hero.Rarity.Id))], scroll.Rarity, byVideo);
            if (response.IsGrandRitual)
                analytics.SummonGrandRitual(response.GrandRitualIndex, isNoAds);
            player.ReportMission(isMissionDone);
        }).Go();
        return heroes;
    }

    /// <summary>
    /// A fixed hero moves on the counter or flag of its source, or the next draw would find the
    /// same state again. A ritualIndex of -1 means no ritual; 0 is already a valid offer.
    /// </summary>
    private EHeroId Draw(CScrollConfig scroll, int ritualIndex)
    {
        // Asked again for each hero: if the first lesson draw passes 0 and is served, the next
        // passes 1, and a batch can leave the lesson midway.
        int? lesson = IsLesson ? player.Tutorial.SummonedHeroesCount : null;
        int? ritual = ritualIndex >= 0 ? Ritual.GetCountSummonedFirstTimeHeroes(scroll.Rarity) : null;
        switch (CFixedHeroes.Find(scroll, player.HeroGenerator.GenerationSeed, lesson, player.Heroes.HasSummonedEpicScroll, ritual, out var hero))
        {
            case CFixedHeroes.ESource.Lesson:
                player.Tutorial.SummonedHeroesCount++;
                return hero;
            case CFixedHeroes.ESource.FirstEpicScroll:
                player.Heroes.HasSummonedEpicScroll = true;
                return hero;
            case CFixedHeroes.ESource.GrandRitual:
                Ritual.IncreaseFirstTimeGrandRitualHeroesCount(ritualIndex);
                return hero;
            default:
                return player.GenerateNewHero(scroll).Id;
        }
    }
}
