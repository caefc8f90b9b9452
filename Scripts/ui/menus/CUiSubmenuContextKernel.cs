using Engine;
using VornEngine;

namespace Client;

/// <summary>Lets the services of an object's own context rest while its menu is closed.</summary>
public sealed class CUiSubmenuContextKernel : CUiSubmenuItemBase<ContextKernel>;
