/*
 * Passes the start and end of a lesson on to the registered items, from the constructor until
 * Dispose ends the listening.
 */
using VornEngine;

namespace Client;

/// <summary>Everything that pulses. It rests while a lesson runs.</summary>
public sealed class CPulseItemsManager : IDisposable
{
    private readonly List<CPulseItem> pulseItems = [];
    private readonly ILessons lessons;

    public CPulseItemsManager(ILessons lessons)
    {
        this.lessons = lessons;
        lessons.OnTutorialActiveChanged.AddListener(RefreshItemsPauseStatus);
    }

    public void Register(CPulseItem pulseItem)
    {
        if (!pulseItems.AddIfNotExists(pulseItem))
        {
            CDebug.LogError("PulseItem podruhe se chtel zaregistrovat v seznamu pulsujicich prvku. Fix this!", ELogCategory.Osk);
            return;
        }
        // An item that registers during a lesson must rest at once, since the event tells only of
        // changes.
        pulseItem.SetPause(lessons.IsActive);
    }

    public void UnRegister(CPulseItem pulseItem) => pulseItems.Remove(pulseItem);

    public void RefreshItemsPauseStatus(bool isPause)
    {
        // Loops over a copy, because SetPause runs conditions that may register or remove items,
        // and changing a list during its foreach throws.
        foreach (var item in pulseItems.ToArray())
            item.SetPause(isPause);
    }

    public void Dispose() => lessons.OnTutorialActiveChanged.RemoveListener(RefreshItemsPauseStatus);
}
