using VornEngine;

namespace Client;

/// <summary>Remembers, also when the game is closed, what the player has not looked at yet.</summary>
public sealed class CNoticeMarkerController(CSaveController saveController, CPlayer player)
{
    /// <summary>The notices of this player are known.</summary>
    public readonly CEvent OnInitialized = new();

    private readonly HashSet<EMenuMarkerId> shown = [];

    /// <summary>As they stand in the file, in the order in which they came.</summary>
    private List<int> activeMarkers = [];

    /// <summary>Until then the file may be another player's.</summary>
    private bool isLoaded;

    public bool CanShowTraderMarker => shown.Contains(EMenuMarkerId.FreeTraderOffersRefresh);
    public bool CanShowNewDailyQuestsMarker => shown.Contains(EMenuMarkerId.NewDailyQuests);
    public bool CanShowNewDailyHeroPassQuestsMarker => shown.Contains(EMenuMarkerId.NewDailyHeroPassQuests);
    public bool CanShowRefreshHeroPassRewardsMarker => shown.Contains(EMenuMarkerId.HeroPassRewardsRefreshed);
    public bool CanShowRefreshLeaguePassRewardsMarker => shown.Contains(EMenuMarkerId.LeaguePassRefreshRewards);

    /// <summary>Somebody else plays, whose notices are in another file.</summary>
    public void Forget()
    {
        isLoaded = false;
        shown.Clear();
        activeMarkers = [];
    }

    /// <summary>Called with every connection, when the server's data is in. Notices that came with that data stay.</summary>
    public void Initialize()
    {
        isLoaded = true;
        var saved = saveController.MarkersData.Exists ? saveController.MarkersData.Load()?.ActiveMarkers : null;
        activeMarkers = [.. saved ?? GetFirstMarkers()];
        foreach (var id in shown)
            activeMarkers.AddIfNotExists((int)id);
        if (saved?.SequenceEqual(activeMarkers) != true)
            Save();

        foreach (var id in activeMarkers)
            if (IsKnown((EMenuMarkerId)id))
                shown.Add((EMenuMarkerId)id);
        OnInitialized.Invoke();
    }

    public void ShowMarker(EMenuMarkerId id)
    {
        if (IsKnown(id) && !shown.Add(id))
            return;

        activeMarkers.AddIfNotExists((int)id);
        Save();
    }

    public void HideMarker(EMenuMarkerId id)
    {
        if (IsKnown(id) && !shown.Remove(id))
            return;

        activeMarkers.Remove((int)id);
        Save();
    }

    public void SetDefaultStates()
    {
        activeMarkers = [(int)EMenuMarkerId.NewDailyQuests];
        if (player.LevelProgress.IsTraderUnlocked && (player.TraderOffers.CanGenerateOffersByTime() || CanShowTraderMarker))
            activeMarkers.Add((int)EMenuMarkerId.FreeTraderOffersRefresh);
        Save();
    }

    private static bool IsKnown(EMenuMarkerId id) => id is not EMenuMarkerId.None && Enum.IsDefined(id);

    /// <summary>Of a player without a file, or with a damaged one.</summary>
    private int[] GetFirstMarkers() => player.LevelProgress.IsTraderUnlocked ? [(int)EMenuMarkerId.FreeTraderOffersRefresh] : [];

    private void Save()
    {
        if (isLoaded)
            saveController.MarkersData.Save(new CMarkersData { ActiveMarkers = [.. activeMarkers] });
    }
}
