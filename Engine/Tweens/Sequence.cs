namespace Engine;

/// <summary>Tweens one after another or side by side. Each reads the value from which it starts when its turn comes.</summary>
public sealed class Sequence : Tween
{
    private readonly List<(double Start, Tween Tween)> parts = [];
    private double lastStart;
    private double present;

    internal Sequence()
        : base(null, 0) => Ease(Engine.Ease.Linear);

    public Sequence Append(Tween t) => Add(t, Duration);

    /// <summary>Starts together with the one that was added last.</summary>
    public Sequence Join(Tween t) => Add(t, lastStart);

    public Sequence AppendInterval(float s)
    {
        Duration += s;
        return this;
    }

    public Sequence PrependInterval(float s)
    {
        for (var i = 0; i < parts.Count; i++)
            parts[i] = (parts[i].Start + s, parts[i].Tween);
        lastStart += s;
        Duration += s;
        return this;
    }

    private protected override bool HasParts => true;

    private protected override void Begin()
    {
    }

    private protected override void Apply(float way)
    {
        var moment = way * Duration;
        var isForward = moment >= present;
        present = moment;
        if (isForward)
        {
            for (var i = 0; i < parts.Count; i++)
                if (moment >= parts[i].Start)
                    parts[i].Tween.MoveTo(moment - parts[i].Start);
        }
        else
        {
            // Backwards in reverse order, so that of two tweens of one value the earlier one has the last word.
            for (var i = parts.Count - 1; i >= 0; i--)
                parts[i].Tween.MoveTo(Math.Max(moment - parts[i].Start, 0));
        }
    }

    private protected override void EndParts()
    {
        for (var i = 0; i < parts.Count; i++)
            parts[i].Tween.Kill();
    }

    private Sequence Add(Tween tween, double start)
    {
        if (tween == this || tween.IsNested)
            throw new ArgumentException("a tween can be part of one other sequence only");

        tween.IsNested = true;
        parts.Add((start, tween));
        lastStart = start;
        Duration = Math.Max(Duration, start + tween.Length);
        return this;
    }
}
