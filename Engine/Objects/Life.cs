/*
 * Keeps the state of each object and component in step with its place in the tree. Activating,
 * deactivating or moving an object marks its whole subtree first and then wakes or disables the
 * collected components. An enabled component with work to do waits in Starting, and
 * StartComponents calls its OnStart once and hands it on to the update lists. Disabling only
 * changes the ticket, and the lists drop the outdated entry when they next reach it. Destroy
 * merely queues, and RemoveDestroyed later does the work. The lists are static and without locks,
 * so all of this belongs on one thread.
 */
namespace Engine;

/// <summary>Wakes and ends objects and calls the hooks of their components, in the order that the frame's table promises.</summary>
internal static class Life
{
    /// <summary>
    /// Steps of 0.02 s make at most 0.1 s of fixed time per frame. If the clock jumps by 0.33 s
    /// from 0, five steps reach 0.1 and the rest is skipped up to 0.31.
    /// </summary>
    private const int MostFixedSteps = 5;

    private static readonly List<Entry> Starting = [];
    private static readonly List<Entry> FixedUpdates = [];
    private static readonly List<Entry> Updates = [];
    private static readonly List<Entry> LateUpdates = [];
    private static readonly List<EngineObject> Leaving = [];
    /// <summary>
    /// Several lists, because a hook can activate or deactivate another object while an outer loop
    /// still walks its own list.
    /// </summary>
    private static readonly Stack<List<Component>> SpareLists = [];

    /// <summary>A component as long as it stays switched on; afterwards its ticket differs.</summary>
    private readonly record struct Entry(Component Component, int Ticket)
    {
        /// <summary>
        /// Switching off and on again adds 2, so an old entry never becomes valid again and the
        /// component is not called twice in one pass.
        /// </summary>
        public bool IsValid => Component.Ticket == Ticket;
    }

    /// <summary>
    /// Focus and pause have one value for each state, so that Call needs no further argument.
    /// </summary>
    private enum Hook
    {
        Create,
        Enable,
        Start,
        FixedUpdate,
        Update,
        LateUpdate,
        Disable,
        Destroy,
        FocusGained,
        FocusLost,
        Paused,
        Resumed,
        Quit,
    }

    /// <summary>An object was activated, deactivated, woken or hung somewhere else.</summary>
    public static void PlaceChanged(SceneObject o)
    {
        var isLive = ShouldLive(o);
        if (isLive == o.IsLive)
            return;

        var components = TakeList();
        // The whole tree is marked before the first hook runs, so hooks find all of its objects in
        // their new state.
        MarkTree(o, isLive, components);
        foreach (var component in components)
        {
            if (isLive)
            {
                Wake(component);
            }
            else if (!component.Object.IsLive)      // else a hook has saved it meanwhile
            {
                Disable(component);
                // Needed also for disabled components, for which Disable does nothing: switching a
                // component off leaves its routines running, deactivating its object ends them.
                Routines.StopAll(component);
            }
        }
        GiveBack(components);
    }

    /// <summary>Wakes the objects of a scene together, so that none is missing when the first hook looks around.</summary>
    public static void WakeAll(IReadOnlyList<SceneObject> roots)
    {
        foreach (var root in roots)
            root.IsDormant = false;

        // Injection may have hung one of them below another one.
        var components = TakeList();
        // A root below another one is collected only once. If it comes first, its parent is not
        // live yet and it is passed over until the parent marks it; if it comes second, it is live
        // already.
        foreach (var root in roots)
            if (!root.IsLive && ShouldLive(root))
                MarkTree(root, isLive: true, components);
        foreach (var component in components)
            Wake(component);
        GiveBack(components);
    }

    /// <summary>
    /// Does nothing while the object is not live; the component is then woken together with the
    /// object.
    /// </summary>
    public static void Added(Component component) => Wake(component);

    public static void EnabledChanged(Component component)
    {
        // Before OnCreate the value is only stored, and Wake reads it later.
        if (!component.IsCreated)
            return;

        if (component.Enabled)
            Enable(component);
        else
            Disable(component);
    }

