namespace Engine.Tests;

/// <summary>Test classes that start the engine or touch its static state belong here: they run one after another, alone in their process.</summary>
[CollectionDefinition("Engine", DisableParallelization = true)]
public sealed class EngineCollection;
