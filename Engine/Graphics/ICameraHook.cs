namespace Engine;

/// <summary>Stands on a camera's object and is called around each picture that the camera draws, also without a window.</summary>
public interface ICameraHook
{
    void BeforeRender(Camera camera);
    void AfterRender(Camera camera);
}
