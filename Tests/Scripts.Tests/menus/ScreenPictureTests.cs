/*
 * Takes pictures of the main menu and of each screen that has a menu there, in three window sizes.
 * The test walks through the values of EMenuId, opens a screen, hands it to Shoot and closes
 * everything before the next. Screens that need a subject, such as a stage, a hero or a sum, get
 * it from Openers, which WayBackTests uses as well; an entry there therefore serves both.
 */
using Client;
using Engine;
using ServerData;

namespace Scripts.Tests;

/// <summary>Pictures of all screens, for people to look at. A new screen joins by being in the main menu.</summary>
[Collection("Engine")]
public sealed class ScreenPictureTests
{
    /// <summary>
    /// These are the shapes 16:9, 4:3 and 20:9, from the usual one to a narrower and a wider one.
    /// </summary>
    private static readonly (int Width, int Height)[] Windows = [(1280, 720), (1024, 768), (1600, 720)];

    /// <summary>Screens that are always about something.</summary>
    internal static readonly Dictionary<EMenuId, Action<TestGame>> Openers = new()
    {
        [EMenuId.MultiBattleMenu] = game =>
        {
            var difficulty = game.Player.GameModes.Campaign.GetDifficulty(ECampaignDifficultyId.Normal)!;
            var chapter = difficulty.Chapters.Get(ECampaignChapterId.Chapter1);
            game.Menus.OpenMultiBattleMenu(chapter.Stages[0], EGameMode.Campaign, chapter, difficulty, 0);
        },
        [EMenuId.HeroStatsDetailsMenu] = game => game.Menus.OpenHeroStatsDetailsMenu(game.Player.Heroes.HeroesList[0]),
        [EMenuId.LeagueChangedMenu] = game => game.Menus.OpenLeagueChangeMenu(EDivisionId.Wood3, EDivisionId.Wood2),
        [EMenuId.NotEnoughCurrency] = game => game.Menus.OpenNotEnoughCurrencyMenu(new SCurrency(ECurrencyId.Gold, -500), EMenuId.None, isAddAction: false),
        [EMenuId.NotEnoughEnergy] = game => game.Menus.OpenNotEnoughEnergyMenu(_ => { }, ECurrencyId.Energy, ERewardedVideoPlacement.FightVideoEnter, isAdsAvailable: true),
        [EMenuId.NotEnoughPlayerLevel] = game => game.Menus.OpenNotEnoughPlayerLevelMenu(12),
        [EMenuId.PlayerLevelUpMenu] = game => game.Menus.OpenPlayerLevelUpMenu(9),
        [EMenuId.PurchasePremiumPassRewardsMenu] = game => game.Menus.OpenPurchasePremiumPassMenu(EPassRewardId.HeroPass),
        [EMenuId.ShopPackMenu] = game => game.Menus.OpenShopPackMenu(EPlayerPackId.WeeklyPack),
    };

    [WindowFact]
    public void Every_screen_can_be_seen_in_windows_of_all_shapes()
    {
        using var game = PassTests.Start(level: 9, window: true);
        Shoot(game.Run, "MainMenu");
        foreach (var id in Enum.GetValues<EMenuId>())
        {
            // Ids without a menu are passed over, so a value of the enum need not have a screen.
            if (game.Menus.GetMenu<CMenu>(id) != null)
            {
                // Without an entry in Openers this passes null, and the screen is opened by its id
                // alone.
                game.Open(id, Openers.GetValueOrDefault(id));
                Shoot(game.Run, id.ToString());
                game.Menus.KillAllMenus();
            }
        }
    }

    private static void Shoot(GameRun game, string name)
    {
        foreach (var (width, height) in Windows)
        {
            game.Resize(width, height);
            // The steps after the new size let the screen be drawn in it before the shot.
            game.Step(2);
            game.Shot($"{name} {width}x{height}");
        }
    }
}
