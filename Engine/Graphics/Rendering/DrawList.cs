using System.Numerics;

namespace Engine;

/// <summary>What of a scene is drawn. What never moves can be kept from one picture to the next.</summary>
internal enum SceneShare
{
    All,
    Still,
    Moving,
}

/// <summary>The meshes of one picture, in the order in which they are drawn. What lies outside of the picture is left out at once.</summary>
public sealed class DrawList
{
    private const float DistanceRange = 1000;

    /// <summary>From here on a figure is no larger than in a fight.</summary>
    private const float CloseUp = 9;

    private Item[] items = new Item[64];
    private float[] keys = new float[64];
    private int[] sequence = new int[64];
    private Frustum frustum;
    private Vector3 eye;
    private SceneShare share;

    /// <summary>Only what throws a shadow is wanted.</summary>
    public bool ForShadow { get; private set; }

    public int Count { get; private set; }

    /// <summary>Whether it takes things that never move, or those that do.</summary>
    public bool Wants(bool still) => share == SceneShare.All || share == SceneShare.Still == still;

    internal bool IsCloseUp(Vector3 at) => Vector3.Distance(eye, at) < CloseUp;

    /// <param name="values">Values of this mesh alone; they hide those of its material.</param>
    /// <param name="outline">Takes its place where only an outline is drawn.</param>
    public void Add(Mesh mesh, Material material, in Matrix4x4 at, in Bounds worldBounds, ShaderValues? values = null, Mesh? outline = null)
    {
        if (mesh.Handle == 0 || !frustum.Shows(worldBounds))
            return;

        if (ForShadow && share == SceneShare.Moving)
            GroundChanges.AddShadow(worldBounds);

        // Solid things from the front to the back, because hidden pixels cost nothing; transparent ones the other way round.
        var distance = Vector3.Distance(eye, Vector3.Clamp(eye, worldBounds.Min, worldBounds.Max));
        Add(mesh, material, at, material.Order >= Material.Transparent ? -distance : distance, values);
        items[Count - 1].Outline = outline;
    }

    /// <summary>For ground that is in the picture already: draws again where its light has changed.</summary>
    internal void AddChanged(Mesh ground, Material material, GroundPatch[] patches)
    {
        if (!frustum.Shows(ground.Bounds))
            return;

        var end = -1;
        foreach (var patch in patches)
        {
            if (!GroundChanges.Touch(patch))
                continue;

            // Neighbours are drawn at once.
            if (patch.FirstIndex != end)
            {
                Add(ground, material, Matrix4x4.Identity, 0, null);
                (items[Count - 1].FirstIndex, items[Count - 1].IndexCount) = (patch.FirstIndex, 0);
            }
            items[Count - 1].IndexCount += patch.IndexCount;
            end = patch.FirstIndex + patch.IndexCount;
        }
    }

    /// <summary>For what surrounds the camera wherever it is.</summary>
    internal void AddAlways(Mesh mesh, Material material) => Add(mesh, material, Matrix4x4.Identity, 0, null);

    internal void Begin(in Matrix4x4 viewProjection, Vector3 eye, bool forShadow, SceneShare share)
    {
        Clear();
        frustum = new Frustum(viewProjection);
        this.eye = eye;
        ForShadow = forShadow;
        this.share = share;
    }

    internal void Draw()
    {
        Array.Sort(keys, sequence, 0, Count);
        for (var i = 0; i < Count; i++)
        {
            ref var item = ref items[sequence[i]];
            item.Material.Draw(item.Mesh, item.Outline ?? item.Mesh, item.At, item.Values, ForShadow, item.FirstIndex, item.IndexCount);
        }
    }

    /// <summary>Lets go of meshes and materials, so that a destroyed scene does not live on here.</summary>
    internal void Clear()
    {
        Array.Clear(items, 0, Count);
        Count = 0;
    }

    private void Add(Mesh mesh, Material material, in Matrix4x4 at, float distance, ShaderValues? values)
    {
        if (Count == items.Length)
        {
            Array.Resize(ref items, Count * 2);
            Array.Resize(ref keys, Count * 2);
            Array.Resize(ref sequence, Count * 2);
        }
        items[Count] = new Item { Mesh = mesh, Material = material, At = at, Values = values, IndexCount = -1 };
        keys[Count] = material.Order * DistanceRange + distance;
        sequence[Count] = Count;
        Count++;
    }

    private struct Item
    {
        public Mesh Mesh;
        public Mesh? Outline;
        public Material Material;
        public Matrix4x4 At;
        public ShaderValues? Values;
        public int FirstIndex;
        public int IndexCount;
    }
}
