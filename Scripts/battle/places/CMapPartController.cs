using Engine;

namespace Client;

/// <summary>Shows only the scenery that the party can see. Neighbouring battlefields may share some of it.</summary>
public sealed class CMapPartController : Component
{
    [Authored] private MapPartsRoundWrapper[] mapPartsPerFightPlace = [];

    /// <summary>How many battlefields need each part at the moment.</summary>
    private readonly Dictionary<SceneObject, int> activeMapParts = [];

    public void Init()
    {
        activeMapParts.Clear();
        foreach (var part in mapPartsPerFightPlace.SelectMany(place => place.MapParts))
        {
            activeMapParts[part] = 0;
            part.SetActive(false);
        }
    }

    /// <summary>There is nothing to show before the first battlefield and after the last.</summary>
    public void SetMapPartActive(int fightPlaceIndex, bool state)
    {
        if (fightPlaceIndex < 0 || fightPlaceIndex >= mapPartsPerFightPlace.Length)
            return;

        var place = mapPartsPerFightPlace[fightPlaceIndex];
        if (place.IsActive == state)
            return;

        place.IsActive = state;
        foreach (var part in place.MapParts)
        {
            activeMapParts[part] += state ? 1 : -1;
            part.SetActive(activeMapParts[part] > 0);
        }
    }

    public sealed class MapPartsRoundWrapper
    {
        [Authored] private SceneObject[] mapParts = [];

        public SceneObject[] MapParts => mapParts;
        public bool IsActive { get; set; }
    }
}
