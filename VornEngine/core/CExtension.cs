using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Engine;

namespace VornEngine;

/// <summary>Short ways that screens use all the time.</summary>
public static class CExtension
{
    /// <summary>Costs nothing while the state stays the same, so screens may call it at every refresh.</summary>
    public static void SetActiveObject(this SceneObject o, bool pState) => o.SetActive(pState);

    /// <inheritdoc cref="SetActiveObject"/>
    public static void SetActiveBehaviour(this Component component, bool pState) => component.Enabled = pState;

    /// <summary>Shows or hides everything below a group, without switching it off.</summary>
    public static void SetEnableCanvas(this CanvasGroup group, bool pState)
    {
        group.Alpha = pState ? 1 : 0;
        group.Interactable = pState;
        group.BlocksRaycasts = pState;
    }

    public static Canvas GetRootCanvas(this Component pObj) => pObj.Object.GetInParents<Canvas>()!.Root;

    public static CanvasScaler GetRootCanvasScaler(this Component pObj) => pObj.Object.GetInParents<CanvasScaler>()!;

    /// <summary>The size of the screen in sizes for which its menus are laid out.</summary>
    public static Vector2 GetRootCanvasScalerFactor(this Component pObj) => new Vector2(Screen.Width, Screen.Height) / pObj.GetRootCanvasScaler().ReferenceResolution;

    /// <summary>The middle of what can be seen, wherever its pivot is.</summary>
    public static Vector3 GetCenter(this Transform transform) =>
        transform is RectTransform rectangle ? rectangle.TransformPoint(new Vector3(rectangle.Rect.Center, 0)) : transform.Position;

    public static int ToInt(this bool pValue) => pValue ? 1 : 0;

    public static float ToFloat(this bool pValue) => pValue ? 1 : 0;

    /// <returns>False if the list had the item already.</returns>
    public static bool AddIfNotExists<T>(this List<T> pList, T pAddItem)
    {
        if (pList.Contains(pAddItem))
            return false;

        pList.Add(pAddItem);
        return true;
    }

    public static T? GetComponentNoAlloc<T>(this SceneObject o) where T : class => o.Get<T>();

    public static T? GetComponentNoAlloc<T>(this Component component) where T : class => component.Object.Get<T>();

    public static T GetOrAddComponent<T>(this SceneObject o) where T : Component => o.Get<T>() ?? o.Add<T>();

    public static T GetOrAddComponent<T>(this Component component) where T : Component => component.Object.GetOrAddComponent<T>();

    /// <summary>Finds a component that is switched on, on an object that is active.</summary>
    public static bool TryGetObjectComponent<T>(this SceneObject? pGo, [NotNullWhen(true)] out T? pComponent) where T : Component
    {
        pComponent = null;
        if (!pGo.Exists())
        {
            CEngineDebug.LogError("pGo is null");
            return false;
        }

        if (pGo.Get<T>() is not { IsActiveAndEnabled: true } found)
            return false;

        pComponent = found;
        return true;
    }

    /// <summary>The default value beyond the end of the list.</summary>
    public static T? SafeGet<T>(this List<T> pList, int pIndex) => pIndex < pList.Count ? pList[pIndex] : default;

    /// <summary>Fills a list that is too short with default values.</summary>
    public static void SafeSet<T>(this List<T?> pList, int pIndex, T pValue)
    {
        while (pList.Count <= pIndex)
            pList.Add(default);
        pList[pIndex] = pValue;
    }

    /// <summary>Makes <paramref name="pSize"/> a valid index: a shorter list ends with one element more than that.</summary>
    public static void Resize<T>(this List<T?> pList, int pSize, T? pValue = default)
    {
        while (pList.Count <= pSize)
            pList.Add(pValue);
    }

    public static T[] SubArray<T>(this T[] pData, int pIndex, int pLength) => pData.AsSpan(pIndex, pLength).ToArray();

    public static T[] GetArray<T>(this List<T> pSourceList) => [.. pSourceList];

    public static TValue[] GetArray<TKey, TValue>(this Dictionary<TKey, TValue> pSourceDictionary) where TKey : notnull => [.. pSourceDictionary.Values];
}
