using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>An element: fire beats air, air beats water, water beats fire.</summary>
public sealed class CAffinityConfig : CConfig<EAffinity>, IWantTextIcon
{
    public const float BonusCoef = 1.3f;
    public const float WeaknessCoef = 0.7f;
    public const float DefaultCoef = 1;

    [Authored] private Sprite icon = null!;
    [Authored] private Color color;

    /// <summary>Seen on whoever is hit by this element.</summary>
    [Authored] private CVisualEffectConfig? impactVisual;

    public Sprite Icon => icon;
    public Color Color => color;
    public CVisualEffectConfig? ImpactVisual => impactVisual;

    /// <summary>What damage is multiplied with when one element strikes another.</summary>
    public static float GetAffinityCoef(EAffinity from, EAffinity to) => (from, to) switch
    {
        (EAffinity.Fire, EAffinity.Air) or (EAffinity.Air, EAffinity.Water) or (EAffinity.Water, EAffinity.Fire) => BonusCoef,
        (EAffinity.Air, EAffinity.Fire) or (EAffinity.Water, EAffinity.Air) or (EAffinity.Fire, EAffinity.Water) => WeaknessCoef,
        _ => DefaultCoef,
    };

    public float GetAffinityCoef(EAffinity relatedTo) => GetAffinityCoef(Id, relatedTo);

    public string GetTextAndIcon() => $"{CTranslation.Instance?.GetText($"Affinity.{(int)Id}.Name")} <sprite=\"{icon.Name}\" index=0>";
}

public sealed class CAffinityConfigManager : CConfigManager<EAffinity, CAffinityConfig>;
