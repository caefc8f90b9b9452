/*
 * Keeps one registered component for each class T. A read of Instance leads to CreateInstance,
 * which adopts a component that is already in a scene or else makes one, and then runs Init on it.
 * The flags and the reference are static, so each T has a set of its own, which a restart clears.
 * OnDestroy forgets the registered component so that a later read can make another, while OnQuit
 * forbids that. A class whose template lies in a bundle has to be created through CreateInstance
 * with a bundle manager before Instance can give it.
 */
using System.Reflection;
using Engine;

namespace VornEngine;

/// <summary>
/// A component that lives once in the running scenes. The first call of <see cref="Instance"/> finds it or makes it, as its
/// <see cref="CSingletonAttribute"/> says.
/// </summary>
/// <typeparam name="T">The class itself.</typeparam>
public abstract class CSingleton<T> : Component where T : CSingleton<T>
{
    private static T? instance;

    static CSingleton() => StaticState.OnRestart(() => (instance, Instantiated, IsInitialized, Destroyed) = (null, false, false, false));

    /// <summary>None once the program is quitting, or when its template is missing.</summary>
    public static T? Instance
    {
        get
        {
            // A failed attempt leaves both flags as they were, so each further read searches again
            // and may log the same error again.
            if (!Instantiated && !Destroyed)
                CreateInstance(null);
            return instance;
        }
    }

    /// <summary>
    /// Reading this creates nothing, unlike a comparison of Instance with null.
    /// </summary>
    public static bool IsNull => !instance.Exists();
    public static bool Instantiated { get; private set; }

    /// <summary>Whether <see cref="Init"/> has run. It stays true when the singleton goes.</summary>
    public static bool IsInitialized { get; private set; }

    /// <summary>Nothing is made any more.</summary>
    public static bool Destroyed { get; private set; }

    /// <summary>
    /// True only stops new creation: an instance that is already registered stays and is still
    /// handed out. False allows creation again.
    /// </summary>
    public static void SetDestroyed(bool pState) => Destroyed = pState;

    /// <param name="pBundleManager">Only needed for a template that lies in a bundle.</param>
    public static void CreateInstance(CBundleManagerBase? pBundleManager)
    {
        // Make runs only when Adopt finds nothing, so a component placed in a scene wins over the
        // template.
        if (Destroyed || Instantiated || (Adopt() ?? Make(pBundleManager)) is not { } created)
            return;

        // The instance and Instantiated are set by now, so Init may read Instance without starting
        // a second creation.
        created.Init();
        IsInitialized = true;
    }

    protected virtual void Init()
    {
    }

    protected virtual void OnInstanceCreated()
    {
    }

    protected override void OnCreate()
    {
        // While nothing is registered the new component stays, but it does not register itself;
        // the next read of Instance adopts it. Later arrivals are destroyed with their whole
        // object, unless they sit on the object of the registered one.
        if (!instance.Exists() || instance.Object == Object)
            return;

        EngineLog.Write(LogType.Error, $"Nalezen duplicitní singleton {typeof(T).FullName} - mažu se!");
        Objects.Destroy(Object);
    }

    protected override void OnDestroy()
    {
        // Duplicates are destroyed too, and their end must not clear the reference to the one that
        // was kept.
        if (instance == this)
            Forget();
    }

    protected override void OnQuit()
    {
        // Set so that a read during shutdown gives null instead of building a new object.
        Destroyed = true;
        Forget();
    }

    private static void Forget() => (instance, Instantiated) = (null, false);

    /// <summary>Takes the one that is in a scene already.</summary>
    private static T? Adopt()
    {
        var found = Objects.FindAll<T>();
        if (found.Length == 0)
            return null;

        if (found.Length > 1)
        {
            EngineLog.Write(LogType.Warning, $"There is more than one instance of Singleton of type \"{typeof(T).FullName}\". Keeping the first one. Destroying the others.");
            foreach (var other in found.Skip(1))
                Objects.Destroy(other.Object);
        }

        instance = found[0];
        // Only Make reads the attribute, so an adopted object is not kept across scenes by this
        // class.
        instance.Object.SetActive(true);
        instance.OnInstanceCreated();
        Instantiated = true;
        return instance;
    }

    private static T? Make(CBundleManagerBase? bundleManager)
    {
        var how = typeof(T).GetCustomAttribute<CSingletonAttribute>() ?? new CSingletonAttribute("", false);
        SceneObject? o;
        // The name is tested first: a bundledName has effect only beside a name that is not empty.
        if (string.IsNullOrEmpty(how.name))
            o = new SceneObject();
        else if (FindTemplate(how, bundleManager) is { } template)
            o = Objects.Copy(template);
        else
            return null;

        // A template that carries the component already is used as it is; a new object gets it
        // added.
        instance ??= o.Get<T>() ?? o.Add<T>();
        Instantiated = true;
        instance.OnInstanceCreated();
        if (how.persistant)
            Objects.KeepAcrossScenes(instance.Object);
        return instance;
    }

    private static SceneObject? FindTemplate(CSingletonAttribute how, CBundleManagerBase? bundleManager)
    {
        if (string.IsNullOrEmpty(how.bundledName))
        {
            var template = Content.Find<SceneObject>(how.name);
            if (template == null)
                EngineLog.Write(LogType.Error, $"Na cestě {how.name} není žádný prefab");
            return template;
        }

        if (bundleManager == null)
        {
            EngineLog.Write(LogType.Error, "Nejede - pokud fakt chces bundly tak musis dodat bundel manager a zajistit ze se 'constructor' s managerem v parametru zavola prvni - pekna prasarna :)");
            return null;
        }

        var link = new SBundleLink(how.bundleId, SBundleObject.CrateFromAssetName(how.bundledName));
        var bundled = bundleManager.LoadItem<SceneObject>(link, EBundleCacheType.Persistent, false);
        if (bundled == null)
            EngineLog.Write(LogType.Error, $"Could not find Prefab \"{how.bundledName}\" on Resources for Singleton of type \"{typeof(T).FullName}\".");
        return bundled;
    }
}
