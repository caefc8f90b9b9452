/*
 * Opens and closes menus, with a fading curtain in between for those whose UseBlend is set. Other
 * requests go straight to the base class. A blended one is stored by Cover in whenCovered, runs
 * once the curtain has closed, and ends in Uncover, which opens the curtain again.
 */
using System.Collections;
using System.Numerics;
using Engine;
using VornEngine;

namespace Client;

/// <summary>A menu manager of the game. Menus that want it open and close behind a curtain that fades over everything.</summary>
public class CQrMenuManager : CMenuManagerBase, IInitializable
{
    private IMenuInstantiator menuInstatiator = null!;

    /// <summary>What waits until the curtain has closed.</summary>
    private Action? whenCovered;

    /// <summary>Drawn over all menus.</summary>
    [Authored] private Image transitionScreen = null!;

    [Authored] private float transitionScreenFadeDuration = 0.15f;
    [Authored] private EnvironmentMode environmentMode;

    public EnvironmentMode EnvironmentMode => environmentMode;

    /// <summary>A request waits for the curtain.</summary>
    protected bool IsCovering => whenCovered != null;

    public virtual void Initialize() => Init();

    public override IMenuInstantiator GetInstantiator() => menuInstatiator;

    public override void OpenMenu<T>(int id, Action<T?>? onSuccess = null, Action? onFail = null, bool closeCurrent = false, int? strategyId = null) where T : class
    {
        // The pattern also fails when GetMenu gives null, so an id without a CMenu takes the
        // direct way too.
        if (GetMenu<CMenu>(id) is not { UseBlend: true })
        {
            base.OpenMenu(id, onSuccess, onFail, closeCurrent, strategyId);
            return;
        }

        // Both callbacks are wrapped, because the curtain must lift whether the menu opens or
        // fails to.
        Cover(() => base.OpenMenu<T>(id, Uncovering(onSuccess), Uncovering(onFail), closeCurrent, strategyId));
    }

    public override void CloseMenu(int id, Action<CMenuBase>? onComplete = null, Action? onFail = null)
    {
        if (GetMenu<CMenu>(id) is not { UseBlend: true })
        {
            base.CloseMenu(id, onComplete, onFail);
            return;
        }

        Cover(() =>
        {
            // The curtain starts to lift as soon as this call returns and does not wait for
            // onComplete.
            base.CloseMenu(id, onComplete, onFail);
            Uncover();
        });
    }

    /// <inheritdoc cref="CMenuManagerBase.OpenMenu"/>
    public void OpenMenu<T>(EMenuId id, Action<T?>? onSuccess = null, Action? onFail = null, bool closeCurrent = false, int? strategyId = null) where T : CMenuBase =>
        OpenMenu((int)id, onSuccess, onFail, closeCurrent, strategyId);

    /// <inheritdoc cref="CMenuManagerBase.CloseMenu"/>
    public void CloseMenu(EMenuId id) => CloseMenu((int)id);

    /// <inheritdoc cref="CMenuManagerBase.GetMenu"/>
    public T? GetMenu<T>(EMenuId id) where T : CMenuBase => GetMenu<T>((int)id);

    /// <summary>Gives a picture of what the screen shows now, once this frame is drawn.</summary>
    public void MakeScreenshotBackground(Action<Sprite> onDone) => Run(TakeScreenshot(onDone));

    private static IEnumerator TakeScreenshot(Action<Sprite> onDone)
    {
        yield return Wait.EndOfFrame;
        var texture = Texture.FromScreen();
        onDone(Sprite.Create(texture, new Rect(0, 0, texture.Width, texture.Height), new Vector2(0.5f)));
    }

    private void Ctor(IMenuInstantiator menuInstatiator) => this.menuInstatiator = menuInstatiator;

    /// <summary>A request that comes while the curtain closes waits together with the earlier ones.</summary>
    private void Cover(Action onCovered)
    {
        // Delegates add up, so two requests made during one fade run in the order they came.
        whenCovered += onCovered;
        transitionScreen.RaycastTarget = true;
        FadeScreen(1).OnComplete(() =>
        {
            // Emptied before the requests run, because Uncover returns early while something
            // waits. If it were emptied afterwards, a request that calls Uncover directly would
            // leave the curtain closed.
            var waiting = whenCovered;
            whenCovered = null;
            waiting?.Invoke();
        });
    }

    private void Uncover()
    {
        // Something asked for a new cover in the meantime, and its own end will lift the curtain.
        if (whenCovered != null)
            return;

        // Input passes again from the start of the fade, not from its end.
        transitionScreen.RaycastTarget = false;
        FadeScreen(0);
    }

    private Tween FadeScreen(float alpha)
    {
        // Closing and opening change the same alpha, so the earlier fade has to go first.
        Tweens.KillAll(transitionScreen);
        return Tweens.Fade(transitionScreen, alpha, transitionScreenFadeDuration);
    }

    private Action Uncovering(Action? then) => () =>
    {
        // If the callback asks for another blended menu, its Cover replaces the fade begun here
        // and closes the curtain again.
        Uncover();
        then?.Invoke();
    };

    private Action<T?> Uncovering<T>(Action<T?>? then) => menu =>
    {
        Uncover();
        then?.Invoke(menu);
    };
}
