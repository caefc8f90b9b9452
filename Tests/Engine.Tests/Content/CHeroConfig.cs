using Engine;

// Content files may name a class with its namespace, so this stand-in has the game's.
namespace Client;

internal class CHeroConfig : Asset
{
    [Authored] public string id = "";
    [Authored] public CModelConfig modelConfig = null!;
    [Authored] public Sprite heroIcon = null!;
    [Authored] public HeroSceneCameraSettings heroSceneCameraSettings = new();
}

internal sealed class CBossConfig : CHeroConfig
{
    [Authored] public int heads;
    [Authored] public CHeroConfig? rival;
}

internal sealed class CModelConfig : Asset
{
    [Authored] public string id = "";
}

internal sealed class HeroSceneCameraSettings
{
    [Authored] public float maxCameraHeight, defaultCameraHeight, minCameraZoom, maxCameraZoom, defaultCameraZoom;
}
