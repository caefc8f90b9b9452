/*
 * Listens to the three phases of the Player click and turns them into events about the target
 * under the pointer. The handlers first pass TryBegin, which fetches the camera, lets listeners
 * adjust canClick and then reads it; after that come the check for UI, the ray into the scene and
 * the list of allowed targets. The start of a press stores its target in lastSeenTarget, and the
 * end compares against it. Other methods narrow input by action, by target or by canvas. Ctor must
 * run first, since it supplies the actions and the camera.
 */
using System.Collections;
using System.Numerics;
using Engine;
using VornEngine;

namespace Client;

/// <summary>Marks a component of the scene that answers to clicks.</summary>
public interface IClickable;

/// <summary>
/// Turns clicks on the scene into events about what was clicked, and lets the tutorial and some screens narrow what the
/// player can do.
/// </summary>
public sealed class CInputController : Component
{
    /// <summary>
    /// Length of the ray in scene units: a target 51 units along it is not hit.
    /// </summary>
    public const float MaxDistance = 50;

    /// <summary>
    /// Shared by all UI checks so that a click creates no new list; IsPointerOverUi empties it
    /// before it returns.
    /// </summary>
    private static readonly List<UiHit> UiHits = [];
    private static readonly PointerEvent Pointer = new();

    private CMainCamera mainCamera = null!;
    /// <summary>
    /// Needed beside the array, because an empty array with this set means that no target may be
    /// clicked, not that all may.
    /// </summary>
    private bool isPlayerClickTargetableLimited;
    private ITargetable[] allowedPlayerClickTargetables = [];
    /// <summary>
    /// Null while no canvas is held deaf; otherwise the state that each raycaster gets back.
    /// </summary>
    private List<(Raycaster Raycaster, bool WasActive)>? disabledUiInputs;
    /// <summary>
    /// Not null only while a restore waits for the end of the frame.
    /// </summary>
    private Routine? restoring;
    /// <summary>
    /// What the latest recognised press began on, kept until the pointer goes up.
    /// </summary>
    private ITargetable? lastSeenTarget;

    public CInputActions InputActions { get; private set; } = null!;

    /// <summary>
    /// Read right after OnBeforeUpdate, so a listener that sets it there decides about the click in
    /// progress.
    /// </summary>
    public bool canClick { get; set; } = true;

    /// <summary>Runs before all listeners of <see cref="OnTargetClicked"/>.</summary>
    public CEvent<ITargetable> OnBeforeTargetClicked { get; } = new(true, 0);
    public CEvent<ITargetable> OnTargetClicked { get; } = new(true, 0);
    public CEvent<ITargetable> OnTargetClickedStart { get; } = new(true, 0);
    /// <summary>
    /// Raised when the click is canceled over the same allowed target on which the press began.
    /// </summary>
    public CEvent<ITargetable> OnTargetClickedCancel { get; } = new(true, 0);

    /// <summary>Listeners decide here whether a click counts now.</summary>
    public CEvent<CInputController> OnBeforeUpdate { get; } = new(true, 0);

    /// <summary>
    /// Leaves out Debug, which is why narrowing the input does not touch the development keys.
    /// </summary>
    private InputMap[] LimitedMaps => [InputActions.Menu, InputActions.Player, InputActions.UI];

    public void SetCanClick(bool state) => canClick = state;

    /// <summary>The keys for development stay as they are.</summary>
    public void DisableAllActionsExcept(params InputAction[] exceptActions)
    {
        // Called without arguments, this disables every action of the three maps. An exception
        // from another map has no effect, as the loop never meets it.
        foreach (var action in LimitedMaps.SelectMany(map => map.Actions))
        {
            if (exceptActions.Contains(action))
                action.Enable();
            else
                action.Disable();
        }
    }

    /// <summary>
    /// Works on whole maps and so lifts any earlier narrowing, whoever asked for it.
    /// </summary>
    public void EnableAllActions()
    {
        foreach (var map in LimitedMaps)
            map.Enable();
    }

    public void DisableAllClickTargetablesExcept(params ITargetable[] allowedTargetables)
    {
        isPlayerClickTargetableLimited = true;
        // The array is kept, not copied, and replaces the earlier one; a caller that changes it
        // later changes what is allowed.
        allowedPlayerClickTargetables = allowedTargetables;
    }

    public void EnableAllClickTargetables()
    {
        isPlayerClickTargetableLimited = false;
        allowedPlayerClickTargetables = [];
    }

    /// <summary>Makes the canvases of the active scene deaf. What was deaf before stays so after <see cref="EnableAllUiInputs"/>.</summary>
    public void DisableAllUiInputs()
    {
        // A restore still waiting would switch the canvases on again at the end of this frame. Its
        // records are still in disabledUiInputs and are used below.
        if (restoring != null)
            Stop(restoring);
        restoring = null;

        var before = disabledUiInputs;
        disabledUiInputs = [];
        foreach (var raycaster in Scenes.Active.Roots.SelectMany(root => root.GetAllInChildren<Raycaster>()))
        {
            var known = before?.FindIndex(record => record.Raycaster == raycaster) ?? -1;
            // On a second call a raycaster is already off because of the first. If it was on
            // originally, the first record says true, and that is copied; reading it now would
            // store false and leave it deaf for good.
            disabledUiInputs.Add((raycaster, known >= 0 ? before![known].WasActive : raycaster.IsActiveAndEnabled));
            raycaster.Enabled = false;
        }
        // Keeps records of raycasters that this search did not find, so that they are restored
        // too.
        if (before != null)
            disabledUiInputs.AddRange(before.Where(record => !disabledUiInputs.Exists(now => now.Raycaster == record.Raycaster)));
    }

