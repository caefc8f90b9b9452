using System.Numerics;
using System.Reflection;
using Engine;
using Vector = Engine.Vector;

namespace VornEngine;

/// <summary>Files, places on the ground, objects of a scene, and other small things.</summary>
public static partial class CUtils
{
    public static readonly IntDictionaryComparer IntDictionaryComparer = new();

    /// <summary>None, because only phones have such a level.</summary>
    public static int? GetAndroidSDKLevel() => null;

    /// <summary>The address as it is. It is never changed to an unprotected one.</summary>
    public static string GetCompatibleUrlForAllDevices(string inputUrl) => inputUrl;

    /// <summary>Empties a folder; the folder itself stays.</summary>
    public static void DeleteDirectory(string path)
    {
        if (!Directory.Exists(path))
            return;

        foreach (var file in Directory.GetFiles(path))
            File.Delete(file);
        foreach (var folder in Directory.GetDirectories(path))
            Directory.Delete(folder, recursive: true);
    }

    public static void DeleteFile(string path)
    {
        if (File.Exists(path))
            File.Delete(path);
    }

    public static void DeleteFileRelativeToAssetsDirectoryPath(string path) => DeleteFile(Path.Combine(Folders.Game, "Assets", path));

    public static void CreateDirectory(string path) => Directory.CreateDirectory(path);

    /// <summary>Wide ones that are large enough for the menus, each size once.</summary>
    public static List<Resolution> GetAvalibleResolutions() =>
        [.. Screen.Resolutions.Where(resolution => resolution.Width > resolution.Height && resolution.Width >= 800).DistinctBy(resolution => (resolution.Width, resolution.Height))];

    public static Vector3 HorizontalVec3(Vector3 pVec) => pVec with { Y = 0 };

    public static float HorizontalDistance(Vector3 pPos1, Vector3 pPos2) => CVector3.Distance2D(pPos1, pPos2);

    /// <summary>Of length 1, or zero between places that are all but the same.</summary>
    public static Vector3 HorizontalDir(Vector3 pPos1, Vector3 pPos2) => Vector.Normalized(HorizontalVec3(pPos2 - pPos1));

    /// <summary>In degrees, from 0 to 180.</summary>
    public static float HorizontalAngle(Vector3 pVec1, Vector3 pVec2) => CVector3.Angle3D(HorizontalVec3(pVec1), HorizontalVec3(pVec2));

    /// <summary>Moves only the height. The time is not limited to 0 and 1.</summary>
    public static Vector3 VerticalLerp(Vector3 pVec1, float pVerticalTarget, float pTime) => pVec1 with { Y = CMath.LerpUnclamped(pVec1.Y, pVerticalTarget, pTime) };

    /// <summary>0 for a divisor below a hundred-thousandth, which is ten times the limit of <see cref="CMath.ZeroSafeDivide(float, float)"/>.</summary>
    public static float ZeroSafeDivision(float pX, float pY) => CMath.Approx(pY, 0) ? 0 : pX / pY;

    public static void SetActive(SceneObject pGo, bool pState) => pGo.SetActive(pState);

    public static void SetActive(Component pComponent, bool pState) => pComponent.Enabled = pState;

    public static void SetZRectTransformToZero(RectTransform pTrans) => pTrans.LocalPosition = pTrans.LocalPosition with { Z = 0 };

    public static void SetLayerRecursively(SceneObject pGo, int pLayerNumber)
    {
        foreach (var transform in pGo.GetAllInChildren<Transform>(inactive: true))
            transform.Object.Layer = pLayerNumber;
    }

    public static bool IsInLayerMask(int pLayer, int pLayermask) => (pLayermask & 1 << pLayer) != 0;

    /// <summary>Root/Panel/Button</summary>
    public static string GetSceneObjectPath(Transform pObject)
    {
        var path = pObject.Name;
        for (var above = pObject.Parent; above != null; above = above.Parent)
            path = $"{above.Name}/{path}";
        return path;
    }

    /// <summary>Looks among the children first, then below each of them, beginning with the last one.</summary>
    public static SceneObject? FindChild(Transform? pTrans, string pName) => FindTransform(pTrans, pName)?.Object;

    /// <inheritdoc cref="FindChild(Transform?, string)"/>
    public static T? FindChild<T>(Transform? pTrans, string pName) where T : class => FindTransform(pTrans, pName)?.Object.Get<T>();

