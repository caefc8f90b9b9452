namespace ServerData;

/// <summary>The kinds of fights. The numbers travel in messages and form text keys.</summary>
public enum EGameMode
{
    None = 0,
    Campaign = 1,
    ElevenConquest = 2,
    ItemDungeons = 3,
    SpecialEvent = 4,
    Arena = 5,
    LargeScaleBattles = 6,
    Tutorial = 7,
    DemonicEvent = 8,
}
