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
            foreach (var (start, tween) in parts)
                if (moment >= start)
                    MovePart(tween, moment - start);
        }
        else
        {
            // Backwards in reverse order, so that of two tweens of one value the earlier one has the last word.
            for (var i = parts.Count - 1; i >= 0; i--)
                MovePart(parts[i].Tween, Math.Max(moment - parts[i].Start, 0));
        }
    }

    private static void MovePart(Tween tween, double moment)
    {
        if (tween.IsActive && tween.Target is not EngineObject { IsDestroyed: true })
            tween.MoveTo(moment);
    }

    private Sequence Add(Tween tween, double start)
    {
        Tweens.TakeIntoSequence(tween);
        parts.Add((start, tween));
        lastStart = start;
        Duration = Math.Max(Duration, start + tween.Length);
        return this;
    }
}
