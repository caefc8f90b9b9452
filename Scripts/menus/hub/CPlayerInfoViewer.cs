/*
 * Writes the player's name, passed through Label.Escape, once when the player is injected and
 * again at each call of RefreshPlayerData.
 */
using Engine;

namespace Client;

/// <summary>Shows who plays.</summary>
public sealed class CPlayerInfoViewer : Component
{
    private CPlayer player = null!;

    [Authored] private Label playerName = null!;

    public void RefreshPlayerData() => playerName.Text = Label.Escape(player.BaseInfo.Name);

    private void Ctor(CPlayer player)
    {
        this.player = player;
        RefreshPlayerData();
    }
}
