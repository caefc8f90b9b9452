/*
 * Units of a time span, numbered from smallest to largest.
 */
namespace VornEngine;

public enum EVornTimeSpanNumberType
{
    None = 0,
    Seconds = 1,
    Minutes = 2,
    Hours = 3,
    Days = 4,
}
