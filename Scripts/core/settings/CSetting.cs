using VornEngine;

namespace Client;

/// <summary>One of the player's settings, which tells when it changes.</summary>
public sealed class CSetting<T>
{
    private T value = default!;

    /// <param name="listener">The first one.</param>
    public CSetting(T defaultValue, Action<T>? listener = null)
    {
        DefaultValue = defaultValue;
        if (listener != null)
            OnChanged.AddListener(listener);
    }

    public CEvent<T> OnChanged { get; } = new();

    /// <summary>Whoever reads the settings has to set it: nothing starts with it.</summary>
    public T DefaultValue { get; }

    public T Value
    {
        get => value;
        set
        {
            if (EqualityComparer<T>.Default.Equals(this.value, value))
                return;

            this.value = value;
            OnChanged.Invoke(value);
        }
    }

    public void Destroy() => OnChanged.RemoveAllListeners();
}
