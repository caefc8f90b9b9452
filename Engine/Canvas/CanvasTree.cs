using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What a canvas does with a graphic when its turn comes.</summary>
internal enum DrawStep
{
    Draw,
    /// <summary>The graphic's shape becomes the mask of all that follow.</summary>
    OpenMask,
    CloseMask,
}

/// <param name="State">Index of the state that applies to it.</param>
/// <param name="Clip">Index of the rectangle that cuts it off.</param>
/// <param name="MaskLevel">How many masks lie around it.</param>
internal readonly record struct DrawItem(Graphic Graphic, DrawStep Step, int State, int Clip, int MaskLevel, bool TakesPointer);

/// <summary>Graphics that are drawn one after the other.</summary>
internal sealed class CanvasLayer(CanvasTree tree)
{
    public readonly List<DrawItem> Items = [];
    public readonly CanvasTree Tree = tree;
    public int Order;
}

/// <summary>
/// Everything that a topmost canvas draws, in its order. The tree of objects is walked only when something in it has
/// come, gone or moved among its siblings; alphas, clips and places are read every frame.
/// </summary>
internal sealed class CanvasTree(Canvas root)
{
    private readonly List<StateNode> states = [];
    private readonly List<ClipNode> clips = [];
    private readonly List<(Selectable Control, int State)> controls = [];
    private readonly List<CanvasLayer> layers = [];
    private int usedLayers;

    public Canvas Root => root;

    public ReadOnlySpan<CanvasLayer> Layers => CollectionsMarshal.AsSpan(layers)[..usedLayers];

    public ref readonly CanvasState StateOf(in DrawItem item) => ref CollectionsMarshal.AsSpan(states)[item.State].State;

    /// <summary>The area in pixels outside of which the item is not seen.</summary>
    public CanvasClip ClipOf(in DrawItem item) => clips[item.Clip].Clip;

    public void Rebuild()
    {
        states.Clear();
        clips.Clear();
        controls.Clear();
        usedLayers = 0;
        states.Add(new StateNode(-1, null, null));
        clips.Add(new ClipNode(-1, null, null));
        Walk(root.Transform, new Place(NewLayer(root.Order), 0, 0, 0, false));
    }

    /// <summary>Brings alphas and clips up to date.</summary>
    public void Evaluate()
    {
        foreach (ref var node in CollectionsMarshal.AsSpan(states))
            Evaluate(ref node);
        foreach (ref var node in CollectionsMarshal.AsSpan(clips))
            node.Clip = node.Rectangle == null ? new CanvasClip(root.Surface) : new CanvasClip(InWholePixels(node.Rectangle.WorldArea), node.FadeIn(root)).Inside(clips[node.Above].Clip);
    }

    public void RefreshControls()
    {
        // A control may change what is on its canvas.
        for (var i = 0; i < controls.Count; i++)
        {
            ref readonly var state = ref CollectionsMarshal.AsSpan(states)[controls[i].State].State;
            controls[i].Control.SetAllowed(state.Interactable, isHidden: state.Tint.A == 0);
        }
    }

    private void Evaluate(ref StateNode node)
    {
        node.State = node.Above < 0 ? new CanvasState { Tint = Color.White, Interactable = true, BlocksRaycasts = true, Scale = root.ScaleFactor } : states[node.Above].State;
        if (node.Content != null)
        {
            node.Content.ApplyToContent(ref node.State);
            return;
        }
        if (node.Object == null)
            return;

        foreach (var component in node.Object.Components)
            if (component is ICanvasEffect effect && component.Enabled)
                effect.Apply(ref node.State);
    }

    /// <summary>What scrolls below a cutting edge never flickers there.</summary>
    private static Rect InWholePixels(Rect area)
    {
        float x = MathF.Round(area.X), y = MathF.Round(area.Y);
        return new Rect(x, y, MathF.Round(area.Right) - x, MathF.Round(area.Top) - y);
    }

