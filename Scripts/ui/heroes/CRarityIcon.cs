using Engine;

namespace Client;

/// <summary>The sign and the name of a rarity.</summary>
public sealed class CRarityIcon : Component
{
    [Authored] private Image icon = null!;
    [Authored] private Label nameText = null!;

    /// <summary>Only for one that rests otherwise.</summary>
    [Authored] private LayoutGroup? layoutGroup;

    public void SetRarity(CRarity rarity)
    {
        icon.Sprite = rarity.Icon;
        nameText.Text = rarity.RarityName;
        nameText.Color = rarity.Color;
        layoutGroup?.SingleFrameRefresh();
    }
}

/// <summary>The sign and the name of a faction.</summary>
public sealed class CFactionIcon : Component
{
    [Authored] private Image icon = null!;
    [Authored] private Label nameText = null!;

    /// <summary>Only for one that rests otherwise.</summary>
    [Authored] private LayoutGroup? layoutGroup;

    public void SetFaction(CFaction faction)
    {
        icon.Sprite = faction.Icon;
        nameText.Text = faction.FactionName;
        layoutGroup?.SingleFrameRefresh();
    }
}

/// <summary>The sign and the name of what a hero is good at.</summary>
public sealed class CRoleIcon : Component
{
    [Authored] private Image icon = null!;
    [Authored] private Label nameText = null!;

    /// <summary>Only for one that rests otherwise.</summary>
    [Authored] private LayoutGroup? layoutGroup;

    public void SetRole(CHeroRole role)
    {
        icon.Sprite = role.Icon;
        nameText.Text = role.RoleName;
        layoutGroup?.SingleFrameRefresh();
    }
}
