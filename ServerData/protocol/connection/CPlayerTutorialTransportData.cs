namespace ServerData;

/// <summary>What the player has already been taught.</summary>
public sealed class CPlayerTutorialTransportData(ETutorialSequenceId[] doneTutorialSequenceIds, int summonedHeroesCount)
{
    public ETutorialSequenceId[] DoneTutorialSequenceIds { get; private set; } = doneTutorialSequenceIds;

    /// <summary>Heroes summoned within the tutorial.</summary>
    public int SummonedHeroesCount { get; private set; } = summonedHeroesCount;
}
