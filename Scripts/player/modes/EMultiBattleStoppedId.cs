namespace Client;

/// <summary>Why no other fight follows in a run.</summary>
public enum EMultiBattleStoppedId
{
    None = 0,

    /// <summary>As many fights as planned.</summary>
    SuccessComplete = 1,

    LoseFight = 2,
    NotEnoughEnergy = 3,
    AllHeroesReachMaxLevel = 4,
    Manually = 5,
}
