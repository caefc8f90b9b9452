/*
 * Writes the name of each of four engine hooks to the log as it runs, so that the order of the
 * calls can be read there; OnCreate adds the numbers after its own name.
 */
using Engine;

/// <summary>Tells in the log when the engine calls which of its hooks.</summary>
public sealed class Lifecycle : Component
{
    /// <summary>
    /// The value 10 stands here twice and is logged twice.
    /// </summary>
    private static readonly int[] Numbers = [0, 10, 100, 10];

    public int AAA(MyStruct value) => 100;

    protected override void OnCreate()
    {
        Tell(nameof(OnCreate));
        foreach (var number in Numbers)
            EngineLog.Write(LogType.Log, $"{number}", this);
    }

    protected override void OnStart() => Tell(nameof(OnStart));

    protected override void OnEnable() => Tell(nameof(OnEnable));

    protected override void OnDisable() => Tell(nameof(OnDisable));

    private void Tell(string hook) => EngineLog.Write(LogType.Log, hook, this);

    public struct MyStruct
    {
        public int x;
    }
}
