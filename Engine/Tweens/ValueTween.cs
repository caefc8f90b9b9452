namespace Engine;

/// <summary>Moves one value of any type from where it is to its end.</summary>
internal sealed class ValueTween<T>(object? target, Func<T> get, Action<T> set, T end, double duration, Func<T, T, float, T> between, Func<T, T, T> add) : Tween(target, duration)
{
    private T start = default!;
    private T goal = default!;

    private protected override void Begin()
    {
        start = get();
        goal = IsRelative ? add(start, end) : end;
    }

    private protected override void Apply(float way) => set(between(start, goal, way));
}
