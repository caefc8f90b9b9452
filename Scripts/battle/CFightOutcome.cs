using ServerData;

namespace Client;

/// <summary>What a fight has come to for the player.</summary>
/// <param name="Stars">Of this fight; the stage keeps its best.</param>
/// <param name="Rewards">The player does not have them yet.</param>
/// <param name="IsNewCompletedStage">It has been won for the first time.</param>
public sealed record CFightOutcome(CStage Stage, EFightFinishType FinishType, int Stars, List<IReward> Rewards, bool IsNewCompletedStage);
