using Engine;
using VornEngine;

namespace Client;

/// <summary>A card that shows one reward. Screens get theirs from <see cref="Factory"/>.</summary>
public abstract partial class CRewardView : Component
{
    /// <summary>Moves the picture.</summary>
    [Authored] private CTweener? tweener;

    /// <summary>For cards whose size never changes.</summary>
    public abstract void SetEnableTextStaticScale(bool state);

    /// <summary>Where the reward flies from when it is claimed.</summary>
    public abstract Transform GetRewardVfxStartPosition();

    /// <summary>Whether a click tells what the reward is good for.</summary>
    public abstract void SetEnableShowInfoMenu(bool state);

    public abstract void SwitchToGrayscale(bool isGrey);

    /// <summary>For cards that say how much of it the player has.</summary>
    public virtual void RefreshCurrentValue()
    {
    }

    /// <param name="overrideTween">In place of the card's own.</param>
    public void StartTweenCurrencyIcon(CTween? overrideTween = null)
    {
        if (overrideTween != null)
            tweener?.Tween(overrideTween);
        else
            tweener?.Tween();
    }

    public void StopTweenCurrencyIcon() => tweener?.Stop();

    private protected static void LogWrongReward(string expected, ELogCategory category = ELogCategory.Ventry) =>
        CDebug.LogError($"Dodany reward neni pozadovaneho typu {expected}!", category);

    private protected static string YouHave(CQrTranslation translation, long amount) =>
        translation.GetText("TraderMenu.YouHave", CFormatter.GetNumberShort(amount));

    /// <summary>Makes the card of a reward for a place on the screen. None, with an error in the log, where there is no such card.</summary>
    public sealed class Factory : Factory<IReward, Transform, ELocation, CRewardView?>;
}
