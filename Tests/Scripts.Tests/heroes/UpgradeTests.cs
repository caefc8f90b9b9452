/*
 * Plays the upgrade screens for heroes and weapons by clicks on a running game and compares what
 * is shown with what the player owns. Every test starts a TestGame of its own, whose player
 * HeroWishes.Prepare sets up. Open brings up the Upgrade tab for a hero, clicks or Give lay food
 * into the cells, and LevelShown reads the level that this food would bring. The hero itself
 * changes only with a click on "upgradeHero", so the tests check preview and hero separately. Two
 * tests also restart the game, to see that the result was saved.
 */
using System.Numerics;
using Client;
using Engine;
using ServerData;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class UpgradeTests
{
    [Fact]
    public void A_hero_eats_potions_and_a_common_hero_and_the_preview_follows_each_of_them()
    {
        using var game = new TestGame(HeroWishes.Prepare);
        var hero = Open(game, EHeroId.Samurai);
        // Read before the first click, as the later checks compare with these starting values.
        var (power, potions) = (hero.Power, Owned(game, ECurrencyId.HeroXpPotion));
        var peasant = Hero(game, EHeroId.Peasant);

        game.Click("potions");
        game.Click("potions");
        Assert.Equal("25", LevelShown(game));
        game.Click("cell1");                             // one comes back
        Assert.Equal("24", LevelShown(game));
        Give(game, peasant);
        // One potion and the peasant lie in the cells now. The card already counts that potion as
        // gone, though the hero below still has its old level and power.
        Assert.Equal(("25", $"{potions - 1}"), (LevelShown(game), game.TextOf("potions/count")));
        Assert.Equal((24, power), (hero.Level, hero.Power));

        game.Click("upgradeHero");
        // The experience counted from the start of level 24 comes to 16,000. What level 24 asks
        // for is used up by the step to 25, and the remainder stays as Xp.
        Assert.Equal((25, 16_000 - hero.GetMaxXpByLevel(24)), (hero.Level, hero.Xp));
        Assert.True(hero.Power > power);
        Assert.DoesNotContain(peasant, game.Player.Heroes.HeroesList);
        Assert.Equal(potions - 1, Owned(game, ECurrencyId.HeroXpPotion));

        game.Click("upgradeHero");                       // nothing lies there any more
        game.Restart();
        // The variable hero still holds the object from before the restart, so the loaded one is
        // looked up by its Uid and compared with it. A second upgrade by the empty click would
        // show in the potions.
        var same = game.Player.Heroes.HeroesList.Find(owned => owned.Uid == hero.Uid)!;
        Assert.Equal((hero.Level, hero.Xp), (same.Level, same.Xp));
        Assert.DoesNotContain(game.Player.Heroes.HeroesList, owned => owned.Uid == peasant.Uid);
        Assert.Equal(potions - 1, Owned(game, ECurrencyId.HeroXpPotion));
    }

    [Fact]
    public void A_hero_that_overtakes_others_leaves_none_of_its_preview_on_their_cards()
    {
        using var game = new TestGame(HeroWishes.Prepare);
        var hero = Open(game, EHeroId.Wardancer);
        // Six potions carry the hero beyond level 24, so that it can pass others in the list of
        // cards.
        for (var i = 0; i < 6; i++)
            game.Click("potions");
        game.Click("upgradeHero");
        game.Run.Run(1);

        Assert.True(hero.Level > 24);
        // A card can hold several labels; the one on the object called "level" is the one that a
        // preview would colour.
        var levels = Objects.FindAll<CHeroCardButton>().Select(card => card.Object.GetAllInChildren<Label>().First(label => label.Object.Name == "level"));
        Assert.All(levels, level => Assert.Equal(1, level.Color.R));          // the preview is green
    }

    [Fact]
    public void Rare_heroes_are_given_away_only_after_a_question_that_Escape_answers_with_no()
    {
        using var game = new TestGame(HeroWishes.Prepare);
        Open(game, EHeroId.Samurai);
        // The Samurai is the hero being upgraded, so it must not be picked as its own food.
        var rare = game.Player.Heroes.HeroesList.First(hero => hero.Rarity.Id == EHeroRarity.Rare && hero.Id != EHeroId.Samurai);

        Give(game, rare);
        // Still 24, because the question is open and the hero has not been laid into a cell yet.
        Assert.Equal("24", LevelShown(game));
        game.Run.Press(Key.Escape);
        game.Run.Run(1);
        // After the no there is nothing to give, so this click must leave the rare hero with the
        // player.
        game.Click("upgradeHero");
        Assert.Contains(rare, game.Player.Heroes.HeroesList);

        Give(game, rare);
        // The yes of the question. Only after it does the upgrade use up the rare hero.
        game.Click("right");
        game.Click("upgradeHero");
        Assert.DoesNotContain(rare, game.Player.Heroes.HeroesList);
    }

    [Fact]
    public void At_the_last_level_of_its_rank_a_hero_needs_as_many_others_of_that_rank()
    {
        using var game = new TestGame(HeroWishes.Prepare);
        var leech = Open(game, EHeroId.Leech);
        Assert.Equal((1, true), (leech.Rank, leech.IsMaxLevel));

        // Without food the click does nothing: a hero at its last level does not rise in rank by
        // itself.
        game.Click("upgradeHero");
        Assert.Equal(1, leech.Rank);
        var peasant = Hero(game, EHeroId.Peasant);
        // At rank 1 a single other hero is enough.
        Give(game, peasant);
        game.Click("upgradeHero");

        // The rise leads to rank 2 with level 10 and no experience left over.
        Assert.Equal((2, 10, 0), (leech.Rank, leech.Level, leech.Xp));
        Assert.DoesNotContain(peasant, game.Player.Heroes.HeroesList);
    }

    [Fact]
    public void Nectar_covers_whatever_else_is_taken_back()
    {
        using var game = new TestGame(HeroWishes.Prepare);
        var hero = Open(game, EHeroId.Samurai);
        game.Click("potions");
        // The cells fill in the order of the clicks: the potion lies in cell1 and the nectar in
        // cell2.
        game.Click("nectar");
        Assert.Equal("30", LevelShown(game));
        Assert.Equal("1", game.TextOf("nectar/count"));

        game.Click("cell1");                             // the potion
        // The nectar alone still carries the preview to 30, so taking the potion back changes
        // nothing that is shown.
        Assert.Equal("30", LevelShown(game));
        game.Click("cell2");
        Assert.Equal("24", LevelShown(game));
        // "upgradeHero" was never clicked, so the hero has kept its level all along.
        Assert.Equal(24, hero.Level);
    }

    [Fact]
    public void A_weapon_gains_levels_as_far_as_the_ore_reaches_and_then_the_game_names_what_is_missing()
    {
        using var game = new TestGame(HeroWishes.Prepare);
        var hero = Hero(game, EHeroId.Samurai);
        game.Menus.OpenHeroesMenuWithActiveTab(CHeroesMenu.ETab.Items, hero, true, EItemType.Weapon);
        game.Run.Run(2);
        // This object is kept through the upgrades, so later checks read its current rank and
        // level from it.
        var weapon = hero.Equipment.Weapon;
        var power = hero.Power;

        game.Click("upgradeItem");
        Assert.Equal((2, "Level 2/10"), (weapon.Level, game.TextOf("itemLevel")));
        // The gain fits the difference of the rounded values: 170 and 174 give 4, while 4.7
        // rounded by itself would give 5.
        Assert.Equal("170 <color=#8fe06a>+ 4</color>", game.TextOf("itemValue"));      // 169.6 + 4.7 is 174.4
        Assert.True(hero.Power > power);

        game.Click("upgradeOptions");
        game.Click("o9");
        game.Click("upgradeItem");
        // Copied as plain values, to be compared with the loaded weapon after the restart.
        var reached = (weapon.Rank, weapon.Level);
        Assert.True(weapon.Level > 5);
        // Not even one more level can be had, which is what makes the next click open the menu
        // about missing currency.
        Assert.False(weapon.CanBeUpgraded(new CItem.SUpgradeSettings(EItemUpgradeType.OneLevel)));

        game.Click("upgradeItem");
        Assert.True(game.Menus.GetMenu<CNotEnoughCurrencyMenu>(EMenuId.NotEnoughCurrency)!.IsActive);
        // Read after the refused click and before the restart, so the last check also covers the
        // ore that was saved.
        var ore = Owned(game, ECurrencyId.Ore);
        game.Menus.KillAllMenus();
        game.Run.Run(1);
        game.Restart();

        var same = game.Player.Heroes.HeroesList.Find(owned => owned.Uid == hero.Uid)!.Equipment.Weapon;
        Assert.Equal((reached, ore), ((same.Rank, same.Level), Owned(game, ECurrencyId.Ore)));
    }

    [Fact]
    public void Beginners_are_shown_after_a_while_what_they_can_give()
    {
        using var game = new TestGame(player =>
        {
            HeroWishes.Prepare(player);
            // Set after Prepare, so that this short list is the one that stands: little player
            // experience and two potions to give.
            player.defaultCurrencies = [new() { id = ECurrencyId.PlayerXp, value = 200 }, new() { id = ECurrencyId.HeroXpPotion, value = 2 }];
        });
        Open(game, EHeroId.Samurai);
        // Open has already let two seconds pass, and that is too early for the arrow.
        Assert.Empty(Objects.FindAll<CUiArrow>());

        game.Run.Run(4);
        var tip = Objects.FindAll<CUiArrow>().Single().Transform.Position;
        // The arrow has to point into the potion card; its depth is dropped, as the area of the
        // card is flat.
        Assert.True(game.Run.Find<CXpPotionCard>().Object.Get<RectTransform>()!.WorldArea.Contains(new Vector2(tip.X, tip.Y)));

        game.Click("morePotions");          // a window comes, and the arrow goes
        // No time is run in between by the test, so the arrow must be gone as soon as the click is
        // done.
        Assert.Empty(Objects.FindAll<CUiArrow>());
    }

    [Fact]
    public void Holding_a_potion_gives_one_after_the_other()
    {
        using var game = new TestGame(HeroWishes.Prepare);
        Open(game, EHeroId.Samurai);
        var potions = Objects.FindAll<CXpPotionCard>().Single().Object.Get<CHoldButton>()!;

        // The press goes straight to the button, because a click would let go again at once.
        potions.OnPointerDown(new PointerEvent());
        // After 0.45 seconds one potion has been given. The next 0.3 seconds bring three more,
        // which makes the 4 below.
        game.Run.Run(0.45f);
        Assert.Equal("1", game.TextOf("cell1/item/count"));
        game.Run.Run(0.3f);
        potions.OnPointerUp(new PointerEvent());
        // A further second after letting go shows that no more potions follow.
        game.Run.Run(1);

        Assert.Equal("4", game.TextOf("cell1/item/count"));
    }

    [Fact]
    public void Whoever_holds_a_potion_for_too_long_is_told_so_once()
    {
        using var game = new TestGame(HeroWishes.Prepare);
        Open(game, EHeroId.Peasant);
        // The button is never released here, so the reason for the tooltip lasts until the end of
        // the test.
        Objects.FindAll<CXpPotionCard>().Single().Object.Get<CHoldButton>()!.OnPointerDown(new PointerEvent());
        game.Run.RunUntil(() => Tooltips() > 0, within: 3);
        game.Run.RunUntil(() => Tooltips() == 0, within: 4);
        // Long enough for a second tooltip to turn up if the held button asked for one again.
        game.Run.Run(0.2f);
        Assert.Equal(0, Tooltips());

        // Counts active tooltips only, as a hidden one may still exist as an object.
        static int Tooltips() => Objects.FindAll<CSimpleTooltip>().Count(tooltip => tooltip.IsActive);
    }

    /// <summary>
    /// Takes the one with the highest level if the player owns several of a kind. With none, MaxBy
    /// gives null and the test fails at its first use.
    /// </summary>
    private static CHero Hero(TestGame game, EHeroId id) => game.Player.Heroes.HeroesList.Where(hero => hero.Id == id).MaxBy(hero => hero.Level)!;

    /// <summary>The one that the bar has come to.</summary>
    private static string LevelShown(TestGame game)
    {
        // The bar moves towards its level, so the label is read only after two seconds.
        game.Run.Run(2);
        return game.TextOf("current");
    }

    private static int Owned(TestGame game, ECurrencyId id) => game.Player.PlayerCurrencies.GetValueCurrencyById(id);

    /// <summary>
    /// Hands the hero directly to the collection called "food" instead of clicking its card, then
    /// gives the screen time to take it in or to ask.
    /// </summary>
    private static void Give(TestGame game, CHero hero)
    {
        game.Run.Find<CHeroesCollection>("food").RefreshHeroes(hero, isLateRefresh: false);
        game.Run.Run(0.6f);
    }

    /// <summary>
    /// Returns the same hero object that the menu shows, so tests can watch it change. The two
    /// seconds let the menu open before anything is clicked.
    /// </summary>
    private static CHero Open(TestGame game, EHeroId id)
    {
        var hero = Hero(game, id);
        game.Menus.OpenHeroesMenuWithActiveTab(CHeroesMenu.ETab.Upgrade, hero, true, EItemType.None);
        game.Run.Run(2);
        return hero;
    }
}
