/*
 * Sets up each hero widget once at the start, in a fixed state: plain, locked, grey, blinking or
 * levelling. The heroes come from the factory's templates through Create, so nothing is read from
 * a player. Only the pulse waits for a call of its own.
 */
using Engine;
using ServerData;

namespace Client;

/// <summary>Cards, badges and stars of heroes, at rest and in motion.</summary>
public sealed class CGalleryHeroes : Component, IRepaintEvolutionStars
{
    /// <summary>
    /// Create picks from these by index, so their order decides which hero a card shows.
    /// </summary>
    private static readonly EHeroId[] shown = [EHeroId.Peasant, EHeroId.Witch, EHeroId.Samurai, EHeroId.Angaelle, EHeroId.Altherot, EHeroId.Kazehime];

    private CHero.Factory heroFactory = null!;

    /// <summary>One for each rank.</summary>
    [Authored] private CHeroCard[] cards = [];

    [Authored] private CHeroCard locked = null!, grey = null!, blinking = null!, pulsing = null!, levelling = null!;
    [Authored] private CRarityIcon rarity = null!;
    [Authored] private CFactionIcon faction = null!;
    [Authored] private CRoleIcon role = null!;
    [Authored] private CStarsViewer stars = null!;
    [Authored] private CStarsProgress progress = null!;

    /// <summary>
    /// The parameter hides the field of the same name: the wrapper passed in is changed, not the
    /// viewer.
    /// </summary>
    public void Repaint(CUiMaterialWrapperEvolutionGraphicsResponsive stars) => stars.SetEvolutionMaterial(4);

    protected override void OnStart()
    {
        // Card 0 shows the first hero at rank 1, card 5 the sixth at rank 6; a seventh card would
        // run past the end of shown.
        for (var i = 0; i < cards.Length; i++)
            cards[i].Init(Create(i, rank: i + 1));
        locked.Init(Create(1, 2)).SetLockStatus(true);
        grey.Init(Create(2, 3)).SwitchToGrayscale(true);
        blinking.Init(Create(3, 4)).StartBlinkRank(4);
        pulsing.Init(Create(4, 5));
        levelling.Init(Create(5, 3)).StartLevelPopUp();
        levelling.LevelUpFadeColor(new Color(0.66f, 0.94f, 0.48f));

        // The same hero and rank as on the blinking card. It feeds only the three icons; the stars
        // and the progress take fixed numbers.
        var hero = Create(3, 4);
        rarity.SetRarity(hero.Rarity);
        faction.SetFaction(hero.Faction);
        role.SetRole(hero.Role);
        stars.ShowCountStars(2);
        stars.StartPulseStars(1.6f, 0.2f, 0.8f);
        progress.Setup(3);
    }

    private CHero Create(int index, int rank)
    {
        // The level follows from the rank, so each card shows the highest one that its rank
        // allows.
        var hero = heroFactory.CreateTemplate(shown[index]);
        (hero.Rank, hero.Level) = (rank, CGameValuesConfig.Heroes.GetMaxLevelByRank(rank));
        return hero;
    }

    private void Pulse() => pulsing.PulseRank(4);

    private void Ctor(CHero.Factory heroFactory) => this.heroFactory = heroFactory;
}
