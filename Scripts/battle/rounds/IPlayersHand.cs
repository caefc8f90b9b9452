using VornEngine;

namespace Client;

/// <summary>The player in a fight. He chooses what his heroes do, unless the game plays by itself.</summary>
public interface IPlayersHand
{
    CEvent<bool> OnAutoplayChanged { get; }

    /// <summary>The player has aimed, and the skill is about to be used.</summary>
    CEvent<CUsableSkill> OnBeforeSkillUsed { get; }

    bool AutoPlay { get; }

    /// <summary>The enemy that shall fall first while the game plays.</summary>
    CGameAgent? PrefferedTarget { get; }

    void SetAutoplay(bool autoplay);

    /// <summary>Hands the player the hero for whom he shall choose, or takes it back.</summary>
    void SetCurrentAgent(CGameAgent? agent);
}
