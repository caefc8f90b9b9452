using Engine;
using ServerData;
using VornEngine;

namespace Client;

public sealed class CQrTutorialSequence(ETutorialSequenceId id) : CTutorialSequence<CQrTutorialSequence, ETutorialSequenceId, CQrTutorialTask, ETutorialTaskId>(id);

/// <summary>A step of a lesson with all that the player sees of it.</summary>
public sealed class CQrTutorialTask(ETutorialTaskId id) : CTutorialTask<CQrTutorialTask, ETutorialTaskId>(id)
{
    /// <summary>Nothing but the step's target can be clicked.</summary>
    public bool ShowBackground { get; private set; }

    /// <summary>A new hero stands there to be looked at, so nothing gets dark.</summary>
    public bool ShowsNewHero { get; private set; }

    /// <summary>When the step is done. Otherwise the player waits for the next one.</summary>
    public bool HideBackground { get; private set; }

    public bool ShowArrow { get; private set; }

    /// <summary>The target is a button or a card. Otherwise it stands in the scene.</summary>
    public bool IsSetToUiButton { get; private set; }

    /// <summary>Whoever owns the target says when the step is done.</summary>
    public bool IsNotDoneOnClick { get; private set; }

    /// <summary>Who speaks; none for a step without words.</summary>
    public COracle.EPersona OraclePersona { get; private set; }

    /// <summary>The step is done when it ends.</summary>
    public InputAction? InputAction { get; private set; }

    public bool DisableInput { get; private set; }

    public InputAction[] DisableInputExceptActions { get; private set; } = [];

    /// <param name="action">Completes the step, and is never disabled.</param>
    public CQrTutorialTask SetInput(InputAction? action, bool disable, params InputAction[] disableExceptActions)
    {
        InputAction = action;
        DisableInput = disable;
        DisableInputExceptActions = action == null ? disableExceptActions : [.. disableExceptActions, action];
        return this;
    }

    public CQrTutorialTask SetShowOracle(COracle.EPersona persona)
    {
        OraclePersona = persona;
        return this;
    }

    public CQrTutorialTask SetShowBackground()
    {
        ShowBackground = true;
        return this;
    }

    public CQrTutorialTask SetShowsNewHero()
    {
        ShowsNewHero = true;
        return this;
    }

    public CQrTutorialTask SetHideBackground()
    {
        HideBackground = true;
        return this;
    }

    /// <summary>The arrow finds its own place beside the target.</summary>
    public CQrTutorialTask SetShowArrow(bool isSetToUiButton, bool isNotDoneOnClick = false)
    {
        ShowArrow = true;
        IsSetToUiButton = isSetToUiButton;
        IsNotDoneOnClick = isNotDoneOnClick;
        return this;
    }
}
