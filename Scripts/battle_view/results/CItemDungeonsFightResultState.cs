/*
 * Finds the stage that follows a fight in a dungeon, or null after the last one, and remembers it
 * as last played if the completion is new.
 */
namespace Client;

/// <summary>A dungeon ends with its last stage.</summary>
public sealed class CItemDungeonsFightResultState(CPlayer player) : CBaseFightResultState(player)
{
    public override EMenuId[] StageMenus => [EMenuId.StageSelectMenu];

    public override CStage? GetNextStage(bool isNewCompletedStage)
    {
        var dungeon = FightInfo.ItemDungeon!;
        if (dungeon.IsLastStage(FightInfo.StageIndex))
            return null;

        var next = dungeon.Stages[FightInfo.StageIndex + 1];
        if (isNewCompletedStage)
            Player.GameModes.ItemDungeons.SetLastPlayedStage(dungeon.Id, next.Index);
        // Returned for a repeated stage too, which leaves the remembered one alone.
        return next;
    }
}
