/*
 * Ties the enabled state of one component to the visibility of its menu. The generic base does the
 * work, and the sealed classes below only fix the component type.
 */
using Engine;

namespace VornEngine;

/// <summary>Keeps a component of its object switched off while nobody can see the menu.</summary>
public abstract class CUiSubmenuItemBase<T> : Component, IMenuPartInit, IMenuPartOpenStart, IMenuPartCloseEnd where T : Component
{
    private T item = null!;

    /// <summary>
    /// Has to run before the other two methods, which use the item found here; the object must
    /// carry a T.
    /// </summary>
    public void InitMenuPart()
    {
        item = Object.Get<T>()!;
        item.Enabled = false;
    }

    public void OnMenuOpenStart() => item.Enabled = true;

    /// <summary>
    /// Waits for the end of closing, so the component still works while the menu animates out.
    /// </summary>
    public void OnMenuCloseEnd() => item.Enabled = false;
}

public sealed class CUiSubmenuAnimator : CUiSubmenuItemBase<Animator>;

public sealed class CUiSubmenuAnimation : CUiSubmenuItemBase<ClipPlayer>;

public sealed class CUiSubmenuAspectRatioFitter : CUiSubmenuItemBase<AspectFitter>;

public sealed class CUiSubmenuInputFieldText : CUiSubmenuItemBase<InputField>;

public sealed class CUiSubmenuLayout : CUiSubmenuItemBase<LayoutGroup>;

public sealed class CUiSubmenuMask : CUiSubmenuItemBase<Mask>;

public sealed class CUiSubmenuRect2dMask : CUiSubmenuItemBase<RectMask>;

public sealed class CUiSubmenuScroll : CUiSubmenuItemBase<ScrollView>;

public sealed class CUiSubmenuScrollBar : CUiSubmenuItemBase<ScrollBar>;

public sealed class CUiSubmenuSlider : CUiSubmenuItemBase<Slider>;
