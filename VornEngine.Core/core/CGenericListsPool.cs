namespace VornEngine;

/// <summary>Lends empty lists that have kept their room. A list that never comes back is simply replaced by a new one.</summary>
public static class CGenericListsPool<T>
{
    public static readonly Queue<List<T>> FreeLists = new();

    public static List<T> GetList() => FreeLists.TryDequeue(out var list) ? list : [];

    public static void ReturnAndClearList(List<T> list)
    {
        list.Clear();
        FreeLists.Enqueue(list);
    }
}
