/*
 * Lays out the sequence's daily gifts as cards and scrolls to the row of the next one. Show takes
 * cards from earlier calls and adds what is missing, and each gift's claim is passed on through
 * OnDailyRewardClaimed. Refresh redraws the visible cards without making new gifts.
 */
using System.Numerics;
using Engine;
using VornEngine;
using static ServerData.CDailyRewardsConfig;

namespace Client;

/// <summary>The days of a sequence, without its last.</summary>
public sealed class CDailyRewardsListUi : Component
{
    private readonly List<CDailyRewardCard> cards = [];
    private CDailyReward.Factory dailyRewardFactory = null!;
    private IObjectInstatiator instantiator = null!;

    [Authored] private ScrollView scroll = null!;
    [Authored] private RectTransform days = null!;
    [Authored] private CDailyRewardCard cardTemplate = null!;
    [Authored] private int columns = 3;

    public CEvent OnDailyRewardClaimed { get; } = new();

    /// <param name="nextDay">The list begins with its row.</param>
    public void Show(SDailyRewardsSequence sequence, int nextDay)
    {
        var rewards = dailyRewardFactory.Create(sequence);
        // The cards only grow in number: after a sequence with 6 gifts, one with 5 hides the sixth
        // card.
        while (cards.Count < rewards.Length)
            cards.Add(instantiator.Instantiate(cardTemplate, days));
        for (var i = 0; i < cards.Count; i++)
        {
            cards[i].Object.SetActive(i < rewards.Length);
            if (i >= rewards.Length)
                continue;

            cards[i].Object.Name = $"day{rewards[i].Day}";
            cards[i].Show(rewards[i]);
            rewards[i].OnClaimed.AddListener(OnDailyRewardClaimed.Invoke);
        }

        // Two rows are to be seen, so the last but one is the lowest to begin with.
        var hiddenRows = Math.Max(0, ((rewards.Length + columns - 1) / columns) - 2);
        // With 12 gifts in 3 columns there are 4 rows, 2 of them hidden. If FirstDay is 1, day 5
        // gives row 1 and position 0.5, and day 8 gives row 2 and position 0.
        var row = Math.Clamp((nextDay - sequence.FirstDay) / columns, 0, hiddenRows);
        // Position 1 is the first row. It is set directly when nothing is hidden, as 0 / 0 would
        // give NaN.
        scroll.NormalizedPosition = new Vector2(0, hiddenRows == 0 ? 1 : 1 - ((float)row / hiddenRows));
    }

    public void Refresh()
    {
        foreach (var card in cards)
        {
            // A hidden card still holds a gift from an earlier sequence.
            if (card.Object.ActiveSelf)
                card.Refresh();
        }
    }

    private void Ctor(CDailyReward.Factory dailyRewardFactory, IObjectInstatiator instantiator) =>
        (this.dailyRewardFactory, this.instantiator) = (dailyRewardFactory, instantiator);
}
