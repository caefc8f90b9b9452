/*
 * Splits each of eight hero values into its total, base, items and respect bonus, one table row
 * for each. Initialize fills the title and the rows through its local Show and keeps no hero, so
 * it has to be called again when the hero's values change. The headings of the bonus columns do
 * not depend on the hero and are written at each opening.
 */
using Engine;
using ServerData;

namespace Client;

/// <summary>Tells where a hero's values come from.</summary>
public sealed class CHeroStatsDetailsMenu : CMenu
{
    private CQrTranslation translation = null!;

    [Authored] private Label title = null!;
    [Authored] private CHeroStatsTableItem damageTable = null!;
    [Authored] private CHeroStatsTableItem defenceTable = null!;
    [Authored] private CHeroStatsTableItem speedTable = null!;
    [Authored] private CHeroStatsTableItem criticalChanceTable = null!;
    [Authored] private CHeroStatsTableItem criticalDamageTable = null!;
    [Authored] private CHeroStatsTableItem hitPointsTable = null!;
    [Authored] private CHeroStatsTableItem accuracyTable = null!;
    [Authored] private CHeroStatsTableItem resistanceTable = null!;

    /// <summary>Over the columns of bonuses.</summary>
    [Authored] private Label[] bonusesText = [];

    public void Initialize(CHero hero)
    {
        title.Text = hero.FullName;
        Show(damageTable, hero.Damage, EAttributeId.Damage, hero.DamageRespectValue);
        Show(defenceTable, hero.Defense, EAttributeId.Defense, hero.DefenseRespectValue);
        Show(speedTable, hero.Speed, EAttributeId.Speed, hero.SpeedRespectValue);
        Show(criticalChanceTable, hero.CritChance, EAttributeId.CritChance, hero.CritChanceRespectValue, isShare: true);
        Show(criticalDamageTable, hero.CritDamage, EAttributeId.CritDamage, hero.CritDamageRespectValue, isShare: true);
        Show(hitPointsTable, hero.Health, EAttributeId.Health, hero.HealthRespectValue);
        Show(accuracyTable, hero.Accuracy, EAttributeId.Accuracy, hero.AccuracyRespectValue);
        Show(resistanceTable, hero.Resistance, EAttributeId.Resistance, hero.ResistanceRespectValue);

        void Show(CHeroStatsTableItem row, float total, EAttributeId attribute, float respect, bool isShare = false)
        {
            // Shares are fractions and are scaled only for display: 0.15 becomes 15 %.
            var (scale, unit) = isShare ? (100, " %") : (1, "");
            var items = hero.Equipment.GetAttribute(attribute).Value;
            // The base is not read from the hero but is what remains of the total: 500 with 120
            // from items and 30 from respect leaves 350. Anything else that enters the total is
            // therefore shown as base.
            row.Setup(Text(total), Text(total - items - respect), Text(items), Text(respect), Text(0), Text(0));

            string Text(float value) => CFormatter.GetNumberShort(value * scale) + unit;
        }
    }

    protected override void MenuOpenStart()
    {
        // Headings are numbered from 1, so the label at index 0 gets the number 1.
        for (var i = 0; i < bonusesText.Length; i++)
            bonusesText[i].Text = translation.GetText("Bonus", i + 1);
        base.MenuOpenStart();
    }

    private void Ctor(CQrTranslation translation) => this.translation = translation;
}
