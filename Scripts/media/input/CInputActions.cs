/*
 * Parses one input asset from Description and offers its actions through four typed views: Player,
 * Menu, UI and Debug. The constructor parses first, then hands the same asset to the views, which
 * look up their actions by name and pair them with a callback of their receiver interface. The
 * remaining members pass straight through to that asset, so they work on the actions that the
 * views hold. Nothing is cached beside it, which keeps the views and the asset in step. Dispose
 * ends the asset for all of them.
 */
using System.Collections;
using Engine;

namespace Client;

/// <summary>What the player can do with a pointer, keys or a gamepad. One instance lives for the whole run.</summary>
public sealed partial class CInputActions : IEnumerable<InputAction>, IDisposable
{
    public CInputActions()
    {
        // Has to come before the views, because their constructors search this asset for their
        // actions.
        asset = InputAsset.Parse(Description);
        Player = new PlayerActions(asset);
        Menu = new MenuActions(asset);
        UI = new UIActions(asset);
        Debug = new DebugActions(asset);
        // The view is built in every run and only loses its bindings here, so code that reads
        // Debug or its actions needs no check for the kind of run.
        if (!App.IsDevelopment)
            Debug.Get().Unbind();
    }

    /// <summary>
    /// Set once in the constructor and shared by the views; this object owns it and disposes it.
    /// </summary>
    public InputAsset asset { get; }
    public PlayerActions Player { get; }
    public MenuActions Menu { get; }
    public UIActions UI { get; }

    /// <summary>Has keys in a development run only: a player must not win fights with the delete key.</summary>
    public DebugActions Debug { get; }

    /// <summary>
    /// Kept in the asset alone, so a read gives whatever mask the asset has now, null included.
    /// </summary>
    public BindingMask? bindingMask
    {
        get => asset.Mask;
        set => asset.Mask = value;
    }

    /// <summary>
    /// Like the mask, this is stored only in the asset, and it may be null.
    /// </summary>
    public InputDevice[]? devices
    {
        get => asset.Devices;
        set => asset.Devices = value;
    }

    public IReadOnlyList<string> controlSchemes => asset.Schemes;

    public IEnumerable<InputBinding> bindings => asset.Bindings;

    public bool Contains(InputAction action) => asset.Contains(action);

    /// <summary>
    /// Covers the whole asset, Debug included. CInputController calls this once and afterwards
    /// narrows single maps and actions.
    /// </summary>
    public void Enable() => asset.Enable();

    public void Disable() => asset.Disable();

    /// <summary>
    /// Some names occur in two maps: Cancel in Menu and UI, Point and Click in Player and UI. A
    /// bare "Click" does not say which one is meant, while Player.Click and UI.Click do.
    /// </summary>
    public InputAction? FindAction(string nameOrId, bool throwIfNotFound = false) => asset.FindAction(nameOrId, throwIfNotFound);

    /// <summary>
    /// The result is the index and the action comes through the out parameter, which may be null
    /// and needs a check.
    /// </summary>
    public int FindBinding(BindingMask mask, out InputAction? action) => asset.FindBinding(mask, out action);

    /// <summary>
    /// Goes map by map and yields the actions of one map before the next. Actions of the Debug map
    /// are included.
    /// </summary>
    public IEnumerator<InputAction> GetEnumerator() => asset.Maps.SelectMany(map => map.Actions).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>
    /// The views hold actions of this same asset, so stop using them as well once this has run.
    /// </summary>
    public void Dispose() => asset.Dispose();

    /// <summary>
    /// Has one callback for each action of PlayerActions. A new action needs a method here, a
    /// property in the view and a Find line in its constructor.
    /// </summary>
    public interface IPlayerActions
    {
        void OnPoint(InputContext context);
        void OnClick(InputContext context);
        void OnPrimaryTouchPosition(InputContext context);
        void OnSecondaryTouchPosition(InputContext context);
        void OnSecondaryTouchContact(InputContext context);
    }

    public sealed class PlayerActions : CActionsView<IPlayerActions>
    {
        /// <summary>
        /// The text passed to the base names the map, so it must match the name in Description.
        /// </summary>
        internal PlayerActions(InputAsset asset) : base(asset, "Player")
        {
            // The property name is also the name searched for: nameof(Point) gives "Point".
            // Renaming the property therefore changes the lookup, and Description must follow. The
            // lambda only picks the callback; it needs no receiver yet.
            Point = Find(nameof(Point), receiver => receiver.OnPoint);
            Click = Find(nameof(Click), receiver => receiver.OnClick);
            PrimaryTouchPosition = Find(nameof(PrimaryTouchPosition), receiver => receiver.OnPrimaryTouchPosition);
            SecondaryTouchPosition = Find(nameof(SecondaryTouchPosition), receiver => receiver.OnSecondaryTouchPosition);
            SecondaryTouchContact = Find(nameof(SecondaryTouchContact), receiver => receiver.OnSecondaryTouchContact);
        }

