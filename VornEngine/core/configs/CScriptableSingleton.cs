using System.Reflection;
using Engine;

namespace VornEngine;

/// <summary>A settings asset that exists once. It is loaded when it is first needed.</summary>
/// <typeparam name="T">The class itself. Its <see cref="CAssetPathAttribute"/> names the folder; CConfigVersion lies there as ConfigVersion.</typeparam>
public abstract class CScriptableSingleton<T> : Asset where T : CScriptableSingleton<T>
{
    private static T? _instance;

    static CScriptableSingleton() => StaticState.OnRestart(() => (_instance, Inited) = (null, false));

    public static bool Inited { get; private set; }

    /// <summary>None while the asset is missing; the next call looks again.</summary>
    public static T? Instance
    {
        get
        {
            if (!Inited)
                CreateInstance();
            return _instance;
        }
    }

    public static bool Exists => Load() != null;

    private static string fileName
    {
        get
        {
            var name = typeof(T).Name;
            return name is ['C', >= 'A' and <= 'Z', ..] ? name[1..] : name;
        }
    }

    /// <summary>All settings lie in the folder Configs, whose name is no part of theirs.</summary>
    private static string resourcesFilePath => typeof(T).GetCustomAttribute<CAssetPathAttribute>()?.Path is { } path and not "Configs" ? path + "/" : "";

    private static void CreateInstance()
    {
        _instance = Load();
        Inited = _instance != null;
    }

    private static T? Load() => Content.Find<T>(resourcesFilePath + fileName);
}
