using Engine;

namespace VornEngine;

/// <summary>Keeps its label out of what menus do to theirs.</summary>
public sealed class CUiSubmenuSkipAutoStaticScaleTextBehaviour : Component;