        public InputAction Point { get; }
        public InputAction Click { get; }
        public InputAction PrimaryTouchPosition { get; }
        public InputAction SecondaryTouchPosition { get; }
        public InputAction SecondaryTouchContact { get; }
    }

    public interface IMenuActions
    {
        void OnCancel(InputContext context);
        void OnInventory(InputContext context);
    }

    /// <summary>
    /// Its Cancel belongs to the Menu map and is a different action from UIActions.Cancel, so
    /// enabling or disabling one leaves the other alone.
    /// </summary>
    public sealed class MenuActions : CActionsView<IMenuActions>
    {
        internal MenuActions(InputAsset asset) : base(asset, "Menu")
        {
            Cancel = Find(nameof(Cancel), receiver => receiver.OnCancel);
            Inventory = Find(nameof(Inventory), receiver => receiver.OnInventory);
        }

        public InputAction Cancel { get; }
        public InputAction Inventory { get; }
    }

    public interface IUIActions
    {
        void OnNavigate(InputContext context);
        void OnSubmit(InputContext context);
        void OnCancel(InputContext context);
        void OnPoint(InputContext context);
        void OnClick(InputContext context);
        void OnScrollWheel(InputContext context);
    }

    /// <summary>
    /// Point and Click here are separate from those of PlayerActions; CInputController listens to
    /// the Player ones for clicks on the scene.
    /// </summary>
    public sealed class UIActions : CActionsView<IUIActions>
    {
        internal UIActions(InputAsset asset) : base(asset, "UI")
        {
            Navigate = Find(nameof(Navigate), receiver => receiver.OnNavigate);
            Submit = Find(nameof(Submit), receiver => receiver.OnSubmit);
            Cancel = Find(nameof(Cancel), receiver => receiver.OnCancel);
            Point = Find(nameof(Point), receiver => receiver.OnPoint);
            Click = Find(nameof(Click), receiver => receiver.OnClick);
            ScrollWheel = Find(nameof(ScrollWheel), receiver => receiver.OnScrollWheel);
        }

        public InputAction Navigate { get; }
        public InputAction Submit { get; }
        public InputAction Cancel { get; }
        public InputAction Point { get; }
        public InputAction Click { get; }
        public InputAction ScrollWheel { get; }
    }

    public interface IDebugActions
    {
        void OnSetSpeed1(InputContext context);
        void OnSetSpeed2(InputContext context);
        void OnSetSpeed5(InputContext context);
        void OnSetSpeed10(InputContext context);
        void OnSetSpeed0(InputContext context);
        void OnIncreaseSpeed(InputContext context);
        void OnDecreaseSpeed(InputContext context);
        void OnKillAll(InputContext context);
    }

    public sealed class DebugActions : CActionsView<IDebugActions>
    {
        /// <summary>
        /// Runs before the constructor of CInputActions unbinds the keys, so these lookups are the
        /// same in every run.
        /// </summary>
        internal DebugActions(InputAsset asset) : base(asset, "Debug")
        {
            SetSpeed1 = Find(nameof(SetSpeed1), receiver => receiver.OnSetSpeed1);
            SetSpeed2 = Find(nameof(SetSpeed2), receiver => receiver.OnSetSpeed2);
            SetSpeed5 = Find(nameof(SetSpeed5), receiver => receiver.OnSetSpeed5);
            SetSpeed10 = Find(nameof(SetSpeed10), receiver => receiver.OnSetSpeed10);
            SetSpeed0 = Find(nameof(SetSpeed0), receiver => receiver.OnSetSpeed0);
            IncreaseSpeed = Find(nameof(IncreaseSpeed), receiver => receiver.OnIncreaseSpeed);
            DecreaseSpeed = Find(nameof(DecreaseSpeed), receiver => receiver.OnDecreaseSpeed);
            KillAll = Find(nameof(KillAll), receiver => receiver.OnKillAll);
        }

        public InputAction SetSpeed1 { get; }
        public InputAction SetSpeed2 { get; }
        public InputAction SetSpeed5 { get; }
        public InputAction SetSpeed10 { get; }
        public InputAction SetSpeed0 { get; }
        public InputAction IncreaseSpeed { get; }
        public InputAction DecreaseSpeed { get; }
        public InputAction KillAll { get; }
    }
}
