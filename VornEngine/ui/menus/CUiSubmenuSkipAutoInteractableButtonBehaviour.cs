using Engine;

namespace VornEngine;

/// <summary>Keeps its button out of what menus do to theirs, for instance because the button has to stay disabled.</summary>
public sealed class CUiSubmenuSkipAutoInteractableButtonBehaviour : Component;
