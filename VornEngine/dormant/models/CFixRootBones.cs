using Engine;

namespace VornEngine;

/// <summary>Marks a figure for tools that repair its bones. The game has no use for it.</summary>
public sealed class CFixRootBones : Component;
