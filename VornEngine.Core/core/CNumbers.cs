using System.Globalization;

namespace VornEngine;

/// <summary>Texts of numbers for labels. Each text is made once, so that a label that counts up allocates nothing new.</summary>
public static class CNumbers
{
    private static readonly Dictionary<int, string> whole = [];
    private static readonly Dictionary<float, string> broken = [];

    /// <summary>All digits of the number.</summary>
    public static string Get(int pInt)
    {
        if (!whole.TryGetValue(pInt, out var text))
            whole.Add(pInt, text = pInt.ToString(CultureInfo.InvariantCulture));
        return text;
    }

    /// <summary>At most one decimal; none for a whole number.</summary>
    public static string Get(float pVal)
    {
        var key = (float)(Math.Round((double)pVal * 10) / 10);
        if (key < int.MaxValue && key == (int)key)
            return Get((int)key);

        if (!broken.TryGetValue(key, out var text))
            broken.Add(key, text = ((double)key).ToString("0.#", CultureInfo.InvariantCulture));
        return text;
    }
}
