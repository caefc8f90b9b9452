/*
 * Shows one division in a pooled list, with its trophy and its bonuses to energy, multi-battles
 * and arena energy. SetupData compares the division with the player's own and writes each part
 * again, so a reused card keeps nothing from the division it showed before.
 */
using Engine;
using ServerData;

namespace Client;

/// <summary>A division, and by how much it raises the player's limits.</summary>
public sealed class CDivisionCardPoolableItem : CPoolableItem<CDivisionConfig>
{
    private CPlayer player = null!;
    private CQrTranslation translation = null!;

    /// <summary>Lit for the player's own division.</summary>
    [Authored] private CImage frame = null!;

    [Authored] private SceneObject glowBg = null!;
    [Authored] private Image trophyIcon = null!;
    [Authored] private Label divisionText = null!;
    [Authored] private Label energyText = null!;
    [Authored] private Label multiBattlesText = null!;
    [Authored] private Label maxArenaEnergyText = null!;

    /// <summary>
    /// The card's width, as the measure the list gets for this item.
    /// </summary>
    public override float Size => Transform.SizeDelta.X;

    public override void SetupData(CDivisionConfig data)
    {
        var isOwn = data.Id == player.League.Division;
        // Image 0 is the lit frame and 1 the plain one; both cases are set because the card may
        // have shown the other before.
        frame.SwitchImage(isOwn ? 0 : 1);
        glowBg.SetActive(isOwn);
        trophyIcon.Sprite = data.TrophyIcon;
        divisionText.Text = translation.GetDivision(data.Id);
        ShowBonus(energyText, ECurrencyId.Energy, data.MaxEnergyBonus);
        ShowBonus(multiBattlesText, ECurrencyId.MultiBattle, data.MultiBattlesBonus);
        ShowBonus(maxArenaEnergyText, ECurrencyId.ArenaEnergy, data.MaxArenaEnergyBonus);

        // Text and colour are set together, so the three bonuses follow the division's own colour.
        void ShowBonus(Label label, ECurrencyId id, int bonus) => (label.Text, label.Color) = (translation.GetLeagueBonusText(id, bonus), data.BonusesTextColor);
    }

    private void Ctor(CPlayer player, CQrTranslation translation) => (this.player, this.translation) = (player, translation);
}
