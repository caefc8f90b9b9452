using Engine;

namespace Client;

/// <summary>What the places of the formation give to those who stand there.</summary>
public sealed class CHudRoleDescriptions : Component
{
    public bool IsSet { get; private set; }

    public void Setup(CGroupLayout layout) => IsSet = true;

    /// <param name="isCurrent">The place of the hero who is about to move.</param>
    public void Show(CCombatPosition position, bool isCurrent)
    {
    }

    public void HideAll()
    {
    }
}
