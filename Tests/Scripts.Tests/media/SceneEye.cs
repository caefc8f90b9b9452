using Client;
using Engine;

namespace Scripts.Tests;

/// <summary>Looks at single places as a fight does, with the game's services behind it.</summary>
internal sealed class SceneEye
{
    private readonly CSettings settings;
    private readonly Camera camera;
    private SceneObject? shown;

    /// <summary>Call it in a window with all content open.</summary>
    public SceneEye()
    {
        var services = ProjectContext.Start(Content.Find<ProjectContext>("Project")!).Container;
        settings = services.Resolve<CSettings>();
        var controller = services.Instantiate(Content.Find<CQrPostProcessController>("SceneEye")!, parent: null);
        controller.Initialize();
        camera = controller.Object.Get<Camera>()!;
    }

    public EQuality Quality
    {
        set => settings.Quality.Value = value;
    }

    /// <summary>Takes the place of the last one.</summary>
    public void Show(string placeName)
    {
        Objects.Destroy(shown);
        shown = new SceneObject(placeName);
        shown.SetActive(false);
        var place = shown.Add<Scenery>().Place = Content.Find<Place>(placeName)!;
        shown.SetActive(true);
        (camera.FieldOfView, camera.Transform.Position) = (place.FieldOfView, place.Eye);
        camera.Transform.LookAt(place.LookAt);
    }
}