    /// <summary>A rectangle took the place of a plain transform.</summary>
    public static void Replaced(Transform old, Transform replacement)
    {
        old.IsDestroyed = true;
        Wake(replacement);
    }

    /// <summary>In <see cref="Phase.Start"/>. What is enabled meanwhile still has its turn, after the services that came with it.</summary>
    public static void StartComponents()
    {
        ContextKernel.Initialize();
        // Counts anew in each turn, since an OnStart can enable components that join the end of
        // this list.
        for (var i = 0; i < Starting.Count; i++)
        {
            var entry = Starting[i];
            if (!entry.IsValid)
                continue;

            var component = entry.Component;
            // A component that is enabled again skips OnStart and only joins the updates.
            if (!component.IsStarted)
            {
                // Set before the call, so an OnStart that throws is not repeated.
                component.IsStarted = true;
                Call(component, Hook.Start);
                ContextKernel.Initialize();
                // OnStart may have disabled its own component. If it was enabled again as well, a
                // newer entry further back takes over.
                if (!entry.IsValid)
                    continue;
            }

            if (component.Class.HasFixedUpdate)
                FixedUpdates.Add(entry);
            if (component.Class.HasUpdate)
                Updates.Add(entry);
            if (component.Class.HasLateUpdate)
                LateUpdates.Add(entry);
        }
        Starting.Clear();
    }

    /// <summary>In <see cref="Phase.Fixed"/>.</summary>
    public static void RunFixedSteps()
    {
        for (var steps = 0; steps < MostFixedSteps; steps++)
        {
            if (!Time.TakeFixedStep())
                return;

            CallAll(FixedUpdates, Hook.FixedUpdate);
        }
        // Reached only after the full number of steps. It drops the time that is still owed, which
        // would otherwise pile up while frames stay slow.
        Time.SkipFixedSteps();
    }

    public static void Update() => CallAll(Updates, Hook.Update);

    public static void LateUpdate() => CallAll(LateUpdates, Hook.LateUpdate);

    public static void TellFocus(bool hasFocus) => Tell(hasFocus ? Hook.FocusGained : Hook.FocusLost);

    public static void TellPause(bool isPaused) => Tell(isPaused ? Hook.Paused : Hook.Resumed);

    public static void TellQuit() => Tell(Hook.Quit);

    public static void Destroy(EngineObject o)
    {
        // A scene object cannot do without its transform.
        if (o is Transform)
            throw new ArgumentException($"The transform of '{o.Name}' goes only with its object");

        // The object still counts as existing until the removal phase. Queuing it twice does no
        // harm, because RemoveNow passes over what is already destroyed.
        Leaving.Add(o);
    }

    /// <summary>In <see cref="Phase.Removal"/>. What is destroyed meanwhile goes too.</summary>
    public static void RemoveDestroyed()
    {
        // Goes by index because hooks can add to the list while it is worked through.
        for (var i = 0; i < Leaving.Count; i++)
            RemoveNow(Leaving[i]);
        Leaving.Clear();
    }

    /// <summary>Takes all objects of a scene together. What their hooks make meanwhile goes too, and makes nothing that lives.</summary>
    public static void Close(Scene scene)
    {
        // Works on an array, as removing the trees changes the scene's own list of roots.
        RemoveTrees([.. scene.Roots]);
        // From now on ShouldLive refuses new roots, so what the loop below finds was made by hooks
        // and can no longer wake.
        scene.IsOpen = false;
        while (scene.Roots.Count > 0)
            RemoveTrees([.. scene.Roots]);
    }

    /// <summary>
    /// Forgets all entries without calling any hook.
    /// </summary>
    public static void Restart()
    {
        Starting.Clear();
        FixedUpdates.Clear();
        Updates.Clear();
        LateUpdates.Clear();
        Leaving.Clear();
    }

