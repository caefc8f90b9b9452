/*
 * Shows one opponent and passes a click on the battle button back to the menu with that opponent's
 * number. The cards are pooled, so Setup has to write each part anew, including what an earlier
 * opponent switched off. Reward views are the exception to reuse: they are destroyed and created
 * again at each Setup.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>An opponent in the arena, and what a victory brings.</summary>
public sealed class CArenaStageCard : Component, ISimplePoolable
{
    /// <summary>
    /// The views made by the last ShowRewards, kept so that the next call can destroy them.
    /// </summary>
    private readonly List<CRewardView> viewRewards = [];

    private CRewardView.Factory rewardViewFactory = null!;
    private CQrTranslation translation = null!;
    private CCurrencyConfigManager currencyConfigManager = null!;

    [Authored] private Label playerNameText = null!;
    [Authored] private Label teamPowerText = null!;

    /// <summary>One for each slot of the opponent's team.</summary>
    [Authored] private CHeroCard[] enemyCards = [];

    [Authored] private RectTransform rewardsRoot = null!;
    [Authored] private SceneObject claimedRewardsText = null!;
    [Authored] private SceneObject wonText = null!;
    [Authored] private Button battleButton = null!;
    [Authored] private Image battleImage = null!;

    /// <summary>Of the opponent to fight next.</summary>
    [Authored] private Sprite nextBattleSprite = null!;

    [Authored] private Sprite usualBattleSprite = null!;
    [Authored] private Label stageCostText = null!;

    private CArenaEnemySelectMenu arenaMenu = null!;

    /// <summary>The opponent's number.</summary>
    private int stageIndex;

    /// <param name="isNext">The weakest who is left.</param>
    public void Setup(CArenaEnemySelectMenu arenaMenu, CArenaEnemy arenaEnemy, IReward[] rewards, SCurrency entryCost, bool isNext)
    {
        (this.arenaMenu, stageIndex) = (arenaMenu, arenaEnemy.Index);
        Object.SetActive(true);
        // The name is another player's free text, so it is escaped before the label gets it.
        playerNameText.Text = Label.Escape(arenaEnemy.Username);
        teamPowerText.Text = $"{translation.GetText("General.TeamPower")}: {CFormatter.GetNumberShort((long)arenaEnemy.Power)}";
        ShowTeam(arenaEnemy);

        wonText.SetActive(arenaEnemy.IsWon);
        claimedRewardsText.SetActive(arenaEnemy.IsWon);
        // A beaten opponent shows the two notices instead of the button and so cannot be fought
        // again from here.
        battleButton.Object.SetActive(!arenaEnemy.IsWon);
        battleImage.Sprite = isNext ? nextBattleSprite : usualBattleSprite;
        // The currency needs a config and a small inline icon; if either is missing, this throws.
        stageCostText.Text = $"{CTextIcons.Tag(currencyConfigManager.GetConfig(entryCost.Id)!.GetInlineIcon(CCurrencyConfig.ESize.S)!.Name)} {CNumbers.Get(entryCost.Value)}";
        // For a beaten opponent the empty list still clears the views left from the card's
        // previous use.
        ShowRewards(arenaEnemy.IsWon ? [] : rewards);
    }

    /// <summary>
    /// Nothing to do here, because Setup switches the object on.
    /// </summary>
    public void Enable()
    {
    }

    public void Disable(Action onComplete)
    {
        // Hides without an animation, so onComplete can run at once.
        Object.SetActive(false);
        onComplete();
    }

    private void ShowTeam(CArenaEnemy enemy)
    {
        for (var i = 0; i < enemyCards.Length; i++)
        {
            // Goes by the card's slots, so Heroes needs at least as many places as enemyCards. A
            // null place is an empty slot and its card is hidden, which also removes a hero shown
            // for an earlier opponent.
            if (enemy.Heroes[i] is { } hero)
                enemyCards[i].Init(hero).EnableObject();
            else
                enemyCards[i].DisableObject(false);
        }
    }

    private void ShowRewards(IReward[] rewards)
    {
        foreach (var view in viewRewards)
            Objects.Destroy(view.Object);
        viewRewards.Clear();
        foreach (var reward in rewards)
        {
            // The factory may give null for a reward; that one is left out of the row and of the
            // list.
            if (rewardViewFactory.Create(reward, rewardsRoot, CRewardView.ELocation.Quests) is { } view)
                viewRewards.Add(view);
        }
    }

    /// <summary>
    /// Reads the number at the click, so a reused card sends the opponent it shows now.
    /// </summary>
    private void TryOpenPartySelectMenu() => arenaMenu.OpenPartySelectMenu(stageIndex);

    private void Ctor(CRewardView.Factory rewardViewFactory, CQrTranslation translation, CCurrencyConfigManager currencyConfigManager)
    {
        this.rewardViewFactory = rewardViewFactory;
        this.translation = translation;
        this.currencyConfigManager = currencyConfigManager;
        // Listens once per card and not in Setup, where reuse would add another listener each
        // time.
        Listen(battleButton.Click, TryOpenPartySelectMenu);
    }
}
