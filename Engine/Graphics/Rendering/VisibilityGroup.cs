using VornEngine;

namespace Engine;

/// <summary>Tells when spheres come into the picture of a camera and when they leave it.</summary>
public sealed class VisibilityGroup : IDisposable
{
    private static readonly LiveList<VisibilityGroup> Live = new();

    private BoundingSphere[] spheres = [];
    private bool[] visible = [];

    static VisibilityGroup() => StaticState.OnRestart(Live.Clear);

    public VisibilityGroup() => Live.Add(this);

    public Camera? Camera { get; set; }

    /// <summary>How many of the spheres count; the rest is room for later ones.</summary>
    public int Count { get; set; }

    /// <summary>The number of a sphere and whether it is seen now. Raised before the camera draws.</summary>
    public Action<int, bool>? Changed { get; set; }

    /// <summary>The array is used as it is, so its owner may move the spheres.</summary>
    public void SetSpheres(BoundingSphere[] s)
    {
        spheres = s;
        visible = new bool[s.Length];
        Count = s.Length;
    }

    public bool IsVisible(int i) => i < Math.Min(Count, visible.Length) && visible[i];

    public void Dispose() => Live.Remove(this);

    internal static void StepAll() => Live.ForEach(static group => group.Step());

    private void Step()
    {
        if (!Camera.Exists())
            return;

        var frustum = new Frustum(Camera.View * Camera.Projection);
        for (var i = 0; i < Math.Min(Count, spheres.Length); i++)
        {
            var now = frustum.Shows(spheres[i]);
            if (visible[i] == now)
                continue;

            visible[i] = now;
            Changed?.Invoke(i, now);
        }
    }
}
