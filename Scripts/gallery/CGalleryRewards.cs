/*
 * Fills each row with one reward, drawn once for every location that a reward view knows. The
 * server's data becomes a reward through one factory and a card through the other. The cards are
 * kept in a list so that SwitchGrey can reach them later.
 */
using Engine;
using ServerData;

namespace Client;

/// <summary>The cards of all rewards, as each screen shows them.</summary>
public sealed class CGalleryRewards : Component
{
    /// <summary>
    /// Matched to the rows by index: rows[1] shows the hero. There may be fewer rows than rewards,
    /// but not more.
    /// </summary>
    private static readonly ServerData.IReward[] rewards =
    [
        new ServerData.CCurrencyReward(new SCurrency(ECurrencyId.Gold, 12_500)),
        new ServerData.CHeroReward(EHeroId.Valkyrie),
        new ServerData.CCurrencyReward(new SCurrency(ECurrencyId.Ambrosia4Rank, 3)),
        new ServerData.CNoAdsReward(3 * CTime.SecondsPerDay),
    ];

    private readonly List<CRewardView> cards = [];
    private IReward.Factory rewardFactory = null!;
    private CRewardView.Factory viewFactory = null!;
    private bool isGrey;

    /// <summary>A row for each kind of reward.</summary>
    [Authored] private Transform[] rows = [];

    protected override void OnStart()
    {
        for (var i = 0; i < rows.Length; i++)
            foreach (var location in Enum.GetValues<CRewardView.ELocation>())
                if (location != CRewardView.ELocation.None)
                    cards.Add(viewFactory.Create(rewardFactory.Create(rewards[i]), rows[i], location)!);
    }

    private void SwitchGrey()
    {
        // One flag serves all cards, so they turn grey and back together.
        isGrey = !isGrey;
        cards.ForEach(card => card.SwitchToGrayscale(isGrey));
    }

    private void Ctor(IReward.Factory rewardFactory, CRewardView.Factory viewFactory)
    {
        this.rewardFactory = rewardFactory;
        this.viewFactory = viewFactory;
    }
}
