namespace ServerData;

/// <summary>A place in a party of five.</summary>
public enum ECellType
{
    None = 0,
    FrontRight = 1,
    FrontLeft = 2,
    FlankRight = 3,
    FlankLeft = 4,
    Back = 5,
}
