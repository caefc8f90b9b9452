namespace Engine;

/// <summary>
/// Stands on a camera's object and is called around each picture that the camera draws, also without a window. A component
/// that is switched off is left out; one that goes meanwhile still gets its second call.
/// </summary>
public interface ICameraHook
{
    void BeforeRender(Camera camera);
    void AfterRender(Camera camera);
}
