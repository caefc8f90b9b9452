namespace VornEngine;

public static class CFloatExtensions
{
    public static bool IsWithinRange(this float source, float lowerBound, float upperBound, bool lowerBoundExcluded = false, bool upperBoundExcluded = false) =>
        (lowerBoundExcluded ? source > lowerBound : source >= lowerBound) && (upperBoundExcluded ? source < upperBound : source <= upperBound);
}
