using System.Numerics;

namespace Engine;

/// <summary>The mouse or one finger: remembers what it is over, what it holds down and what it drags.</summary>
internal sealed class Pointer(int id)
{
    /// <summary>Pixels that a pressed pointer may move before it drags.</summary>
    private const float DragThreshold = 8;

    /// <summary>A click that follows another one this soon is its second half, and not meant for a screen that has opened below the pointer since.</summary>
    private const float DoubleClickSeconds = 0.5f;

    private readonly PointerEvent over = new() { Id = id };
    private readonly Hold?[] holds = new Hold?[3];

    /// <summary>Components of <see cref="Entered"/> that have been told so.</summary>
    private readonly List<Component> told = [];

    private (Canvas? Canvas, Vector2 Position, float Time) lastClick = (null, default, float.NegativeInfinity);

    /// <summary>Where a finger was last seen; it may land somewhere else.</summary>
    public Vector2 At { get; set; }

    /// <summary>Was told last that the pointer is there.</summary>
    public SceneObject? Entered { get; private set; }

    public bool IsDown => holds[(int)PointerButton.Left] != null;

    public void Move(EventSystem events, Vector2 position)
    {
        Update(over, position);
        over.Hit = events.Topmost(over);
        Enter(Handlers.Find<IPointerEnter>(over.Hit) ?? Handlers.Find<IPointerExit>(over.Hit));
        for (var i = 0; i < holds.Length; i++)
            if (holds[i] is { } hold && position != hold.Event.Position)
                Drag(hold, position);
    }

    public void Press(EventSystem events, PointerButton button, Vector2 position, bool isDown)
    {
        Move(events, position);
        if (isDown)
            Down(events, button, position);
        else
            Up(button, position);
    }

    /// <summary>Lets go of all that is held, and clicks nothing.</summary>
    public void Cancel()
    {
        for (var i = 0; i < holds.Length; i++)
        {
            if (holds[i] is not { } hold)
                continue;

            holds[i] = null;
            End(hold);
        }
    }

    /// <summary>A finger is gone after its release.</summary>
    public void Leave() => Enter(null);

    /// <summary>A component is being switched off, and nobody could tell it later that the pointer has left.</summary>
    public void Leave(Component component)
    {
        if (told.Remove(component))
            Handlers.Call<IPointerExit>(component, over, static (handler, e) => handler.OnPointerExit(e));
    }

    private static void Update(PointerEvent e, Vector2 position)
    {
        e.Delta = position - e.Position;
        e.Position = position;
    }

    private void Enter(SceneObject? target)
    {
        if (Entered != target)
            while (told.Count > 0)
                Leave(told[0]);
        Entered = target;

        // Some may have been switched on since the pointer came.
        for (var i = 0; i < target?.Components.Count; i++)
        {
            var component = target.Components[i];
            if (component is not (IPointerEnter or IPointerExit) || !component.IsActiveAndEnabled || told.Contains(component))
                continue;

            told.Add(component);
            Handlers.Call<IPointerEnter>(component, over, static (handler, e) => handler.OnPointerEnter(e));
        }
    }

    private void Down(EventSystem events, PointerButton button, Vector2 position)
    {
        if (button == PointerButton.Left && IsSecondHalf(position) && !IsSameScreen(over.Hit?.GetInParents<Canvas>()))
            return;

        var e = new PointerEvent { Id = over.Id, Button = button, Position = position, PressPosition = position, Hit = over.Hit };
        if (button == PointerButton.Left)
            events.Selected = Handlers.Find<Selectable>(e.Hit);
        holds[(int)button] = new Hold(e)
        {
            Clicks = Handlers.Find<IPointerClick>(e.Hit),
            Drags = Handlers.Find<IDrag>(e.Hit),
            Pressed = Handlers.CallNearest<IPointerDown>(e.Hit, e, static (handler, e) => handler.OnPointerDown(e)),
        };
    }

    private void Up(PointerButton button, Vector2 position)
    {
        if (holds[(int)button] is not { } hold)
            return;

        holds[(int)button] = null;
        var e = hold.Event;
        Update(e, position);
        e.Hit = over.Hit;
        End(hold);
        if (!hold.IsDragging && button == PointerButton.Left && hold.Clicks != null && hold.Clicks == Handlers.Find<IPointerClick>(e.Hit))
        {
            lastClick = (hold.Clicks.GetInParents<Canvas>(), position, Time.UnscaledNow);
            Handlers.Call<IPointerClick>(hold.Clicks, e, static (handler, e) => handler.OnPointerClick(e));
        }
    }

    private bool IsSecondHalf(Vector2 position) =>
        Time.UnscaledNow - lastClick.Time < DoubleClickSeconds && Vector2.Distance(position, lastClick.Position) < DragThreshold;

    /// <summary>A dialog may have closed and opened with another question meanwhile.</summary>
    private bool IsSameScreen(Canvas? canvas) => canvas == lastClick.Canvas && canvas?.ShownAt < lastClick.Time;

    private void Drag(Hold hold, Vector2 position)
    {
        var e = hold.Event;
        if (!hold.IsDragging)
        {
            if (hold.Drags == null || Vector2.Distance(position, e.PressPosition) < DragThreshold)
                return;

            hold.IsDragging = true;
            // What is dragged along is not pressed any more, unless it is dragged itself.
            if (hold.Pressed != hold.Drags)
                Release(hold);
            Handlers.Call<IBeginDrag>(hold.Drags, e, static (handler, e) => handler.OnBeginDrag(e));
        }
        Update(e, position);
        e.Hit = over.Hit;
        Handlers.Call<IDrag>(hold.Drags, e, static (handler, e) => handler.OnDrag(e));
    }

    private static void End(Hold hold)
    {
        Release(hold);
        if (hold.IsDragging)
            Handlers.Call<IEndDrag>(hold.Drags, hold.Event, static (handler, e) => handler.OnEndDrag(e));
    }

    private static void Release(Hold hold)
    {
        Handlers.Call<IPointerUp>(hold.Pressed, hold.Event, static (handler, e) => handler.OnPointerUp(e));
        hold.Pressed = null;
    }

    private sealed class Hold(PointerEvent e)
    {
        public readonly PointerEvent Event = e;
        public SceneObject? Pressed;
        public SceneObject? Clicks;
        public SceneObject? Drags;
        public bool IsDragging;
    }
}
