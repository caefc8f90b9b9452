/*
 * Fills a window with one league player's avatar, name, powers, heroes and best results. Setup
 * copies the values into the labels once, so later changes to the player do not show until it is
 * called again. It needs Ctor to have run, for the avatar configs and the translation.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>Who somebody in the league is.</summary>
public sealed class CCompetitionDetailMenu : CMenu
{
    [Authored] private Image avatarImage = null!;
    [Authored] private Label playerNameText = null!;
    [Authored] private Label topPowerText = null!;
    [Authored] private Label totalPowerText = null!;
    [Authored] private Label heroCountText = null!;
    [Authored] private Label highestLeagueText = null!;
    [Authored] private Label firstPlaceInLeagueText = null!;

    private CAvatarConfigManager avatarConfigManager = null!;
    private CQrTranslation translation = null!;

    /// <param name="player">With its details.</param>
    public void Setup(CCompetitionPlayer player)
    {
        // Relies on GetValidAvatarConfig giving a config for whatever avatar the player has; a
        // null would throw here.
        avatarImage.Sprite = avatarConfigManager.GetValidAvatarConfig(player.Avatar)!.AvatarSprite;
        // The name is free text chosen by a player, so it is escaped before the label gets it.
        playerNameText.Text = Label.Escape(player.Name);
        topPowerText.Text = CFormatter.GetNumberShort((long)player.TopPower);
        totalPowerText.Text = CFormatter.GetNumberShort((long)player.TotalPower);
        heroCountText.Text = CNumbers.Get(player.HeroCount);
        highestLeagueText.Text = translation.GetDivision(player.HighestAchievedDivision);
        firstPlaceInLeagueText.Text = CNumbers.Get(player.FirstPlacesInLeague);
    }

    private void Close() => QueuCloseThisMenu();

    private void Ctor(CAvatarConfigManager avatarConfigManager, CQrTranslation translation)
    {
        this.avatarConfigManager = avatarConfigManager;
        this.translation = translation;
    }
}
