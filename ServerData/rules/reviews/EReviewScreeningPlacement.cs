namespace ServerData;

/// <summary>The moment after which a player was asked for a rating.</summary>
public enum EReviewScreeningPlacement
{
    None = 0,
    AfterAct1 = 1,
    AfterAct2 = 2,
    AfterAct3 = 3,
    AfterAct4 = 4,
    AfterAct5 = 5,
    AfterAct6 = 6,
    AfterAct7 = 7,
    AfterAct3Hard = 8,
    AfterAct3Nightmare = 9,
    AfterAct3Hell = 10,
    SecondSummoningTutorial = 11,
}
