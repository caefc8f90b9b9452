/*
 * Fills the labels and the progress bar from the player's current data each time Refresh is
 * called; nothing here listens for changes, so callers must refresh after one.
 */
using System.Globalization;
using Engine;
using ServerData;

namespace Client;

/// <summary>Shows who plays, and how far the next level is.</summary>
public sealed class COptionsPlayerDataViewer : Component
{
    private CPlayer player = null!;
    private CQrTranslation translation = null!;

    [Authored] private Label playerName = null!;
    [Authored] private Label levelText = null!;
    [Authored] private Slider playerLevelProgressbar = null!;
    [Authored] private Label percent = null!;

    public void Refresh()
    {
        ShowName();
        ShowLevelProgress();
    }

    public void ShowName() => playerName.Text = Label.Escape(player.BaseInfo.Name);

    public void ShowLevelProgress()
    {
        var progress = player.LevelProgress;
        // Divided as a float: 50 XP of 200 gives 0.25, which the bar takes directly and the label
        // shows as 25%.
        var share = (float)progress.Xp / CGameValuesConfig.PlayerLevelConfig.GetMaxCountXpPerLevel(progress.Level);
        levelText.Text = string.Create(CultureInfo.InvariantCulture, $"{translation.GetText("Level")} {progress.Level}");
        playerLevelProgressbar.Value = share;
        // Rounded to a whole number, so a share of 0.996 reads 100% although the level is not yet
        // full.
        percent.Text = string.Create(CultureInfo.InvariantCulture, $"{MathF.Round(share * 100)}%");
    }

    private void Ctor(CPlayer player, CQrTranslation translation) => (this.player, this.translation) = (player, translation);
}