    /// <summary>
    /// Asking the direct parent is enough, because MarkTree passes the state down from the top.
    /// Only a root depends on its scene.
    /// </summary>
    private static bool ShouldLive(SceneObject o) =>
        o.ActiveSelf && !o.IsDormant && (o.Transform.Parent is { } parent ? parent.Object.IsLive : o.Scene.IsOpen);

    private static void RemoveNow(EngineObject o)
    {
        if (o.IsDestroyed)
            return;

        switch (o)
        {
            case SceneObject sceneObject:
                RemoveTrees(new ReadOnlySpan<SceneObject>(ref sceneObject));
                break;
            case Component component:
                // Never taken back, so neither OnDisable nor OnDestroy can enable the component
                // again.
                component.IsHeld = true;
                Disable(component);
                End(component);
                component.Object.Components.Remove(component);
                component.IsDestroyed = true;
                break;
            case Asset asset:
                asset.Leave();
                break;
        }
    }

    /// <summary>Nothing is gone before all of it has heard that it goes, and services outlive the objects that use them.</summary>
    private static void RemoveTrees(ReadOnlySpan<SceneObject> roots)
    {
        // Being dormant as well keeps a root down even if a hook activates it again.
        foreach (var root in roots)
        {
            (root.ActiveSelf, root.IsDormant) = (false, true);
            PlaceChanged(root);
        }

        var components = TakeList();
        // Collected only after the OnDisable hooks, which may have added objects or moved some
        // elsewhere.
        foreach (var root in roots)
            Seal(root, components);
        foreach (var component in components)
            End(component);

        // Inner services may still need the outer ones. A scene's go with the scene, when all its objects are gone.
        for (var i = components.Count - 1; i >= 0; i--)
            if (components[i] is ObjectContext or ProjectContext)
                ((Context)components[i]).End();

        // Only the roots are detached, and only after the hooks, which can thus still look up to
        // their parents.
        foreach (var root in roots)
            root.Transform.Detach();
        // The transform stands for its object here, so that each object is marked by way of its
        // own.
        foreach (var component in components)
            if (component is Transform { Object: var o })
                MarkDestroyed(o);
        GiveBack(components);
    }

    /// <summary>Up to here a hook could still save a part of the tree, or add to it.</summary>
    private static void Seal(SceneObject o, List<Component> components)
    {
        // An object that is already being taken down is left out, so its OnDestroy is not called a
        // second time.
        if (o.IsEnding)
            return;

        o.IsEnding = true;
        // Outer components come before inner ones; the backward loop over contexts in RemoveTrees
        // relies on this.
        components.AddRange(o.Components);
        for (var i = 0; i < o.Transform.ChildCount; i++)
            Seal(o.Transform.Child(i).Object, components);
    }

    private static void MarkDestroyed(SceneObject o)
    {
        o.IsDestroyed = true;
        // Reads the object's present list, which includes components that were added after Seal
        // had collected.
        foreach (var component in o.Components)
            component.IsDestroyed = true;
    }

    private static void End(Component component)
    {
        // Only OnDestroy depends on having been created. Routines and listening are ended in any
        // case, since a component can listen without ever having been active.
        if (component.IsCreated)
            Call(component, Hook.Destroy);
        Routines.StopAll(component);
        component.StopListening();
    }

    private static void MarkTree(SceneObject o, bool isLive, List<Component> components)
    {
        o.IsLive = isLive;
        components.AddRange(o.Components);
        for (var i = 0; i < o.Transform.ChildCount; i++)
        {
            var child = o.Transform.Child(i).Object;
            // On the way up, a child that is switched off or dormant stays behind with all that is
            // below it. On the way down, only live children have anything to lose.
            if (isLive ? child.ActiveSelf && !child.IsDormant : child.IsLive)
                MarkTree(child, isLive, components);
        }
    }

    private static void Wake(Component component)
    {
        // Checked for each component, since hooks called earlier in the same batch may have
        // deactivated or destroyed it.
        if (!component.Object.IsLive || component.IsDestroyed)
            return;

        // Marked as created before the hook, so a nested Wake does not call OnCreate again. Being
        // held makes Enable refuse meanwhile, and the enabling follows below.
        if (!component.IsCreated)
        {
            (component.IsCreated, component.IsHeld) = (true, true);
            Call(component, Hook.Create);
            component.IsHeld = false;
        }

        if (component.Enabled)
            Enable(component);
    }

