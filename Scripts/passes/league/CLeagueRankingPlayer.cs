using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>A competitor's place in the league: who it is, and whether the place leads up or down.</summary>
public sealed class CLeagueRankingPlayer : Component
{
    /// <summary>Raised with the competitor's public uid.</summary>
    public readonly CEvent<string> OnClick = new();

    private CPlayer player = null!;
    private CAvatarConfigManager avatarConfigManager = null!;
    private string currentPublicUid = "";

    /// <summary>Its pictures are in the order of <see cref="ELeagueRankingVisual"/>.</summary>
    [Authored] private CImage frame = null!;

    [Authored] private Label numberText = null!;
    [Authored] private SceneObject upArrowGo = null!;
    [Authored] private SceneObject downArrowGo = null!;
    [Authored] private Image avatarImage = null!;
    [Authored] private Label nameText = null!;
    [Authored] private Label pointsText = null!;

    /// <summary>Only where a league has ended.</summary>
    [Authored] private Label? rewardText;

    [Authored] private Button? button;

    /// <param name="index">0 for the first.</param>
    /// <param name="countPlayers">In the whole league.</param>
    /// <param name="reward">In respect points.</param>
    public void Setup(CCompetitionPlayer competitor, int index, int countPlayers, int reward = 0)
    {
        var isRising = index < CLeaguesConfig.PlayersToPromote;
        currentPublicUid = competitor.PublicUid;
        frame.SwitchImage((int)GetVisual(competitor, index) - 1);
        numberText.Text = CNumbers.Get(index + 1);
        upArrowGo.SetActive(isRising);
        downArrowGo.SetActive(!isRising && countPlayers - index <= CLeaguesConfig.PlayersToDemote);
        avatarImage.Sprite = avatarConfigManager.GetValidAvatarConfig(competitor.Avatar)!.AvatarSprite;
        nameText.Text = Label.Escape(competitor.Name);
        pointsText.Text = CFormatter.GetNumberShort(competitor.Points);
        if (rewardText != null)
            rewardText.Text = CFormatter.GetNumber(reward, "n");
    }

    /// <summary>Medals go before everything else.</summary>
    private ELeagueRankingVisual GetVisual(CCompetitionPlayer competitor, int index) => index switch
    {
        0 => ELeagueRankingVisual.Gold,
        1 => ELeagueRankingVisual.Silver,
        2 => ELeagueRankingVisual.Bronze,
        _ => competitor.PublicUid == player.BaseInfo.PublicUid ? ELeagueRankingVisual.Player : ELeagueRankingVisual.Default,
    };

    private void Ctor(CPlayer player, CAvatarConfigManager avatarConfigManager)
    {
        (this.player, this.avatarConfigManager) = (player, avatarConfigManager);
        if (button != null)
            Listen(button.Click, () => OnClick.Invoke(currentPublicUid));
    }
}
