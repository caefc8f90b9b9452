namespace VornEngine;

/// <summary>
/// Picks items whose chance grows with their weight. For a draw that client and server must share, call
/// <see cref="SetSeed"/> and make all draws of that one operation at once.
/// </summary>
public static class CWeightedProbability
{
    /// <summary>An item that carries its own weight.</summary>
    public interface IItem
    {
        string Name { get; }
        int WeightedProbability { get; }
    }

    // One per thread: the local server draws in the same process and must not move the client's sequence on.
    [ThreadStatic] private static CSeededRandom? random;

    public static CSeededRandom Random => random ??= new CSeededRandom();

    public static void SetSeed(int seed) => random = new CSeededRandom(seed);

    /// <summary>None if no item can be picked.</summary>
    public static T? GetRandomItem<T>(IEnumerable<T> items, Func<T, bool>? MeetsCondition = null, CSeededRandom? customRandom = null) where T : IItem =>
        GetRandomItem(items, default, static item => item!.Name, static item => item!.WeightedProbability, MeetsCondition!, customRandom);

    /// <returns><paramref name="defaultItem"/> if no item can be picked.</returns>
    public static T GetRandomItem<T>(
        IEnumerable<T> items, T defaultItem, Func<T, string> Name, Func<T, int> WeightedProbability,
        Func<T, bool>? MeetsCondition = null, CSeededRandom? customRandom = null) =>
        Draw(items, defaultItem, WeightedProbability, MeetsCondition, Sum(items, Name, WeightedProbability, MeetsCondition), customRandom);

    public static List<T> GetRandomItems<T>(
        IEnumerable<T> items, Func<T, bool>? MeetsCondition = null, int count = 1, bool canRepeat = false, CSeededRandom? customRandom = null) where T : IItem =>
        GetRandomItems(items, default!, static item => item.Name, static item => item.WeightedProbability, MeetsCondition, count, canRepeat, customRandom);

    /// <summary>Picks several items, in the order in which they were drawn. Without repetition there must be enough items that can be picked.</summary>
    public static List<T> GetRandomItems<T>(
        IEnumerable<T> items, T defaultItem, Func<T, string> Name, Func<T, int> WeightedProbability,
        Func<T, bool>? MeetsCondition = null, int count = 1, bool canRepeat = false, CSeededRandom? customRandom = null)
    {
        var total = Sum(items, Name, WeightedProbability, MeetsCondition);
        var pool = items.ToList();
        var picked = new List<T>();
        for (var i = 0; i < count; i++)
        {
            var item = Draw(pool, defaultItem, WeightedProbability, MeetsCondition, total, customRandom);
            picked.Add(item);
            if (canRepeat)
                continue;

            total -= WeightedProbability(item);
            pool.Remove(item);
        }
        return picked;
    }

    /// <summary>The weight of all items that meet the condition. A negative weight or sum is a mistake in the tables and throws.</summary>
    public static int Sum<T>(IEnumerable<T> items, Func<T, string> Name, Func<T, int> WeightedProbability, Func<T, bool>? MeetsCondition)
    {
        var total = 0;
        foreach (var item in items)
        {
            if (MeetsCondition != null && !MeetsCondition(item))
                continue;

            var weight = WeightedProbability(item);
            if (weight < 0)
                throw new InvalidOperationException("Vazena pravdepodobnost " + Name(item) + " je mensi nez nula!");
            total += weight;
        }

        return total >= 0 ? total : throw new OverflowException("Suma vazenych pravdepodobnosti je mensi nez nula! Neprekrocil se MaxInt?");
    }

    private static T Draw<T>(IEnumerable<T> items, T defaultItem, Func<T, int> weightOf, Func<T, bool>? meetsCondition, int total, CSeededRandom? customRandom)
    {
        var drawn = (customRandom ?? Random).Next(0, total);
        var running = 0;
        foreach (var item in items)
        {
            if (meetsCondition != null && !meetsCondition(item))
                continue;

            running += weightOf(item);
            if (drawn < running)
                return item;
        }
        return defaultItem;
    }
}
