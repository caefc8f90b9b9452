namespace Engine;

/// <summary>A colour on its way to another one. It needs no step of its own: it is worked out when somebody looks.</summary>
internal readonly struct Fade(Color color)
{
    private readonly Color from = color, to = color;
    private readonly float start, seconds;
    private readonly bool unscaled;

    private Fade(Color from, Color to, float seconds, bool unscaled) : this(to)
    {
        this.from = from;
        this.seconds = seconds;
        this.unscaled = unscaled;
        start = Clock(unscaled);
    }

    public Color Now => seconds <= 0 ? to : Color.Lerp(from, to, (Clock(unscaled) - start) / seconds);

    public Fade To(Color color, float seconds, bool unscaled) => new(Now, color, seconds, unscaled);

    private static float Clock(bool unscaled) => unscaled ? Time.UnscaledNow : Time.Now;
}
