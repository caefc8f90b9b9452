using System.Globalization;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

// What the player asks of the menus, before they are there. Whoever brings one of these classes deletes it here.

public enum EMenuId
{
    None = 0,
    HeroesMenu = 1,
    QuestsMenu = 2,
    GameModes = 3,
    ActSelectMenu = 4,
    PauseMenu = 5,
    PartySelect = 6,
    Dialog = 7,
    FightResultMenu = 8,
    OptionsMenu = 9,
    SummoningMenu = 10,
    ShopMenu = 11,
    NotEnoughEnergy = 12,
    NotEnoughCurrency = 13,
    PlayTimeRewards = 14,
    TraderMenu = 15,
    HeroStatsDetailsMenu = 16,
    PlayerLevelUpMenu = 17,
    ScrollRulesAndProbabilities = 18,
    BattleGuideMenu = 19,
    MultiBattleMenu = 20,
    StageSelectMenu = 21,
    DefeatStageHintMenu = 22,
    HeroPassMenu = 23,
    PurchasePremiumPassRewardsMenu = 24,
    HintMenu = 25,
    ArenaEnemySelectMenu = 26,
    ArenaDefenceMenu = 27,
    LeagueMenu = 28,
    CompetitionDetailMenu = 29,
    LeagueRewardsMenu = 30,
    LeagueExpiredMenu = 31,
    LeagueChangedMenu = 32,
    LeagueResultsMenu = 33,
    RefreshArenaEnemiesMenu = 34,
    ShopPackMenu = 35,
    StreakProtection = 36,
    TreasureMapMenu = 37,
    GrandRitualMenu = 38,
    ClaimPurchases = 39,
    ExpiredNoAdsStatusMenu = 40,
    NotEnoughPlayerLevel = 41,
    CurrencyInfoMenu = 42,
}

public abstract class CMenu : Component;

public class CQrMenuManager : Component
{
    public virtual CMenu? GetMenu(EMenuId id) => null;

    public virtual void OpenMenu(EMenuId id)
    {
    }
}

public class CMainMenuManager : CQrMenuManager
{
    /// <param name="lackingCurrency">A negative amount.</param>
    /// <param name="sourceMenu">Where the player goes back to.</param>
    public virtual void OpenNotEnoughCurrencyMenu(SCurrency lackingCurrency, EMenuId sourceMenu, bool addAction)
    {
    }
}

public class CNotEnoughCurrencyMenu : CMenu
{
    public virtual void Initialize(SCurrency lackingCurrency, EMenuId sourceMenu, bool addAction)
    {
    }
}

public sealed class CTooltipManager : Component
{
    public CDailyRewardsTooltips DailyRewardsTooltips { get; } = new();
}

public sealed class CDailyRewardsTooltips
{
    public void RewardNotReady()
    {
    }
}

public enum EMenuMarkerId
{
    None = 0,
    FreeTraderOffersRefresh = 1,
}

public sealed class CNoticeMarkerController
{
    private readonly HashSet<EMenuMarkerId> activeMarkers = [];

    public CNoticeMarkerController(CSaveController saveController, CPlayer player)
    {
    }

    public bool CanShowTraderMarker => activeMarkers.Contains(EMenuMarkerId.FreeTraderOffersRefresh);

    public void Initialize()
    {
    }

    public void ShowMarker(EMenuMarkerId id) => activeMarkers.Add(id);
}

public abstract class CCompleteTaskData;

public sealed class CCompletePlayTimeData(CPlayTimeRewards.CPlayTimeReward reward, CPlayTimeCounter playTimeCounter) : CCompleteTaskData
{
    public CPlayTimeRewards.CPlayTimeReward Reward { get; } = reward;
    public CPlayTimeCounter PlayTimeCounter { get; } = playTimeCounter;
}

public sealed class CCompleteTasksWrapper
{
    public CCompleteTasksWrapper(CPlayer player, CQrTutorial tutorial)
    {
    }

    public void RegisterHeroPassQuests()
    {
    }
}

/// <summary>Settings that keep to their defaults.</summary>
public sealed class CSettings;

public static class CFormatter
{
    public static string GetNumberShort(long number) => number.ToString(CultureInfo.InvariantCulture);

    public static string GetNumberShort(float number) => GetNumberShort(CMath.RoundToInt(number));
}
