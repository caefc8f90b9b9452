/*
 * Draws one bonus as a clickable cell, for an affinity and attribute at a given level. Setup has
 * to run first, because IsForSale and GetBonusText work from the values it stores. CRespectBuyer
 * decides both whether the pair is for sale and how high its bonus is.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>One bonus: how high it is and what it gives.</summary>
public sealed class CRespectValue : Component
{
    /// <summary>A click; passes this cell.</summary>
    public readonly CEvent<CRespectValue> OnClicked = new();

    /// <summary>The colours of the lowest and of the highest level.</summary>
    private static readonly Dictionary<EAffinity, (Color32 Lowest, Color32 Highest)> AffinityStatsColor = new()
    {
        [EAffinity.Fire] = (new Color32(255, 179, 179), new Color32(226, 0, 0)),
        [EAffinity.Air] = (new Color32(178, 255, 178), new Color32(0, 227, 0)),
        [EAffinity.Water] = (new Color32(178, 229, 255), new Color32(0, 151, 227)),
        [EAffinity.Aether] = (new Color32(255, 178, 255), new Color32(227, 0, 227)),
    };

    [Authored] private Image affinityColorImage = null!;
    [Authored] private Label currLevelText = null!;
    [Authored] private Label nextLevelValueText = null!;
    [Authored] private Button button = null!;

    /// <summary>Around the chosen one.</summary>
    [Authored] private Image glow = null!;

    /// <summary>In place of a bonus that nobody can buy.</summary>
    [Authored] private SceneObject notForSale = null!;

    public int Level { get; private set; }
    public EAffinity Affinity { get; private set; }
    public CHeroRespect.EAttribute Attribute { get; private set; }

    public bool IsForSale => CRespectBuyer.IsForSale(Affinity, Attribute);

    public void Setup(int level, EAffinity affinity, CHeroRespect.EAttribute attribute)
    {
        const int highest = CGameValuesConfig.LeagueMaxRespectBonusLevel;

        (Level, Affinity, Attribute) = (level, affinity, attribute);
        // The properties must be assigned before this line, or a cell that is set up again would
        // check the pair it showed before.
        currLevelText.Text = IsForSale ? $"{level}/{highest}" : "";
        nextLevelValueText.Text = IsForSale ? GetBonusText(level) : "";
        // An affinity without an entry in the table throws here, even if the bonus is not for
        // sale.
        var colors = AffinityStatsColor[affinity];
        // The cast keeps the fraction; whole-number division would give 0 below the highest level.
        // Halfway up, Fire is about (240, 89, 89).
        affinityColorImage.Color = Color.Lerp(colors.Lowest, colors.Highest, (float)level / highest);
        notForSale.SetActive(!IsForSale);
        affinityColorImage.Enabled = IsForSale;
        button.SetActiveBehaviour(IsForSale);
    }

    public void SetSelected(bool isSelected) => glow.Object.SetActive(isSelected);

    public string GetBonusText(int level)
    {
        var percent = CRespectBuyer.GetBonus(Affinity, Attribute, level) * 100;
        // One decimal only for a real fraction: 12.5 takes "n1", while 5 or a rounding leftover
        // such as 6.99999 takes "n".
        return $"+{CFormatter.GetNumber(percent, percent % 1 is > 0.1f and < 0.9f ? "n1" : "n")}%";
    }

    protected override void OnDestroy() => OnClicked.RemoveAllListeners();

    private void Ctor() => Listen(button.Click, () => OnClicked.Invoke(this));
}
