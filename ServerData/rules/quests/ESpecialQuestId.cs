namespace ServerData;

/// <summary>Names one quest of an event each.</summary>
public enum ESpecialQuestId
{
    None = 0,
    Test1 = 1,
    Test2 = 2,
    Test3 = 3,
}
