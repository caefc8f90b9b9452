using VornEngine;

namespace Client;

/// <summary>What every skill, buff and fighter needs of the fight around it.</summary>
public sealed class CFightProvider
{
    /// <summary>The places are taken, and a round is about to begin.</summary>
    public readonly CEvent OnNewCombat = new(true, 0);

    private CRoundController roundController = null!;

    public CPoolManager PoolManager { get; private set; } = null!;
    public CVisualEffectProvider VisualEffectProvider { get; private set; } = null!;
    public CBuffConfigManager BuffManager { get; private set; } = null!;
    public CTimeController TimeController { get; private set; } = null!;
    public CAudioController AudioController { get; private set; } = null!;
    public CPassiveAnswers PassiveAnswers { get; } = new();

    public CRoundInfo RoundInfo => roundController.RoundInfo;
    public CGameAgent CurrentAgent => roundController.CurrentAgent;
    public CFightLayout FightLayout => roundController.FightLayout;

    /// <summary>Seconds since the start, without pauses. The game's speed makes no difference.</summary>
    public float ElapsedTime { get; set; }

    public int ElapsedSeconds => CMath.FloorToInt(ElapsedTime);

    /// <summary>From 1 on.</summary>
    public int CurrentRound { get; set; }

    public int TotalRounds { get; set; }

    private void Ctor(
        CPoolManager poolManager,
        CTimeController timeController,
        CVisualEffectProvider visualEffectProvider,
        CBuffConfigManager buffManager,
        CAudioController audioController)
    {
        PoolManager = poolManager;
        TimeController = timeController;
        VisualEffectProvider = visualEffectProvider;
        BuffManager = buffManager;
        AudioController = audioController;
    }

    public void SetCombatController(CRoundController roundController) => this.roundController = roundController;

    /// <summary>Who will act next, if nothing comes between.</summary>
    public CGameAgent[] CalculateNextTurns(int lookAheadCount) => roundController.CalculateNextTurns(lookAheadCount);

    /// <summary>Whoever has the turn gets another one right after it.</summary>
    public void AddExtraTurn() => roundController.AgentTurnStart();

    /// <summary>Whoever has the turn may choose once more.</summary>
    public void AddExtraAction() => roundController.AwaitAgentAction();

    /// <summary>Plays one of the sounds.</summary>
    public void PlayAudio(CAudioClipConfig[]? clips)
    {
        if (clips is { Length: > 0 })
            AudioController.PlayClip(clips[SharedRandom.Range(0, clips.Length)]);
    }
}
