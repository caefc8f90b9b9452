using System.Runtime.InteropServices;
using VornEngine;

namespace Engine;

/// <summary>All canvases that are switched on: places, builds and draws them once a frame.</summary>
internal static class Canvases
{
    private static readonly List<Canvas> All = [];
    private static readonly List<CanvasLayer> OnScreen = [];
    private static readonly List<CanvasTree> Trees = [];
    private static readonly Comparison<CanvasLayer> ByOrder = (a, b) => a.Order.CompareTo(b.Order);

    private static int builtAt = -1;
    private static int changes;
    private static CanvasBatch? batch;
    private static (int Width, int Height) fittedTo;

    static Canvases() => StaticState.OnRestart(() =>
    {
        All.Clear();
        Trees.Clear();
        OnScreen.Clear();
        batch = null;
        fittedTo = default;
    });

    /// <summary>What is drawn over the screen, from the back to the front.</summary>
    public static ReadOnlySpan<CanvasLayer> Layers
    {
        get
        {
            UpdateTrees();
            return CollectionsMarshal.AsSpan(OnScreen);
        }
    }

    /// <summary>Something below a canvas has come or gone.</summary>
    public static void MarkChanged() => changes++;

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
        if (fittedTo == (Screen.Width, Screen.Height))
            return;

        fittedTo = (Screen.Width, Screen.Height);
        foreach (var canvas in All)
            canvas.FitScreen();
    }

    /// <summary>Phase 13.</summary>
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
        // Texts with new letters learn only now where those lie.
        if (GlyphAtlas.PaintMissing())
            BuildMeshes();
    }

    /// <summary>Phase 14, after the cameras.</summary>
    public static void Draw()
    {
        if (OnScreen.Count == 0)
            return;

        batch ??= new CanvasBatch();
        batch.Begin();
        foreach (var layer in Layers)
            batch.Add(layer);
        batch.Draw();
    }

    private static void BuildMeshes()
    {
        foreach (var tree in Trees)
        {
            var scale = tree.Root.ScaleFactor;
            foreach (var layer in tree.Layers)
                foreach (ref readonly var item in CollectionsMarshal.AsSpan(layer.Items))
                    item.Graphic.Refresh(scale);
        }
    }

    private static void UpdateTrees()
    {
        var now = changes + Transform.OrderChanges;
        if (builtAt == now)
            return;

        builtAt = now;
        Trees.Clear();
        OnScreen.Clear();
        foreach (var canvas in All)
        {
            if (!canvas.IsRoot)
                continue;

            canvas.Tree.Rebuild();
            Trees.Add(canvas.Tree);
            if (!canvas.InWorld)
                foreach (var layer in canvas.Tree.Layers)
                    OnScreen.Add(layer);
        }
        SortStably(OnScreen);
    }

    private static void SortStably(List<CanvasLayer> layers)
    {
        for (var i = 1; i < layers.Count; i++)
        {
            var moving = layers[i];
            var at = i;
            for (; at > 0 && ByOrder(layers[at - 1], moving) > 0; at--)
                layers[at] = layers[at - 1];
            layers[at] = moving;
        }
    }
}
