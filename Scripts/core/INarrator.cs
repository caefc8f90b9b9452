using ServerData;
using VornEngine;

namespace Client;

/// <summary>Whoever speaks to the player in lessons and stories, for all who give way to him.</summary>
public interface INarrator
{
    /// <summary>Raised after each of his speeches. The next one may have begun by then.</summary>
    CEvent OnClosed { get; }

    /// <summary>He speaks, or is about to.</summary>
    bool IsActive { get; }

    /// <summary>Tells the story of a stage, if it has one for this moment. Meanwhile the player can do nothing but go on.</summary>
    bool TryShow(ECampaignChapterId chapterId, int stageIndex, bool stageBegin);
}
