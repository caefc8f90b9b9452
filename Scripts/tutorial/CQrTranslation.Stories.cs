/*
 * Looks up narration under keys built from a persona's name but a task's or chapter's number, so
 * renaming or renumbering these changes the key.
 */
using ServerData;

namespace Client;

// What the narrators say.
public sealed partial class CQrTranslation
{
    public string GetPersonaName(COracle.EPersona persona) => GetText($"Oracle.{persona}");

    public string GetTutorialTask(ETutorialTaskId taskId) => GetText($"Tutorial.Task.{(int)taskId}");

    public string GetStageStory(ECampaignChapterId chapterId, int stageIndex) => GetText($"Oracle.StageStory.{(int)chapterId}.{stageIndex}");
}
