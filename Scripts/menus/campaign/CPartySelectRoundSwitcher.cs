/*
 * Shows the enemies of one round at a time on the cards and sums up their power. Init picks the
 * cards that fit the layout, sets up the tabs and shows the last round; from then on a tab that
 * goes on calls ShowEnemiesData with its index. The rounds, the layout and the active cells are
 * all kept from Init, so it has to come first.
 */
using Engine;
using ServerData;

namespace Client;

/// <summary>Who waits in each round of a stage.</summary>
public sealed class CPartySelectRoundSwitcher : Component
{
    private static readonly ECellType[] smallLayout = [ECellType.FlankLeft, ECellType.FrontRight, ECellType.FlankRight];
    private static readonly ECellType[] fullLayout = [ECellType.FlankLeft, ECellType.FrontLeft, ECellType.Back, ECellType.FrontRight, ECellType.FlankRight];

    private CHero.Factory heroFactory = null!;

    [Authored] private CPartySelectRoundItem[] roundItemsButton = [];

    /// <summary>Five for a full team. A team of three takes the second, the third and the sixth.</summary>
    [Authored] private CPartySelectCell[] enemyCards = [];

    [Authored] private Label partyPowerText = null!;

    private IRound[] rounds = [];
    private EFightLayout fightLayout;
    private CPartySelectCell[] activeHeroCells = [];

    /// <summary>The last round is the one to prepare for.</summary>
    public void Init(IRound[] rounds, EFightLayout fightLayout)
    {
        (this.rounds, this.fightLayout) = (rounds, fightLayout);
        activeHeroCells = fightLayout == EFightLayout.FiveManLayout ? enemyCards[..5] : [enemyCards[1], enemyCards[2], enemyCards[5]];
        // All cards go off first, as an earlier Init may have left cards of the other layout on.
        foreach (var card in enemyCards)
            card.Object.SetActive(false);
        foreach (var card in activeHeroCells)
            card.ShowCell(isSmallParty: fightLayout != EFightLayout.FiveManLayout);

        // Tabs without a round are hidden: with three rounds, the tabs from index 3 on are
        // inactive.
        for (var i = 0; i < roundItemsButton.Length; i++)
            roundItemsButton[i].Init(this, isActive: i < rounds.Length, i);
        roundItemsButton[Math.Max(rounds.Length - 1, 0)].EnableButton();
        ShowEnemiesData(rounds.Length - 1);
    }

    /// <summary>
    /// An index past the layout, or an unknown layout, gives the enum's default value instead of an
    /// exception. Index 1 is FrontRight in a team of three, but FrontLeft in a team of five.
    /// </summary>
    public ECellType ConvertIndexToCellType(int index) =>
        (fightLayout switch
        {
            EFightLayout.ThreeManLayout => smallLayout,
            EFightLayout.FiveManLayout => fullLayout,
            _ => [],
        }).ElementAtOrDefault(index);

    public void ShowEnemiesData(int roundIndex)
    {
        HideAllCards();
        var partyPower = 0;
        for (var i = 0; i < rounds[roundIndex].Enemies.Length; i++)
        {
            // An empty place still uses up its index, so the enemies behind it keep their own
            // cells.
            if (rounds[roundIndex].Enemies[i] is not { } enemy)
                continue;

            var hero = heroFactory.Create(enemy, heroFactory.AiRespectLevels);
            partyPower += (int)hero.Power;
            // Cards are matched by cell type, not by their order in the array. An enemy without a
            // matching card is not shown, yet its power is counted.
            Array.Find(activeHeroCells, card => card.CellType == ConvertIndexToCellType(i))?.ShowHero(hero);
        }
        partyPowerText.Text = CTextIcons.Power(partyPower);
    }

    public void HideAllCards()
    {
        foreach (var card in activeHeroCells)
            card.HideHero();
    }

    private void Ctor(CHero.Factory heroFactory) => this.heroFactory = heroFactory;
}
