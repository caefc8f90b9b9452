using Engine;

namespace VornEngine;

/// <summary>Marks an object for tools that bake light. The game has no use for it.</summary>
public sealed class CLightProbesChecker : Component;
