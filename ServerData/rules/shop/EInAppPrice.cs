namespace ServerData;

/// <summary>Price points named after US dollars. The numbers are dense and do not follow the names.</summary>
public enum EInAppPrice
{
    None = 0,
    Usd1 = 1,
    Usd2 = 2,
    Usd3 = 3,
    Usd4 = 4,
    Usd5 = 5,
    Usd6 = 6,
    Usd8 = 7,
    Usd9 = 8,
    Usd10 = 9,
    Usd12 = 10,
    Usd13 = 11,
    Usd15 = 12,
    Usd17 = 13,
    Usd20 = 14,
    Usd23 = 15,
    Usd25 = 16,
    Usd30 = 17,
    Usd35 = 18,
    Usd40 = 19,
    Usd45 = 20,
    Usd50 = 21,
    Usd60 = 22,
    Usd80 = 23,
    Usd100 = 24,
    Usd120 = 25,
    Usd160 = 26,
    Usd200 = 27,
}