    /// <summary>Takes effect at the end of the frame, so that the click that ends a step does not reach what lies below.</summary>
    public void EnableAllUiInputs()
    {
        // Repeated calls share one routine, and without records there is nothing to do.
        if (restoring == null && disabledUiInputs != null)
            restoring = Run(RestoreUiInputs());
    }

    protected override void OnDestroy()
    {
        // Mirrors Ctor. The actions live for the whole run, longer than this component, and would
        // otherwise go on calling it.
        var click = InputActions.Player.Click;
        click.Started.Remove(OnPlayerClickedStart);
        click.Performed.Remove(OnPlayerClicked);
        click.Canceled.Remove(OnPlayerClickedCancel);
    }

    private void Ctor(CInputActions inputActions, CMainCamera mainCamera)
    {
        (InputActions, this.mainCamera) = (inputActions, mainCamera);
        inputActions.Enable();
        var click = inputActions.Player.Click;
        click.Started.Add(OnPlayerClickedStart);
        click.Performed.Add(OnPlayerClicked);
        click.Canceled.Add(OnPlayerClickedCancel);
    }

    private IEnumerator RestoreUiInputs()
    {
        yield return Wait.EndOfFrame;
        // A raycaster may have been destroyed since it was recorded, hence the check.
        for (var i = disabledUiInputs!.Count - 1; i >= 0; i--)
            if (disabledUiInputs[i].Raycaster.Exists())
                disabledUiInputs[i].Raycaster.Enabled = disabledUiInputs[i].WasActive;
        disabledUiInputs = null;
        restoring = null;
    }

    private void OnPlayerClickedStart(InputContext context)
    {
        if (!TryBegin(out var camera) || IsPointerOverUi(out var position) || Find(camera, position) is not { } clickable)
            return;

        // Stored before the check for permission, so the release also finds a press on a target
        // that is not allowed.
        lastSeenTarget = TargetOf(clickable);
        if (lastSeenTarget == null)
            LogUnknown(clickable);
        else if (IsAllowed(lastSeenTarget))
            OnTargetClickedStart.Invoke(lastSeenTarget);
    }

    private void OnPlayerClicked(InputContext context)
    {
        if (!TryBegin(out var camera) || !InputActions.Player.Click.TriggeredThisFrame || IsPointerOverUi(out var position) || Find(camera, position) is not { } clickable)
            return;

        if (TargetOf(clickable) is not { } target)
        {
            LogUnknown(clickable);
        }
        else if (IsAllowed(target))
        {
            // Permission is checked once for both events, so a listener of the first that changes
            // the limits does not stop the second.
            OnBeforeTargetClicked.Invoke(target);
            OnTargetClicked.Invoke(target);
        }
    }

    private void OnPlayerClickedCancel(InputContext context)
    {
        if (!TryBegin(out var camera))
            return;

        // The fade comes before the position is looked at, so feedback also ends when the pointer
        // goes up over UI or beside the target.
        var pressed = lastSeenTarget;
        (pressed as IPressFeedback)?.FadeOut();
        var isOverUi = IsPointerOverUi(out var position);
        if (isOverUi || pressed == null || !Hit(camera, position, out var clickable))
        {
            lastSeenTarget = null;
            return;
        }

        // The press is remembered when it ends elsewhere in the scene; the next one takes its place.
        if (clickable == null || TargetOf(clickable) is not { } target || !IsAllowed(target) || target != pressed)
            return;

        OnTargetClickedCancel.Invoke(target);
        lastSeenTarget = null;
    }

    /// <summary>
    /// The clickable itself wins over what it refers to. Null when it is neither kind, or when its
    /// reference has no target.
    /// </summary>
    private static ITargetable? TargetOf(IClickable clickable) => clickable as ITargetable ?? (clickable as ITargetableReference)?.Targetable;

    private static void LogUnknown(IClickable clickable) => CDebug.LogError($"Unknown clickable - {clickable}", ELogCategory.Harlo);

    /// <summary>
    /// Null both for no hit and for a hit that is not clickable. The cancel handler calls Hit
    /// itself because it treats the two differently.
    /// </summary>
    private static IClickable? Find(Camera camera, Vector2 position) => Hit(camera, position, out var clickable) ? clickable : null;

    /// <summary>False when the ray meets nothing; what it meets may still not be clickable.</summary>
    private static bool Hit(Camera camera, Vector2 position, out IClickable? clickable)
    {
        clickable = null;
        if (!Rays.Cast(camera.ScreenRay(position), MaxDistance, CPhysicsLayers.TargetableLayerMask, out var hit))
            return false;

        clickable = hit.Collider.Object.Get<IClickable>();
        return true;
    }

    private bool TryBegin([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out Camera? camera)
    {
        if (!mainCamera.TryGetCamera(out camera))
            return false;

        // Must precede the read of canClick, which listeners may change. Without a camera they are
        // not asked.
        OnBeforeUpdate.Invoke(this);
        return canClick;
    }

    private bool IsPointerOverUi(out Vector2 position)
    {
        // The caller gets the very position that was tested, so the UI check and the ray agree.
        Pointer.Position = position = InputActions.Player.Point.Read<Vector2>();
        EventSystem.Current.RaycastAll(Pointer, UiHits);
        var isOver = UiHits.Count > 0;
        UiHits.Clear();
        return isOver;
    }

    private bool IsAllowed(ITargetable target) => !isPlayerClickTargetableLimited || allowedPlayerClickTargetables.Contains(target);
}

/// <summary>A target that shows the press and lets it fade when the pointer goes up.</summary>
public interface IPressFeedback
{
    void FadeOut();
}
