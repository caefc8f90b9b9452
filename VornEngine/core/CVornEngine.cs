using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Engine;
using Vector = Engine.Vector;

namespace VornEngine;

/// <summary>The framework's front for what is needed everywhere.</summary>
public static class CVornEngine
{
    /// <summary>Whole seconds since 1970.</summary>
    public static long UnixTimeNow64 => (long)SinceEpoch.TotalSeconds;

    /// <inheritdoc cref="UnixTimeNow64"/>
    public static int UnixTimeNow32 => (int)UnixTimeNow64;

    /// <summary>Whole days since 1970.</summary>
    public static int UnixDaysNow => SinceEpoch.Days;

    private static TimeSpan SinceEpoch => UtcClock.Now - DateTime.UnixEpoch;

    /// <summary>Warns about a missing or destroyed object.</summary>
    public static bool TestIsNull([NotNullWhen(false)] EngineObject? pObject, string pMessageText = "!! Object is null")
    {
        if (pObject.Exists())
            return false;

        CEngineDebug.LogWarning(pMessageText);
        return true;
    }

    /// <summary>Shows the system's own pointer and lets it go where it wants.</summary>
    public static void FreedomForCursor()
    {
        Cursor.Visible = true;
        Cursor.SetImage(null, CVector2.zero);
        Cursor.Locked = false;
    }

    /// <summary>/Root/Panel/Button</summary>
    public static string GetFullPath(Transform pCurrent) => pCurrent.GetPath();

    public static string GetSuperParentPath(Transform pCurrent) => pCurrent.Root.Name;

    public static SceneObject GetSuperParentSceneObject(Transform pCurrent) => pCurrent.Root.Object;

    public static bool IsInFront(Transform pRootObject, Transform pOther) =>
        Vector3.Dot(Vector.Normalized(pOther.Position - pRootObject.Position), pRootObject.Forward) > 0;

    /// <param name="pRadius">The whole opening of the cone in degrees. Heights do not count.</param>
    public static bool IsInForwardCone(Transform pRoot, Vector3 pPoint, float pRadius) =>
        CUtils.HorizontalAngle(pRoot.Forward, pPoint - pRoot.Position) <= pRadius * 0.5f;

    public static string GetGooglePlayURL() => PageOf(CConfigAddresses.Instance?.AndroidStore, "/store/apps/details?id=", App.Identifier);

    /// <summary>The game's page in the store of this platform; empty when there is none.</summary>
    public static string GetStoreURL(string iosId = "", string steamId = "")
    {
        if (CPlatform.IsAndroidPlatform)
            return GetGooglePlayURL();

        return CPlatform.IsIosPlatform
            ? PageOf(CConfigAddresses.Instance?.IosStore, "/app/", iosId)
            : PageOf(CConfigAddresses.Instance?.DesktopStore, "/app/", steamId.Length > 0 ? steamId : CConfigAddresses.Instance?.DesktopStoreId);
    }

    /// <param name="pageId">Only apps of phones know pages by their number.</param>
    public static void OpenSocialPage(string urlPageName, long pageId)
    {
        if (PageOf(CConfigAddresses.Instance?.SocialNetwork, "/", urlPageName) is { Length: > 0 } page)
            App.OpenUrl(page);
    }

    public static void ExitApp() => App.Quit();

    public static T RandomEnumValue<T>() where T : struct, Enum => RandomEnumValue(CUtils.GetEnumValues<T>());

    public static T RandomEnumValue<T>(T[] values) where T : struct, Enum => values[SharedRandom.Range(0, values.Length)];

    /// <summary>On the object itself or the nearest one above it.</summary>
    public static T? GetClosestComponent<T>(SceneObject pObject) where T : class => pObject.GetInParents<T>();

    /// <summary>On the first child that has one; none when the object has one itself.</summary>
    public static T? GetComponentInAllChildren<T>(SceneObject pObject) where T : class
    {
        if (pObject.Get<T>() != null)
            return null;

        for (var i = 0; i < pObject.Transform.ChildCount; i++)
        {
            if (pObject.Transform.Child(i).Object.Get<T>() is { } found)
                return found;
        }
        return null;
    }

    private static string PageOf(string? address, string path, string? id) =>
        string.IsNullOrEmpty(address) || string.IsNullOrEmpty(id) ? "" : address + path + Uri.EscapeDataString(id);
}
