/*
 * Decides where the campaign leads after a fight and fits the party to the formation of the stage
 * ahead. The result menu asks for the next stage while it sets itself up, and for the party only
 * when a fight is about to be entered, be it the next stage or the same one again. Both answers
 * start from the fight held in FightInfo.
 */
using ServerData;

namespace Client;

/// <summary>After the last stage of a chapter comes the next chapter, and after the last chapter the next difficulty.</summary>
public sealed class CCampaignFightResultState(CPlayer player) : CBaseFightResultState(player)
{
    private static readonly ECellType[] ThreeCells = [ECellType.FrontLeft, ECellType.FlankRight, ECellType.FlankLeft];

    private static readonly ECellType[] FiveCells = [ECellType.FrontRight, ECellType.FrontLeft, ECellType.FlankRight, ECellType.FlankLeft, ECellType.Back];

    /// <summary>Those whose places a small formation lacks, in the order in which they take free ones.</summary>
    private static readonly ECellType[] Displaced = [ECellType.Back, ECellType.FrontRight];

    public override bool CanShowHeroXp => true;

    public override EMenuId[] StageMenus => [EMenuId.StageSelectMenu];

    public override CStage? GetNextStage(bool isNewCompletedStage)
    {
        var chapter = FightInfo.Chapter!;
        var next = chapter.IsLastStage(FightInfo.StageIndex) ? GetNextChapter(chapter)?.Stages[0] : chapter.Stages[FightInfo.StageIndex + 1];
        // Only a newly completed stage moves the stored last played stage on. Where nothing
        // follows, next is null and the record stays as it was.
        if (isNewCompletedStage && next != null)
            Player.GameModes.Campaign.SetLastPlayedStage(next.CampaignChapter.Difficulty.Id, next.CampaignChapter.Id, next.Index);
        return next;
    }

    public override Dictionary<ECellType, CHero?> SetupHeroesForNextBattle(CStage stage)
    {
        var party = FightInfo.HeroPositions;
        if (stage.FightLayout == FightInfo.CurrentLayout)
            return party;

        var cells = stage.FightLayout == EFightLayout.ThreeManLayout ? ThreeCells : FiveCells;
        // Every place of the new layout gets a key, with null where the party has nobody, so the
        // search for gaps below can index merged without a check.
        var merged = cells.ToDictionary(cell => cell, party.GetValueOrDefault);
        // With five places Except leaves nobody over. With three, Back chooses before FrontRight:
        // if only FlankLeft is empty, Back takes it and FrontRight stays out.
        foreach (var hero in Displaced.Except(cells).Select(party.GetValueOrDefault).OfType<CHero>())
        {
            var free = Array.FindIndex(cells, cell => merged[cell] == null);
            if (free >= 0)
                merged[cells[free]] = hero;
        }
        return merged;
    }

    private CCampaignChapter? GetNextChapter(CCampaignChapter chapter)
    {
        var chapters = chapter.Difficulty.Chapters.Dungeons;
        var index = Array.IndexOf(chapters, chapter) + 1;
        return index < chapters.Length ? chapters[index] : Player.GameModes.Campaign.GetNextDifficulty(chapter.Difficulty.Id)?.Chapters.Dungeons[0];
    }
}
