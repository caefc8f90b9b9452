/*
 * Fits a rectangle to the preferred size of a label plus padding. Resize does not measure at once:
 * it switches the component on and leaves DoResize in mainThreadAction, which the next OnUpdate
 * runs before it switches the component off again. Several changes before that update therefore
 * cost one measurement. While the menu is open, text changes of the label lead to Resize as well.
 */
using System.Numerics;
using Engine;

namespace VornEngine;

/// <summary>A background that is as large as its text. It only works in the frame after a change.</summary>
public sealed class CUiResizableTextBg : Component, IMenuPartInit, IMenuPartOpenStart, IMenuPartCloseEnd
{
    private RectTransform rectTrans = null!;
    private Action? mainThreadAction;
    private bool isInited;
    private bool isAwaked;
    private bool textChangeEventRegistered;

    [Authored] private Label targetText = null!;
    [Authored] private Vector2 padding;
    [Authored] private bool useMinSize;
    [Authored] private Vector2 minSize;
    [Authored] private bool useMaxSize;
    [Authored] private Vector2 maxSize;

    public void Init()
    {
        if (isInited)
            return;

        rectTrans = (RectTransform)Transform;
        Resize();
        isInited = true;
    }

    public void InitMenuPart() => Init();

    public void Resize()
    {
        Enabled = true;
        if (isAwaked)
            mainThreadAction = DoResize;
    }

    public void ResizeImmediate() => DoResize();

    /// <summary>
    /// TextChanged belongs to the Label type and not to one label, so the flag keeps a second
    /// opening from adding the handler twice.
    /// </summary>
    public void OnMenuOpenStart()
    {
        if (!textChangeEventRegistered)
            Label.TextChanged.Add(OnTextChanged);
        textChangeEventRegistered = true;
        Resize();
    }

    public void OnMenuCloseEnd() => Unsubscribe();

    protected override void OnCreate() => isAwaked = true;

    protected override void OnEnable() => Resize();

    protected override void OnUpdate()
    {
        // Without Init there is no rectTrans yet. The component stays on and the action stays
        // queued until Init has run.
        if (!isInited)
            return;

        mainThreadAction?.Invoke();
        mainThreadAction = null;
        Enabled = false;
    }

    protected override void OnDestroy()
    {
        // The static event would otherwise go on calling a destroyed component.
        Unsubscribe();
        mainThreadAction = null;
    }

    private void OnTextChanged(Label label)
    {
        if (label == targetText)
            Resize();
    }

    private void Unsubscribe()
    {
        Label.TextChanged.Remove(OnTextChanged);
        textChangeEventRegistered = false;
    }

    private void DoResize() => rectTrans.SizeDelta = padding + new Vector2(
        Limit(targetText.PreferredWidth, minSize.X, maxSize.X),
        Limit(targetText.PreferredHeight, minSize.Y, maxSize.Y));

    /// <summary>
    /// With both limits on, 100 and 300, a width of 500 becomes 300; with both off it is clamped
    /// between 0 and itself and stays 500.
    /// </summary>
    private float Limit(float size, float min, float max) => CMath.Clamp(size, useMinSize ? min : 0, useMaxSize ? max : size);
}