    private void Walk(Transform transform, Place place)
    {
        var o = transform.Object;
        if (!o.ActiveSelf || !TryEnter(o, ref place))
            return;

        var parts = PartsOf(o);
        if (parts.HasEffect)
            place.State = AddState(place.State, o, null);
        if (o.Get<Selectable>() is { } control)
            controls.Add((control, place.State));
        if (parts.Graphic != null && parts.Mask?.ShowsGraphic != false)
            Add(parts.Graphic, DrawStep.Draw, place);
        if (o.Get<IContentEffect>() is { } content)
            place.State = AddState(place.State, o, content);
        if (parts.CutsOff)
        {
            clips.Add(new ClipNode(place.Clip, transform as RectTransform, o.Get<RectMask>()));
            place.Clip = clips.Count - 1;
        }
        if (parts is { Graphic: { } shape, Mask: not null })
            WalkMasked(transform, shape, place);
        else
            WalkChildren(transform, place);
    }

    /// <summary>What is switched on of an object's components, in one pass over them.</summary>
    private static Parts PartsOf(SceneObject o)
    {
        var parts = default(Parts);
        foreach (var component in o.Components)
        {
            if (!component.Enabled)
                continue;

            parts.HasEffect |= component is ICanvasEffect;
            parts.Graphic ??= component as Graphic;
            parts.Mask ??= component as Mask;
            parts.CutsOff |= component is Mask or RectMask;
        }
        return parts;
    }

    private int AddState(int above, SceneObject o, IContentEffect? content)
    {
        states.Add(new StateNode(above, o, content));
        return states.Count - 1;
    }

    /// <summary>False for a canvas that is switched off.</summary>
    private bool TryEnter(SceneObject o, ref Place place)
    {
        if (o.Get<Canvas>() is not { } canvas)
            return true;
        if (!canvas.Enabled)
            return false;

        if (canvas != root && canvas.OwnOrder)
            place = place with { Layer = NewLayer(canvas.Order), Clip = 0, MaskLevel = 0 };
        place.TakesPointer = o.Get<Raycaster>() is { Enabled: true };
        return true;
    }

    private void WalkMasked(Transform transform, Graphic shape, Place place)
    {
        var inside = place with { MaskLevel = place.MaskLevel + 1 };
        Add(shape, DrawStep.OpenMask, place);
        WalkChildren(transform, inside);
        Add(shape, DrawStep.CloseMask, inside);
    }

    private void WalkChildren(Transform transform, Place place)
    {
        for (var i = 0; i < transform.ChildCount; i++)
            Walk(transform.Child(i), place);
    }

    private static void Add(Graphic graphic, DrawStep step, Place place)
    {
        var isFree = !graphic.Maskable && step == DrawStep.Draw;
        place.Layer.Items.Add(new DrawItem(graphic, step, place.State, isFree ? 0 : place.Clip, isFree ? 0 : place.MaskLevel, place.TakesPointer && step == DrawStep.Draw));
    }

    private CanvasLayer NewLayer(int order)
    {
        if (usedLayers == layers.Count)
            layers.Add(new CanvasLayer(this));
        var layer = layers[usedLayers++];
        layer.Items.Clear();
        layer.Order = order;
        return layer;
    }

    private record struct Place(CanvasLayer Layer, int State, int Clip, int MaskLevel, bool TakesPointer);

    private struct Parts
    {
        public Graphic? Graphic;
        public Mask? Mask;
        public bool CutsOff;
        public bool HasEffect;
    }

    private struct StateNode(int above, SceneObject? o, IContentEffect? content)
    {
        public readonly int Above = above;
        public readonly SceneObject? Object = o;
        public readonly IContentEffect? Content = content;
        public CanvasState State;
    }

    private struct ClipNode(int above, RectTransform? rectangle, RectMask? mask)
    {
        public readonly int Above = above;
        public readonly RectTransform? Rectangle = rectangle;
        public CanvasClip Clip;

        public readonly Vector4 FadeIn(Canvas canvas) => (mask?.Fade ?? default) * canvas.ScaleFactor;
    }
}
