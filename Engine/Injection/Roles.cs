namespace Engine;

/// <summary>Is called once, in the start phase after the object was injected. Bind it like a contract, as the other roles.</summary>
public interface IInitializable
{
    void Initialize();
}

/// <summary>Is called every frame, after the updates of all components.</summary>
public interface ITickable
{
    void Tick();
}

/// <summary>Is called every frame, after the late updates of all components.</summary>
public interface ILateTickable
{
    void LateTick();
}