    /// <summary>Gives an object a component with the same public values, or changes the one that it has.</summary>
    public static T CopyComponent<T>(T source, SceneObject destination) where T : Component
    {
        var type = source.GetType();
        var target = destination.Get(type) ?? destination.Add(type);
        foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public))
            field.SetValue(target, field.GetValue(source));
        foreach (var property in type.GetProperties(BindingFlags.Instance | BindingFlags.Public))
        {
            if (property.GetMethod?.IsPublic == true && property.SetMethod?.IsPublic == true && property.Name != nameof(Component.Name))
                property.SetValue(target, property.GetValue(source));
        }
        return (T)target;
    }

    public static T[] GetEnumValues<T>() where T : struct, Enum => Enum.GetValues<T>();

    /// <summary>Of several values with one key the first one stays; the others are errors in the log.</summary>
    public static void FillDict<TKey, TValue>(Dictionary<TKey, TValue> pDict, IEnumerable<TValue> pValues, Func<TValue, TKey> pKeyFunc) where TKey : notnull
    {
        foreach (var value in pValues)
        {
            var key = pKeyFunc(value);
            if (!pDict.TryAdd(key, value))
                CEngineDebug.LogError($"Item {key} je v configu 2x");
        }
    }

    public static void InvokeActions(List<Action?> pActions)
    {
        foreach (var action in pActions)
            action?.Invoke();
    }

    /// <summary>In pixels.</summary>
    public static float CalculateLengthOfMessage(Font pFont, int pFontSize, string? message)
    {
        if (string.IsNullOrEmpty(message))
            return 0;

        pFont.Request(message, pFontSize);
        var length = 0f;
        foreach (var character in message)
            length += pFont.Advance(character, pFontSize);
        return length;
    }

    /// <summary>The name as it is if there is room for it and the appended text; else its beginning with that text.</summary>
    public static string CutTextToWidth(TextGraphic pText, string pName, string pAppend = "...")
    {
        var size = (int)pText.Size;
        var room = CMath.Abs(((RectTransform)pText.Transform).Rect.Width);
        var length = CalculateLengthOfMessage(pText.Font, size, pName);
        if (length + CalculateLengthOfMessage(pText.Font, size, pAppend) <= room)
            return pName;

        var kept = pName.Length;
        while (kept > 0 && length > room)
            length -= pText.Font.Advance(pName[--kept], size);

        // One more character makes room for the appended text.
        return pName[..Math.Max(0, kept - 1)] + pAppend;
    }

    /// <summary>A time of the server in the player's own time zone.</summary>
    public static DateTime GetUnixDateTime(double pSecs) => DateTime.UnixEpoch.AddSeconds(pSecs).ToLocalTime();

    /// <summary>The inverse of <see cref="GetUnixDateTime"/>.</summary>
    public static double GetUnixTimeTotalSecs(DateTime pDatetime) => (pDatetime.ToUniversalTime() - DateTime.UnixEpoch).TotalSeconds;

    private static Transform? FindTransform(Transform? within, string name)
    {
        if (!within.Exists())
            return null;

        var found = within.Find(name);
        for (var i = within.ChildCount - 1; i >= 0 && found == null; i--)
            found = FindTransform(within.Child(i), name);
        return found;
    }

    /// <summary>Hands out the hits of a ray from the nearest to the farthest, without sorting or changing them. It takes 64 at most.</summary>
    public sealed class CSortedHitsEnmuerator
    {
        private const int Most = 64;

        private RayHit[] array = [];
        private int lenght;
        private ulong bannedIndexes;        // one bit for each hit that was handed out
        private Vector3 rootPos;

        public RayHit Current { get; private set; }

        public void Init(RayHit[] pArray, int pLenght, Vector3 pRootPos)
        {
            array = pArray;
            lenght = Math.Min(pLenght, Most);
            rootPos = pRootPos;
            bannedIndexes = 0;
        }

        public bool MoveNext()
        {
            var nearest = -1;
            var leastDistance = float.PositiveInfinity;
            for (var i = 0; i < lenght; i++)
            {
                var distance = Vector3.DistanceSquared(array[i].Point, rootPos);
                if ((bannedIndexes & 1UL << i) == 0 && distance < leastDistance)
                    (nearest, leastDistance) = (i, distance);
            }

            Current = nearest < 0 ? default : array[nearest];
            if (nearest < 0)
                return false;

            bannedIndexes |= 1UL << nearest;
            return true;
        }
    }
}
