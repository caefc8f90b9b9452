namespace Engine.Tests;

/// <summary>Writes down which of its hooks ran, after the name of its object.</summary>
internal sealed class Diary : Component, IInitializable
{
    public static readonly List<string> Lines = [];

    public void Initialize() => Write("initialize");

    protected override void OnCreate() => Write("create");
    protected override void OnEnable() => Write("enable");
    protected override void OnStart() => Write("start");
    protected override void OnUpdate() => Write("update");
    protected override void OnLateUpdate() => Write("late");
    protected override void OnDisable() => Write("disable");
    protected override void OnDestroy() => Write("destroy");

    private void Ctor() => Write("ctor");

    private void Write(string what) => Lines.Add($"{Name} {what}");
}

/// <summary>Binds itself and its diary into a context.</summary>
internal sealed class DiaryInstaller : Installer
{
    [Authored] private Diary? diary;

    public override void InstallBindings()
    {
        Diary.Lines.Add($"{Name} install");
        if (diary != null)
            Container.Bind<Diary>().As<IInitializable>().Given(diary);
    }
}
