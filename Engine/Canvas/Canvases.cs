using System.Runtime.InteropServices;
using VornEngine;

namespace Engine;

/// <summary>All canvases that are switched on: places, builds and draws them once a frame.</summary>
internal static class Canvases
{
    private static readonly List<Canvas> All = [];
    private static readonly List<CanvasLayer> OnScreen = [];
    private static readonly List<CanvasLayer> OfCameras = [];
    private static readonly List<CanvasLayer> InWorld = [];
    private static readonly List<CanvasTree> Trees = [];
    private static readonly Comparison<CanvasLayer> ByOrder = (a, b) => a.Order.CompareTo(b.Order);
    private static readonly Comparison<CanvasTree> ByPlace = (a, b) => Transform.CompareOrder(a.Root.Transform, b.Root.Transform);

    private static int builtAt = -1;
    private static int changes;
    private static CanvasBatch? screenBatch, cameraBatch;

    static Canvases() => StaticState.OnRestart(() =>
    {
        All.Clear();
        Trees.Clear();
        OnScreen.Clear();
        OfCameras.Clear();
        InWorld.Clear();
        screenBatch = cameraBatch = null;
    });

    /// <summary>Fills a list with all that can be seen, from the back to the front: what stands in the world, what belongs to cameras, and what covers the screen.</summary>
    public static void GetLayers(List<CanvasLayer> into)
    {
        UpdateTrees();
        into.Clear();
        into.AddRange(InWorld);
        into.AddRange(OfCameras);
        into.AddRange(OnScreen);
    }

    /// <summary>Something below a canvas has come, gone or changed its place among the others.</summary>
    public static void MarkChanged() => changes++;

    /// <summary>A component was switched on or off: what it adds to a picture comes or goes, and no pointer is over it any more.</summary>
    public static void Switched(Component component)
    {
        if (component is IMeshModifier)
            component.Object.Get<Graphic>()?.MarkDirty();
        if (component is IPointerExit && !component.IsLive)
            EventSystem.Current.Leave(component);
    }

    public static void Add(Canvas canvas)
    {
        All.Add(canvas);
        MarkChanged();
    }

    public static void Remove(Canvas canvas)
    {
        All.Remove(canvas);
        MarkChanged();
    }

    /// <summary>After the window has been read: pointers and scripts already find the new size.</summary>
    public static void FitScreen()
    {
        UpdateTrees();
        foreach (var tree in Trees)
            tree.Root.FitScreen();
    }

    /// <summary>In <see cref="Phase.Canvases"/>.</summary>
    public static void Prepare()
    {
        LayoutPass.Run();
        Canvas.BeforeRender.Raise();
        UpdateTrees();
        foreach (var tree in Trees)
        {
            tree.Evaluate();
            tree.RefreshControls();
        }
        BuildMeshes();
        // Texts with new letters learn only now where those lie. When there was no room for some, all are painted anew.
        for (var attempt = 0; attempt < 3 && GlyphAtlas.PaintMissing(); attempt++)
            BuildMeshes();
    }

    /// <summary>In <see cref="Phase.Drawing"/>, after the cameras.</summary>
    public static void Draw()
    {
        if ((OnScreen.Count == 0 && Cursor.ShownImage == null) || !GraphicsDevice.Current.Draws)
            return;

        screenBatch ??= new CanvasBatch();
        screenBatch.Begin(new CanvasView(GraphicsDevice.Current));
        foreach (var layer in OnScreen)
            screenBatch.Add(layer);
        if (Cursor.ShownImage is { } pointer)
            screenBatch.Add(pointer, Cursor.Area);
        screenBatch.Draw();
    }

    /// <summary>What belongs to a camera's finished picture.</summary>
    public static void DrawFor(Camera camera)
    {
        if (InWorld.Count + OfCameras.Count == 0)
            return;

        cameraBatch ??= new CanvasBatch();
        cameraBatch.Begin(new CanvasView(camera, inWorld: true));
        foreach (var layer in InWorld)
            if (layer.Tree.Root is var canvas && camera.Shows(canvas.Object) && (canvas.Camera == null || canvas.Camera == camera))
                cameraBatch.Add(layer);
        cameraBatch.Draw();

        cameraBatch.Begin(new CanvasView(camera, inWorld: false));
        foreach (var layer in OfCameras)
            if (layer.Tree.Root.Camera == camera)
                cameraBatch.Add(layer);
        cameraBatch.Draw();
    }

    private static void BuildMeshes()
    {
        foreach (var tree in Trees)
        {
            var scale = tree.Root.ScaleFactor;
            foreach (var layer in tree.Layers)
                foreach (ref readonly var item in CollectionsMarshal.AsSpan(layer.Items))
                    item.Graphic.Refresh(scale, tree.Root.InWorld);
        }
    }

    private static void UpdateTrees()
    {
        if (builtAt == changes)
            return;

        builtAt = changes;
        Trees.Clear();
        OnScreen.Clear();
        OfCameras.Clear();
        InWorld.Clear();
        foreach (var canvas in All)
        {
            if (!canvas.IsRoot)
                continue;

            canvas.Tree.Rebuild();
            Trees.Add(canvas.Tree);
        }
        SortStably(Trees, ByPlace);
        foreach (var tree in Trees)
        {
            var into = tree.Root.InWorld ? InWorld : tree.Root.Camera.Exists() ? OfCameras : OnScreen;
            foreach (var layer in tree.Layers)
                into.Add(layer);
        }
        SortStably(InWorld, ByOrder);
        SortStably(OfCameras, ByOrder);
        SortStably(OnScreen, ByOrder);
    }

    /// <summary>Few entries that are mostly in order already; equal ones must keep theirs.</summary>
    private static void SortStably<T>(List<T> entries, Comparison<T> comparison)
    {
        for (var i = 1; i < entries.Count; i++)
        {
            var moving = entries[i];
            var at = i;
            for (; at > 0 && comparison(entries[at - 1], moving) > 0; at--)
                entries[at] = entries[at - 1];
            entries[at] = moving;
        }
    }
}
