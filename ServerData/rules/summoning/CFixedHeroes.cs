using VornEngine;

namespace ServerData;

/// <summary>The heroes that come out of scrolls whatever luck says. Client and server ask with the same numbers.</summary>
public static class CFixedHeroes
{
    /// <summary>What a fixed hero belongs to.</summary>
    public enum ESource
    {
        None,
        Lesson,
        FirstEpicScroll,
        GrandRitual,
    }

    /// <summary>Whether the heroes that come now are part of a lesson. What it promises also comes after a lesson that was cut short.</summary>
    /// <param name="countLessonHeroes">How many of them have come.</param>
    public static bool IsLesson(int countLessonHeroes, bool isFirstChapterCompleted) => countLessonHeroes
        < (isFirstChapterCompleted ? CGameValuesConfig.Heroes.TutorialSummonedHeroIds.Length : CGameValuesConfig.CountFirstTutorialHeroes);

    /// <param name="seed">That of the player's <see cref="CHeroGenerator"/>.</param>
    /// <param name="countLessonHeroes">Null if this is no lesson.</param>
    /// <param name="countRitualHeroes">How many fixed heroes the grand ritual has given for this scroll; null if the scroll is not part of it.</param>
    /// <returns>What the caller counts on. Without a source luck decides.</returns>
    public static ESource Find(
        CScrollConfig scroll, int seed, int? countLessonHeroes, bool hasSummonedEpicScroll, int? countRitualHeroes, out EHeroId hero)
    {
        var rules = CGameValuesConfig.Heroes;
        if (countLessonHeroes is { } next && IsScrollOfLesson(scroll, next))
        {
            hero = rules.TutorialSummonedHeroIds[next];
            return ESource.Lesson;
        }
        if (!hasSummonedEpicScroll && scroll.Rarity == EScrollRarity.Epic)
        {
            var heroes = rules.FirstSummonHeroIds[EScrollRarity.Epic];
            hero = heroes[new CSeededRandom(seed).Next(0, heroes.Length)];
            return ESource.FirstEpicScroll;
        }

        hero = EHeroId.None;
        return countRitualHeroes is { } count && CGameValuesConfig.GrandRitualConfig.TryGetFirstTimeRarityHero(scroll.Rarity, count, out hero)
            ? ESource.GrandRitual
            : ESource.None;
    }

    /// <summary>Better scrolls are not spent on what the second lesson still owes.</summary>
    private static bool IsScrollOfLesson(CScrollConfig scroll, int countLessonHeroes) =>
        countLessonHeroes < CGameValuesConfig.CountFirstTutorialHeroes || CGameValuesConfig.TutorialSecondSummonCurrencies.ContainsKey(scroll.SummonPrice.Currency.Id);
}
