/*
 * Follows registered members with spheres and passes each change of their visibility on to them.
 * Init must come first: it binds the camera and fills the stack of free indexes. A member then
 * holds one index, shared by dbByIndexes, spheres and the visibility group, until it is
 * unregistered or Init runs again. OnLateUpdate refreshes the spheres of those that move.
 */
using System.Numerics;
using Engine;

namespace VornEngine;

/// <summary>Something that wants to know whether the player can see it.</summary>
public interface IIHaveCullingGroup
{
    Vector3 Position { get; }
    float Radius { get; }

    /// <summary>It moves.</summary>
    bool UpdatePosition { get; }

    void OnStateChange(bool visible);
}

/// <summary>Tells its members when they come into the picture and when they leave it.</summary>
public sealed class CCullingGroupApi : Component
{
    public const int MAX_SPHERES_COUNT = 500;

    private readonly Dictionary<IIHaveCullingGroup, int> db = [];
    private readonly IIHaveCullingGroup?[] dbByIndexes = new IIHaveCullingGroup?[MAX_SPHERES_COUNT];
    private readonly BoundingSphere[] spheres = new BoundingSphere[MAX_SPHERES_COUNT];
    private readonly Stack<int> freeIndexes = new();
    private VisibilityGroup? cullingGroup;

    public void Init(Camera pCam)
    {
        cullingGroup?.Dispose();
        cullingGroup = new VisibilityGroup { Camera = pCam, Changed = OnStateChange };
        cullingGroup.SetSpheres(spheres);
        cullingGroup.Count = 0;
        db.Clear();
        freeIndexes.Clear();
        // Pushed from the top down, so that 0 is taken first and the counted range stays short.
        for (var i = MAX_SPHERES_COUNT - 1; i >= 0; i--)
            freeIndexes.Push(i);
    }

    public void RegisterCullingGroup(IIHaveCullingGroup pOwner)
    {
        if (db.ContainsKey(pOwner))
            return;

        // Before Init the stack is empty too, so registering is refused then as well.
        if (!freeIndexes.TryPop(out var index))
        {
            EngineLog.Write(LogType.Error, "No free culling groups indexes left");
            return;
        }

        db.Add(pOwner, index);
        dbByIndexes[index] = pOwner;
        Place(index);
        CountSpheres();
    }

    public void UnregisterCullingGroup(IIHaveCullingGroup pOwner)
    {
        if (!db.Remove(pOwner, out var index))
            return;

        dbByIndexes[index] = null;
        freeIndexes.Push(index);
        // With members at 0, 1 and 2, removing 1 leaves the count at 3; removing 2 next brings it
        // down to 1.
        CountSpheres();
    }

    /// <summary>
    /// Someone who is not registered counts as not visible.
    /// </summary>
    public bool IsVisible(IIHaveCullingGroup pGroup) => db.TryGetValue(pGroup, out var index) && cullingGroup!.IsVisible(index);

    protected override void OnLateUpdate()
    {
        // The others keep the position and radius that they had when they registered.
        foreach (var (owner, index) in db)
            if (owner.UpdatePosition)
                Place(index);
    }

    protected override void OnDestroy() => cullingGroup?.Dispose();

    private void Place(int index) => spheres[index] = new BoundingSphere(dbByIndexes[index]!.Position, dbByIndexes[index]!.Radius);

    /// <summary>Members keep their spheres, so those that are free in between are counted too.</summary>
    private void CountSpheres() => cullingGroup!.Count = Array.FindLastIndex(dbByIndexes, owner => owner != null) + 1;

    /// <summary>
    /// A slot that has been freed has no owner to tell.
    /// </summary>
    private void OnStateChange(int index, bool visible) => dbByIndexes[index]?.OnStateChange(visible);
}
