/*
 * Shows a question whose buttons run an action and then close the menu. Init must come first, as
 * it wires the buttons; then InitAsOneButton or InitAsTwoButtons puts the defaults in place, and
 * chained setters change what differs. A press goes through OnButtonPress, and actions are cleared
 * both there and in MenuCloseEnd, so each opening needs its own setup. Setters return this object
 * cast to T, which fails if a derived class names another class as T.
 */
using System.Globalization;
using Engine;

namespace VornEngine;

/// <summary>
/// A question with one or two buttons, each of which closes it. It is set up in one chain:
/// <c>dialog.InitAsTwoButtons(Delete, "Delete.Text").SetHeaderText("Delete.Title", true)</c>.
/// </summary>
/// <typeparam name="T">The dialog's own class.</typeparam>
public abstract class CMenuConfirmDialog<T> : CMenuBase where T : CMenuConfirmDialog<T>
{
    /// <summary>
    /// Holds from one use to the next; both InitAs methods set it back to true.
    /// </summary>
    private bool canBeClosedByEscape = true;

    [Authored] private CButton[] buttons = [];
    [Authored] private Label content = null!;
    [Authored] private Label? header;

    public abstract string DefaultHeaderText { get; }
    public abstract string DefaultConfirmButtonText { get; }
    public abstract string DefaultPositiveButtonText { get; }
    public abstract string DefaultNegativeButtonText { get; }

    public override bool CanBeClosedByEscape => canBeClosedByEscape;

    public override CMenuBase Init(CMenuManagerBase manager)
    {
        foreach (var button in buttons)
        {
            // Setup comes first because the setters need Object and Text. Press is kept so that
            // OnDestroy can remove the very delegate added here; each button has its own, as the
            // loop variable is new in each round.
            button.Setup();
            button.Press = () => OnButtonPress(button);
            button.Button.Click.Add(button.Press);
        }
        return base.Init(manager);
    }

    /// <summary>
    /// The defaults are written before this returns, so a later SetHeaderText or SetButtonText in
    /// the chain wins.
    /// </summary>
    public virtual T InitAsOneButton(Action? confirmAction, string contentKey, params object[] args) =>
        SetCanBeCloseByEscape(true)
            .SetActiveDefaultButtons(EConfirmDialogButtonId.Confirm)
            .SetAction(EConfirmDialogButtonId.Confirm, confirmAction)
            .SetTextContent(contentKey, args)
            .SetHeaderText(DefaultHeaderText)
            .SetButtonText(EConfirmDialogButtonId.Confirm, DefaultConfirmButtonText);

    /// <summary>
    /// Negative is given no action here; the chain can add one with SetAction, and without one a
    /// press only closes the dialog.
    /// </summary>
    public virtual T InitAsTwoButtons(Action? positiveAction, string contentKey, params object[] args) =>
        SetCanBeCloseByEscape(true)
            .SetAction(EConfirmDialogButtonId.Positive, positiveAction)
            .SetActiveDefaultButtons(EConfirmDialogButtonId.Positive, EConfirmDialogButtonId.Negative)
            .SetTextContent(contentKey, args)
            .SetHeaderText(DefaultHeaderText)
            .SetButtonText(EConfirmDialogButtonId.Positive, DefaultPositiveButtonText)
            .SetButtonText(EConfirmDialogButtonId.Negative, DefaultNegativeButtonText);

    public T SetHeaderText(string key, bool capitalize = false)
    {
        // A dialog without a header ignores the call; an empty key clears the text without a
        // lookup.
        if (header == null)
            return (T)this;

        var text = string.IsNullOrEmpty(key) ? "" : Translate(key);
        header.Text = capitalize ? text.ToUpper(CultureInfo.CurrentCulture) : text;
        return (T)this;
    }

    public T SetTextContent(string key, params object[] args) => SetTextContentRaw(Translate(key, args));

    public T SetTextContentRaw(string text)
    {
        content.Text = text;
        return (T)this;
    }

    public T SetAction(EConfirmDialogButtonId id, Action? action)
    {
        if (GetButton(id) is { } button)
            button.Action = action;
        return (T)this;
    }

    public T SetButtonSprite(EConfirmDialogButtonId id, Sprite sprite)
    {
        if (GetButton(id)?.Button.Image is { } image)
            image.Sprite = sprite;
        return (T)this;
    }

    public T SetButtonText(EConfirmDialogButtonId id, string key)
    {
        if (GetButton(id)?.Text is { } label)
            label.Text = Translate(key);
        return (T)this;
    }

    public T SetCanBeCloseByEscape(bool state)
    {
        canBeClosedByEscape = state;
        return (T)this;
    }

    public CButton? GetButton(EConfirmDialogButtonId id) => Array.Find(buttons, button => button.Id == id);

    /// <summary>Shows these buttons and no others.</summary>
    public T SetActiveDefaultButtons(params EConfirmDialogButtonId[] ids)
    {
        foreach (var button in buttons)
        {
            var isShown = ids.Contains(button.Id);
            button.Object.SetActive(isShown);
            // Undoes an earlier SetButtonSprite, so in a chain that method has to come after this
            // one. Hidden buttons keep their sprite until they are next shown.
            if (isShown && button.Button.Image is { } image)
                image.Sprite = button.DefaultSprite;
        }
        return (T)this;
    }

    public T ClearAllActions()
    {
        foreach (var button in buttons)
            button.Action = null;
        return (T)this;
    }

    protected override void MenuCloseEnd()
    {
        // Covers closing without a press, as by Escape; otherwise the old actions would still be
        // set at the next opening.
        ClearAllActions();
        base.MenuCloseEnd();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        // Press is null where Init never ran.
        foreach (var button in buttons)
            if (button.Press != null)
                button.Button.Click.Remove(button.Press);
    }

    private static string Translate(string key, params object[] args)
    {
        var translation = CTranslation.Instance!;
        return (args.Length == 0 ? translation.GetText(key) : translation.GetText(key, args)) ?? "";
    }

    /// <summary>The action may open another menu, which then comes before this one goes.</summary>
    private void OnButtonPress(CButton button)
    {
        // New actions that this one sets on the same dialog are wiped by the next line, and if it
        // throws, the dialog is not told to close.
        button.Action?.Invoke();
        ClearAllActions();
        QueuCloseThisMenu();
    }

    /// <summary>A button of the dialog with its role.</summary>
    public sealed class CButton
    {
        [Authored] public EConfirmDialogButtonId Id;
        [Authored] public Button Button = null!;

        public SceneObject Object { get; private set; } = null!;
        public Sprite? DefaultSprite { get; private set; }
        public Label? Text { get; private set; }

        /// <summary>Runs when the button is pressed; none only closes the dialog.</summary>
        public Action? Action { get; set; }

        internal Action? Press { get; set; }

        /// <summary>
        /// Has to run before any SetButtonSprite, or the changed sprite would become the default.
        /// Inactive labels are searched too, so a label that is hidden at this moment is still
        /// found.
        /// </summary>
        internal void Setup()
        {
            Object = Button.Object;
            DefaultSprite = Button.Image?.Sprite;
            Text = Object.GetInChildren<Label>(inactive: true);
        }
    }
}
