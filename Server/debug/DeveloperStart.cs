/*
 * Applies a developer's wishes to the player Connect has just created: a preset, lessons to skip,
 * stages to win, then currencies and heroes. The preset must come first because it replaces the
 * whole player object, and the later steps have to change the replacement. Nothing is saved here;
 * Connect does that with the player returned.
 */
using ServerData;

namespace Server;

/// <summary>Lets a developer's new player begin somewhere else than at the beginning.</summary>
internal static class DeveloperStart
{
    /// <returns>The player, or one who goes on from a stored progress.</returns>
    public static Player Apply(Player player, CConnectionTransportData wishes, PlayerStore store)
    {
        if (!string.IsNullOrEmpty(wishes.PlayerPreset))
            player = FromPreset(player, wishes.PlayerPreset, store);
        if (wishes.SkipTutorial != ETutorialSequenceId.None)
            SkipLessonsBefore(wishes.SkipTutorial, player);
        if (wishes.UnlockDifficulty != ECampaignDifficultyId.None)
            Unlock(wishes, player);
        Give(wishes.DefaultCurrencies ?? [], player);
        foreach (var hero in wishes.DefaultHeroes ?? [])
            player.Roster.AddForDeveloper(hero);
        return player;
    }

    /// <summary>The new day and the rewards of new levels come first, so that the player has no more than was wished for.</summary>
    private static void Give(SCurrency[] currencies, Player player)
    {
        player.TryBeginDay();
        // Experience goes through AddXp so that levels are gained from it; the wallet's Add would
        // ignore it.
        player.AddXp(currencies.Where(currency => currency.Id == ECurrencyId.PlayerXp).Sum(currency => currency.Value));
        // Pass points go through Add, which forwards them to the passes. Other amounts are
        // overwritten, not added: with 120 owned and 500 wished for, the player ends with 500.
        foreach (var currency in currencies.Where(currency => currency.Id != ECurrencyId.PlayerXp))
            if (currency.Id is ECurrencyId.HeroPassPoint or ECurrencyId.LeaguePassPoint)
                player.Wallet.Add(currency);
            else
                player.Wallet.Set(currency.Id, currency.Value);
        // Set leaves the energy time alone, so without this the next regeneration could add energy
        // for time already past.
        player.Wallet.LetEnergyGrowFromNow();
    }

    /// <summary>
    /// Returns the preset's own object with the new player's identity and clock put into it; the
    /// clock is copied because FindPreset is called on the store directly, not through Accounts,
    /// which sets it.
    /// </summary>
    private static Player FromPreset(Player player, string name, PlayerStore store)
    {
        var preset = store.FindPreset(name) ?? throw new Refusal($"There is no preset {name}");
        (preset.UserId, preset.PublicUid, preset.Name, preset.Now) = (player.UserId, player.PublicUid, player.Name, player.Now);
        return preset;
    }

    /// <summary>
    /// The given lesson itself stays undone. If it is missing from TutorialOrder, TakeWhile never
    /// stops and all lessons there are marked as done.
    /// </summary>
    private static void SkipLessonsBefore(ETutorialSequenceId lesson, Player player)
    {
        foreach (var earlier in CGameValuesConfig.TutorialOrder.TakeWhile(other => other != lesson))
        {
            if (earlier == ETutorialSequenceId.FirstFight)
                player.FinishFirstFight();
            if (earlier is ETutorialSequenceId.FirstSummoning or ETutorialSequenceId.SecondSummoning)
                player.Roster.SkipLessonInSummoning();
            player.DoneLessons.Add(earlier);
            player.IsNew = false;
        }
    }

    /// <summary>Wins every stage before the given one.</summary>
    private static void Unlock(CConnectionTransportData wishes, Player player)
    {
        for (var place = StagePlace.First; ; place = player.Stages.Campaign.LastPlayed)
        {
            // The copy differs from place only in the three wished values, so the two are equal
            // exactly when those match. The wished stage is therefore reached but not won.
            if (place == place with { DifficultyId = wishes.UnlockDifficulty, DungeonId = wishes.UnlockChapter, Index = wishes.UnlockStage })
                return;
            player.Stages.Complete(place, CGameModeConfig.MaxStarsCount, seconds: 60);
            player.Stages.GoOnAfter(place);
            // LastPlayed has not moved, so there is no stage to go on to. Without this, a wish for
            // a stage that is never reached would loop for ever.
            if (player.Stages.Campaign.LastPlayed == place)
                return;
        }
    }
}
