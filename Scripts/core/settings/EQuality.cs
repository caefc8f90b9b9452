/*
 * Ranks the picture qualities in rising order; CSettings compares and subtracts these numbers.
 */
namespace Client;

public enum EQuality
{
    None = 0,
    Low = 1,
    Medium = 2,
    High = 3,
    Ultra = 4,
}
