using System.Globalization;
using Engine;
using ServerData;

namespace Client;

/// <summary>Shows the player's level, and how far the next one is.</summary>
public sealed class CPlayerProgressViewer : Component
{
    [Authored] private Label levelText = null!;
    [Authored] private Slider progressbarXp = null!;
    [Authored] private Label xpText = null!;

    public void ShowProgress(int level, int currentXp, int maxXp)
    {
        levelText.Text = level.ToString(CultureInfo.InvariantCulture);
        progressbarXp.Value = (float)currentXp / maxXp;
        xpText.Text = $"{CFormatter.GetNumberShort(currentXp)} / {CFormatter.GetNumberShort(maxXp)}";
    }

    private void Ctor(CPlayer player)
    {
        var progress = player.LevelProgress;
        ShowProgress(progress.Level, progress.Xp, CGameValuesConfig.PlayerLevelConfig.GetMaxCountXpPerLevel(progress.Level));
    }
}
