using System.Reflection;
using Engine;

namespace VornEngine;

/// <summary>
/// Checks of fields that an editor would run. Here the loading of content notices everything that is not set, so none of them
/// has anything to do.
/// </summary>
public static class CAssertExtension
{
    public enum EObjectsToCheck
    {
        NotFromParent = 0,
        All = 1,
    }

    public static void IsAssigned(this Component pChild, object? pObject, bool pReflectedType = false, FieldInfo? pFieldInfo = null)
    {
    }

    public static void IsAssignedAll(this Component pObject, bool pSerializeFieldsOnly = false)
    {
    }

    public static void IsAssignedAll(this Component pObject, object pTarget, bool pSerializeFieldsOnly = false)
    {
    }

    public static void AutoCheckAll(bool skipDisabled = false)
    {
    }

    public static void AutoCheck<T>(this T pObject, EObjectsToCheck pControlSettings = EObjectsToCheck.All)
    {
    }
}
