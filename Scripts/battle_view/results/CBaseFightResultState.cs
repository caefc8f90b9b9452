using ServerData;

namespace Client;

/// <summary>What can follow after a fight. Each game mode has its own answer.</summary>
public abstract class CBaseFightResultState(CPlayer player)
{
    public virtual bool CanShowNextStageButton => true;
    public virtual bool CanShowReplyStageButton => true;
    public virtual bool CanShowEditPartyButton => true;
    public virtual bool CanShowDoubleVideoRewardButton => true;

    /// <summary>Heroes learn in all modes, but only the campaign pays so much that it is worth showing.</summary>
    public virtual bool CanShowHeroXp => false;

    /// <summary>Where a player chooses his next fight of this mode.</summary>
    public abstract EMenuId[] StageMenus { get; }

    protected CPlayer Player { get; } = player;
    protected CFightInfo FightInfo => Player.CurrentFightInfo;
    protected bool IsVictoryStage { get; private set; }

    public virtual string GetHeaderStageDescription() => FightInfo.Description;

    public virtual void Enter(bool isVictoryStage) => IsVictoryStage = isVictoryStage;

    /// <summary>Call it once after each fight.</summary>
    /// <param name="isNewCompletedStage">The stage has been won for the first time. The next one is then where the player continues.</param>
    /// <returns>None where nothing comes after it.</returns>
    public virtual CStage? GetNextStage(bool isNewCompletedStage) => null;

    /// <summary>The party as it would go into a stage.</summary>
    public virtual Dictionary<ECellType, CHero?> SetupHeroesForNextBattle(CStage stage) => FightInfo.HeroPositions;
}
