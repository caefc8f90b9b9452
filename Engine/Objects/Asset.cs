namespace Engine;

/// <summary>Content that objects share: pictures, sounds, clips, configs. Its name is its path below Content without folder kind and ending.</summary>
public abstract class Asset : EngineObject
{
}
