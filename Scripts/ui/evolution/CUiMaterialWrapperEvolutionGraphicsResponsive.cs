/*
 * Asks the nearest IRepaintEvolutionStars above it for a star count each time it is enabled, and
 * passes that on to the star graphics. The asked object answers by calling SetEvolutionMaterial,
 * which only stores the number; Repaint then draws it.
 */
using Engine;

namespace Client;

/// <summary>Knows how many stars belong on what lies inside of it.</summary>
public interface IRepaintEvolutionStars
{
    /// <summary>Tells it the number.</summary>
    void Repaint(CUiMaterialWrapperEvolutionGraphicsResponsive stars);
}

/// <summary>Shows as many stars as the thing that it lies in says, whenever that appears.</summary>
public sealed class CUiMaterialWrapperEvolutionGraphicsResponsive : Component
{
    private IRepaintEvolutionStars? notifier;
    private CUiMaterialWrapperEvolutionGraphics evolutionStarsGraphics = null!;
    private bool isInitialized;
    private int starCountToShow;

    [Authored] private bool beResponsive = true;

    public void TryInit()
    {
        if (isInitialized)
            return;

        // Set before the search, so that a failed search is not repeated on the next enabling.
        isInitialized = true;
        notifier = Object.GetInParents<IRepaintEvolutionStars>();
        if (notifier == null)
            return;

        evolutionStarsGraphics = Object.Get<CUiMaterialWrapperEvolutionGraphics>()!;
        evolutionStarsGraphics.Init();
    }

    public void Repaint() => evolutionStarsGraphics.SetStarsToShow(starCountToShow);

    public void SetEvolutionMaterial(int count) => starCountToShow = count;

    public void ResetStarCount() => starCountToShow = 0;

    public void DeactivateItself() => Enabled = false;

    protected override void OnEnable()
    {
        if (!beResponsive)
        {
            DeactivateItself();
            return;
        }

        TryInit();
        if (notifier == null)
            return;

        // Has to come before Repaint, which draws the number stored during this call.
        notifier.Repaint(this);
        Repaint();
    }

    protected override void OnDisable()
    {
        // Without a notifier the graphics were never fetched, so Repaint would fail on null.
        if (notifier == null)
            return;

        // Clears the row, so that no stars of the last use are left when this appears again.
        ResetStarCount();
        Repaint();
    }
}
