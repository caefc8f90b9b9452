using System.Numerics;
using Engine;

namespace Client;

/// <summary>Shows above the places to which a hero can move what they give to those who stand there.</summary>
public sealed class CHudRoleDescriptions : Component
{
    /// <summary>A template.</summary>
    [Authored] private CHudRoleDescription descriptionPrefab = null!;

    /// <summary>From the place on the screen, in units of the canvas.</summary>
    [Authored] private Vector3 positionOffset;

    private CHudRoleDescription[] descriptions = [];
    private Container container = null!;
    private CMainCamera camera = null!;

    public bool IsSet => descriptions.Length > 0;

    public void Setup(CGroupLayout layout) => descriptions = Array.ConvertAll(layout.Positions, position =>
    {
        var description = container.Instantiate(descriptionPrefab, Transform);
        description.Setup(position.PositionBonus);
        return description;
    });

    /// <param name="isCurrent">The place of the hero who is about to move.</param>
    public void Show(CCombatPosition position, bool isCurrent)
    {
        if (!camera.TryGetCamera(out var eye) || Array.Find(descriptions, free => free.Bonus == position.PositionBonus && !free.IsActive) is not { } description)
            return;

        var point = eye.WorldToScreen(position.CharacterPosition.Position) with { Z = 0 };
        description.Show(MakeRoom(point + positionOffset * Transform.LossyScale, description.Area), isCurrent);
    }

    /// <summary>Those of neighbours would cover each other, so later ones stand higher.</summary>
    private Vector3 MakeRoom(Vector3 point, Rect own)
    {
        foreach (var other in descriptions)
        {
            var area = other.Area;
            if (other.IsActive && Math.Abs(other.Transform.Position.X - point.X) < area.Width && point.Y < area.Y + area.Height && point.Y + own.Height > area.Y)
                point.Y = area.Y + area.Height;
        }
        return point;
    }

    public void HideAll()
    {
        foreach (var description in descriptions)
            description.Hide();
    }

    private void Ctor(Container container, CMainCamera camera) => (this.container, this.camera) = (container, camera);
}
