namespace Engine;

/// <summary>Is on or off, as a check mark, a switch or a tab.</summary>
public class Toggle : Selectable, IPointerClick
{
    private bool isOn;
    private ToggleGroup? group;

    /// <summary>Raised with the new value, by clicks and by code.</summary>
    [Authored]
    public Signal<bool> Changed { get; } = new();

    /// <summary>Raised only when the player has switched it.</summary>
    public Signal Click { get; } = new();

    [Authored]
    public bool IsOn
    {
        get => isOn;
        set => Set(value);
    }

    /// <summary>Of its toggles only one is on. Without another it is the one of the parent.</summary>
    [Authored]
    public ToggleGroup? Group
    {
        get => group;
        set
        {
            group?.Remove(this);
            group = value;
            if (!IsActiveAndEnabled)
                return;

            if (isOn)
                group?.Choose(this);
            group?.Add(this);
        }
    }

    /// <summary>Seen only while the toggle is on.</summary>
    [Authored]
    public Graphic? Mark { get; set; }

    /// <summary>Takes the place of the image's sprite while the toggle is on.</summary>
    [Authored]
    public Sprite? OnSprite { get; set; }

    /// <summary>An object that is active only while the toggle is on, such as the page of a tab.</summary>
    [Authored]
    public SceneObject? Page { get; set; }

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (e.Button != PointerButton.Left || !IsInteractable || (isOn && group is { NeedsOne: true }))
            return;

        Set(!isOn);
        Click.Raise();
    }

    protected internal override void OnEnable()
    {
        base.OnEnable();
        group ??= Transform.Parent?.Object.Get<ToggleGroup>();
        group?.Add(this);
        Show();
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        group?.Remove(this);
    }

    private void Set(bool value)
    {
        if (isOn == value)
            return;

        isOn = value;
        Show();
        if (value)
            group?.Choose(this);
        if (IsCreated)
            Changed.Raise(value);
    }

    private void Show()
    {
        if (Mark != null)
            Mark.Enabled = isOn;
        if (OnSprite != null && Target is Image image)
            image.Standin = isOn ? OnSprite : null;
        Page?.SetActive(isOn);
    }
}

/// <summary>Keeps at most one of its toggles on.</summary>
public sealed class ToggleGroup : Component
{
    private readonly List<Toggle> toggles = [];
    private Toggle? chosen;

    /// <summary>A click does not switch the last one off.</summary>
    [Authored]
    public bool NeedsOne { get; set; } = true;

    /// <summary>Takes in a toggle that was switched on with its object. Another one may have been chosen before that.</summary>
    internal void Add(Toggle toggle)
    {
        if (!toggles.Contains(toggle))
            toggles.Add(toggle);
        if (!toggle.IsOn)
            return;

        if (chosen != toggle && chosen.Exists() && chosen.IsOn)
            toggle.IsOn = false;
        else
            Choose(toggle);
    }

    internal void Remove(Toggle toggle) => toggles.Remove(toggle);

    internal void Choose(Toggle toggle)
    {
        chosen = toggle;
        // Listeners may take toggles away.
        for (var i = toggles.Count - 1; i >= 0; i--)
            if (i < toggles.Count && toggles[i] != toggle)
                toggles[i].IsOn = false;
    }
}
