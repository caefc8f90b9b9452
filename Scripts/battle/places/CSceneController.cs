using Engine;

namespace Client;

/// <summary>Runs a scene.</summary>
public abstract class CSceneController : Component;
