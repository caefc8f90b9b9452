using Engine;
using ServerData;

namespace Client;

/// <summary>How rare a hero is. Rare heroes begin stronger.</summary>
public sealed class CRarity(CRarityConfig config, CQrTranslation translation)
{
    public EHeroRarity Id => config.Id;
    public Sprite Icon => config.Icon;
    public Color Color => config.Color;

    /// <summary>Of the cards that show such a hero.</summary>
    public Sprite Frame => config.IconBg;

    public float PowerCoef => config.PowerCoef;
    public string RarityName => translation.GetRarityName(config.Id, false);
}
