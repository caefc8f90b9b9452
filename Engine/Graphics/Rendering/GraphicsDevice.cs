using VornEngine;

namespace Engine;

/// <summary>The device that everything draws with: headless until a window opens.</summary>
public static class GraphicsDevice
{
    private static IGraphicsDevice? current;

    static GraphicsDevice() => StaticState.OnRestart(() => current = null);

    public static IGraphicsDevice Current => current ??= new HeadlessDevice(1280, 720);

    /// <summary>Set it before anything is drawn or loaded: textures and meshes belong to the device that made them.</summary>
    public static void Use(IGraphicsDevice device) => current = device;
}
