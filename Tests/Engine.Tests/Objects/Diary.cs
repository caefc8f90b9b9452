namespace Engine.Tests;

/// <summary>Writes down which of its hooks ran, after the name of its object.</summary>
internal sealed class Diary : Component
{
    public static readonly List<string> Lines = [];

    protected override void OnCreate() => Write("create");
    protected override void OnEnable() => Write("enable");
    protected override void OnStart() => Write("start");
    protected override void OnUpdate() => Write("update");
    protected override void OnLateUpdate() => Write("late");
    protected override void OnDisable() => Write("disable");
    protected override void OnDestroy() => Write("destroy");

    private void Write(string what) => Lines.Add($"{Name} {what}");
}
