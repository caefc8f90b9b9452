namespace Engine;

/// <summary>What carries the frame: a window on the player's machine, or nothing at all in tests.</summary>
public abstract class Host : IDisposable
{
    public abstract IGraphicsDevice Graphics { get; }

    public abstract int Width { get; }
    public abstract int Height { get; }
    public virtual int RefreshRate => 60;
    public virtual IReadOnlyList<Resolution> Resolutions => [new(Width, Height)];

    /// <summary>Seconds since the start, of the player's clock or of the test's.</summary>
    public abstract double RealNow { get; }

    /// <summary>Losing it does not pause the game.</summary>
    public abstract bool HasFocus { get; }
    public abstract bool IsMinimised { get; }

    /// <summary>The player has closed the window.</summary>
    public abstract bool WantsToClose { get; }

    /// <summary>In <see cref="Phase.Clock"/>: the seconds since the frame before.</summary>
    public abstract double NextStep();

    /// <summary>In <see cref="Phase.Window"/>: takes in what the system has to tell.</summary>
    public abstract void ReadEvents();

    /// <summary>In <see cref="Phase.Show"/>: shows the picture and waits for the next frame's time.</summary>
    public abstract void Show();

    /// <summary>Lets the player hear the game until the result is disposed; null where nothing can play it.</summary>
    public virtual IDisposable? OpenSound() => null;

    /// <summary>For tests: as if the player had gone to another window.</summary>
    public virtual void SetFocus(bool on)
    {
    }

    /// <summary>For tests: as if the player had minimised the window.</summary>
    public virtual void SetMinimised(bool on)
    {
    }

    /// <summary>What stands over the window.</summary>
    public virtual string Title { get; set; } = "";

    /// <summary>What the system shows for the window.</summary>
    public virtual void SetIcon(Sprite icon)
    {
    }

    public virtual void SetResolution(int width, int height, bool fullScreen)
    {
    }

    public abstract void Dispose();
}

public readonly record struct Resolution(int Width, int Height);
