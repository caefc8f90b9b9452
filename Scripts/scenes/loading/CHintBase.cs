using Engine;
using VornEngine;

namespace Client;

/// <summary>Something that the player may read while a scene loads.</summary>
public abstract class CHintBase : Component, CWeightedProbability.IItem
{
    [Authored] private CanvasGroup canvasGroup = null!;

    /// <summary>Beside those of the other hints.</summary>
    [Authored] private int weightedProbability;

    public enum EType
    {
        None = 0,
        Default = 1,
        /// <summary>Goes before all that are only default.</summary>
        Prioritized = 2,
        /// <summary>Goes before everything else.</summary>
        Forced = 3,
    }

    string CWeightedProbability.IItem.Name => Name;
    public virtual int WeightedProbability => weightedProbability;
    public virtual EType Type => EType.Default;

    /// <summary>Whether it means something to this player already.</summary>
    public virtual bool CanShow => true;

    public void Init() => Show(false);

    public virtual void Show(bool isVisible) => canvasGroup.SetEnableCanvas(isVisible);
}
