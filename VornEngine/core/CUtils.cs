namespace VornEngine;

public static class CUtils
{
    public static readonly IntDictionaryComparer IntDictionaryComparer = new();
}
