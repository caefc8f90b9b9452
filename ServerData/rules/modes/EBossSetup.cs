namespace ServerData;

/// <summary>Special staging of a boss round. Most boss rounds need none.</summary>
public enum EBossSetup
{
    None = 0,
    HydraBoss = 1,
    NatasrelithBoss = 2,
}
