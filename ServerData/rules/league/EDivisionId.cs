namespace ServerData;

/// <summary>The league divisions, from the lowest to the highest.</summary>
public enum EDivisionId
{
    None = 0,
    Wood3 = 1,
    Wood2 = 2,
    Wood1 = 3,
    Bronze3 = 4,
    Bronze2 = 5,
    Bronze1 = 6,
    Silver3 = 7,
    Silver2 = 8,
    Silver1 = 9,
    Gold3 = 10,
    Gold2 = 11,
    Gold1 = 12,
}