    private static void Enable(Component component)
    {
        // The object is asked again because OnCreate may have deactivated it.
        if (component.IsLive || component.IsHeld || !component.Object.IsLive || component.IsDestroyed)
            return;

        component.IsLive = true;
        // Must come before the entry is made: the first enabling gives ticket 1, and an entry with
        // the old 0 would be invalid from the start.
        component.Ticket++;
        // Queued before OnEnable, so components that this hook enables start after this one.
        if (component.Class.HasStart)
            Starting.Add(new Entry(component, component.Ticket));
        Canvases.Switched(component);
        Call(component, Hook.Enable);
    }

    private static void Disable(Component component)
    {
        // Pairs each OnDisable with an earlier OnEnable.
        if (!component.IsLive)
            return;

        component.IsLive = false;
        // Makes the entries in all lists invalid at once, without searching for them.
        component.Ticket++;
        Canvases.Switched(component);
        Call(component, Hook.Disable);
    }

    /// <summary>Calls the valid entries in their order and drops the others on the way.</summary>
    private static void CallAll(List<Entry> entries, Hook hook)
    {
        // Moves valid entries forward in place. With A, an outdated B, and C, A stays at 0, C
        // moves to 1, and the one entry from index 2 on is cut off.
        var kept = 0;
        for (var i = 0; i < entries.Count; i++)
        {
            var entry = entries[i];
            if (!entry.IsValid)
                continue;

            // Kept before the call; if the hook disables its own component, the next pass drops
            // the entry.
            entries[kept++] = entry;
            Call(entry.Component, hook);
        }
        entries.RemoveRange(kept, entries.Count - kept);
    }

    private static void Tell(Hook hook)
    {
        var components = TakeList();
        foreach (var scene in Scenes.All)
            foreach (var root in scene.Roots)
                root.CollectInChildren(components, inactive: false);
        // Everything is collected beforehand, so hooks may change scenes and trees. IsLive is
        // asked just before each call, because an earlier hook may have disabled the component.
        foreach (var component in components)
            if (component.IsLive && component.Class.HearsApp)
                Call(component, hook);
        GiveBack(components);
    }

    private static void Call(Component component, Hook hook)
    {
        // A fault ends only this hook: the loops go on with the next component, and flags set
        // before the call stay set.
        try
        {
            switch (hook)
            {
                case Hook.Create:
                    component.OnCreate();
                    break;
                case Hook.Enable:
                    component.OnEnable();
                    break;
                case Hook.Start:
                    component.OnStart();
                    break;
                case Hook.FixedUpdate:
                    component.OnFixedUpdate();
                    break;
                case Hook.Update:
                    component.OnUpdate();
                    break;
                case Hook.LateUpdate:
                    component.OnLateUpdate();
                    break;
                case Hook.Disable:
                    component.OnDisable();
                    break;
                case Hook.Destroy:
                    component.OnDestroy();
                    break;
                case Hook.FocusGained:
                    component.OnFocus(true);
                    break;
                case Hook.FocusLost:
                    component.OnFocus(false);
                    break;
                case Hook.Paused:
                    component.OnPause(true);
                    break;
                case Hook.Resumed:
                    component.OnPause(false);
                    break;
                case Hook.Quit:
                    component.OnQuit();
                    break;
            }
        }
        catch (Exception fault)
        {
            EngineLog.Write(fault, component);
        }
    }

    /// <summary>
    /// Whoever takes a list must give it back when done and not use it afterwards.
    /// </summary>
    private static List<Component> TakeList() => SpareLists.TryPop(out var list) ? list : [];

    private static void GiveBack(List<Component> list)
    {
        // Emptied before it is stored, so a spare list keeps no destroyed component in memory.
        list.Clear();
        SpareLists.Push(list);
    }
}
