using System.Numerics;
using Engine;

namespace Client;

/// <summary>Shows above the places to which a hero can move what they give to those who stand there.</summary>
public sealed class CHudRoleDescriptions : Component
{
    private const float Width = 156;

    private readonly List<(CCombatPosition Position, bool IsCurrent)> shown = [];

    /// <summary>A template.</summary>
    [Authored] private CHudRoleDescription descriptionPrefab = null!;

    /// <summary>From the place on the screen, in units of the canvas.</summary>
    [Authored] private Vector3 positionOffset;

    private CHudRoleDescription[] descriptions = [];
    private Container container = null!;
    private CMainCamera camera = null!;

    /// <summary>With which they got their places.</summary>
    private (float Aspect, float FieldOfView) view;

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
        description.Show(point + positionOffset * Transform.LossyScale, isCurrent);
        shown.Add((position, isCurrent));
        view = (eye.Aspect, eye.FieldOfView);
        MakeRoom();
    }

    /// <summary>Those of neighbours would cover each other, so what belongs to the hindmost stands highest.</summary>
    private void MakeRoom()
    {
        var scale = Transform.LossyScale.Y;
        var placed = new List<CHudRoleDescription>();
        foreach (var description in descriptions.Where(description => description.IsActive).OrderBy(description => description.Place.Y))
        {
            var place = description.Place;
            foreach (var other in placed.Where(other => Math.Abs(other.Place.X - place.X) < Width * scale))
                place.Y = Math.Max(place.Y, other.Transform.Position.Y + other.Height * scale);
            description.Transform.Position = place;
            placed.Add(description);
        }
    }

    public void HideAll()
    {
        shown.Clear();
        foreach (var description in descriptions)
            description.Hide();
    }

    /// <summary>The player may pull the window into another shape.</summary>
    protected override void OnLateUpdate()
    {
        if (shown.Count == 0 || !camera.TryGetCamera(out var eye) || view == (eye.Aspect, eye.FieldOfView))
            return;

        var again = shown.ToArray();
        HideAll();
        foreach (var (position, isCurrent) in again)
            Show(position, isCurrent);
    }

    private void Ctor(Container container, CMainCamera camera) => (this.container, this.camera) = (container, camera);
}
