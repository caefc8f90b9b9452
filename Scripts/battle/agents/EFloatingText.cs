namespace Client;

/// <summary>What a floating text is about, which decides how it looks.</summary>
public enum EFloatingText
{
    None = 0,
    GoodAffinity = 1,
    NeutralAffinity = 2,
    BadAffinity = 3,
    Healing = 4,
    GoodCritical = 5,
    NeutralCritical = 6,
    BadCritical = 7,
    Passives = 8,
}
