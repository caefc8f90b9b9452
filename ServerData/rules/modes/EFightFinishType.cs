namespace ServerData;

/// <summary>How a fight ended for the player.</summary>
public enum EFightFinishType
{
    None = 0,
    Win = 1,
    Lose = 2,
    Leave = 3,
}
