namespace Engine;

// Each event goes to the nearest object upwards that has an enabled component for it, and there to all such components.

public interface IPointerEnter
{
    void OnPointerEnter(PointerEvent e);
}

public interface IPointerExit
{
    void OnPointerExit(PointerEvent e);
}

/// <summary>Also reached while a control is not interactable, and by every button.</summary>
public interface IPointerDown
{
    void OnPointerDown(PointerEvent e);
}

public interface IPointerUp
{
    void OnPointerUp(PointerEvent e);
}

/// <summary>Only the left button clicks, when it went down and up over the same object without dragging anything.</summary>
public interface IPointerClick
{
    void OnPointerClick(PointerEvent e);
}

public interface IBeginDrag
{
    void OnBeginDrag(PointerEvent e);
}

public interface IDrag
{
    void OnDrag(PointerEvent e);
}

public interface IEndDrag
{
    void OnEndDrag(PointerEvent e);
}

public interface IScroll
{
    void OnScroll(PointerEvent e);
}
