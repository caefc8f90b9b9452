using System.Numerics;
using VornEngine;

namespace Engine;

/// <summary>Shows a place in its scene. Several of them may show the same place in sections, so that parts of a route can come and go.</summary>
public sealed class Scenery : Renderer, IEffectSource
{
    private static readonly List<Scenery> Shown = [];

    static Scenery() => StaticState.OnRestart(Shown.Clear);

    /// <summary>Set it before the object is active.</summary>
    [Authored]
    public Place? Place { get; set; }

    /// <summary>Which of the place's spots, from 0, this is the part around; -1 is all of it.</summary>
    [Authored]
    public int Section { get; set; } = -1;

    protected internal override void Collect(DrawList list)
    {
        if (Place == null)
            return;

        foreach (var (part, mesh, material, patches) in Place.Meshes)
        {
            if (list.ForShadow && (part is PlacePart.Ground or PlacePart.Sky))
                continue;
            if (part == PlacePart.Ground && !list.Wants(still: true) && Quality.Current.MovingShadows && Has(Middle(mesh)))
                list.AddChanged(mesh, material, patches);
            if (!list.Wants(IsStill(part, list.ForShadow)))
                continue;

            if (part == PlacePart.Sky)
                list.AddAlways(mesh, material);
            else if (Has(Middle(mesh)))
                list.Add(mesh, material, Matrix4x4.Identity, mesh.Bounds);
        }
    }

    /// <summary>What can be kept as it is from one picture to the next.</summary>
    private static bool IsStill(PlacePart part, bool forShadow) => part != PlacePart.Leaves || !Quality.Current.MovingLeaves || forShadow;

    private static float Middle(Mesh mesh) => (mesh.Bounds.Min.X + mesh.Bounds.Max.X) / 2;

    /// <summary>The halos of lamps and the drifting particles of the air.</summary>
    void IEffectSource.Draw(EffectBatch batch)
    {
        if (Place == null)
            return;

        var now = Time.Now + 30;    // the air is full of particles from the start
        for (var i = 0; i < Place.Halos.Length; i++)
        {
            var halo = Place.Halos[i];
            if (!Has(halo.At.X) || !batch.IsNear(halo.At))
                continue;

            var flicker = 0.9f + 0.1f * MathF.Sin(now * 7 + i * 2.1f) * MathF.Sin(now * 3.1f + i);
            batch.Billboard(EffectSprite.Soft, halo.At, halo.Size * 2, 0, new Vector4(halo.Light * (0.55f * flicker), 0));
        }
        foreach (var (effect, at) in Place.Air)
            if (Has(at.X) && batch.IsNear(at))
                effect.Draw(batch, Stage.At(at), now);
    }

    protected internal override void OnEnable()
    {
        base.OnEnable();
        EffectBatch.Sources.Insert(0, this);
        Shown.Add(this);
        Light(Place);
        SceneRenderer.StillVersion++;
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        EffectBatch.Sources.Remove(this);
        Shown.Remove(this);
        Light(Shown.Count > 0 ? Shown[^1].Place : null);
        SceneRenderer.StillVersion++;
    }

    /// <summary>Whoever still knows a part of the old scene keeps all of it, but must not keep the place: the next one needs its memory.</summary>
    protected internal override void OnDestroy() => Place = null;

    private static void Light(Place? place)
    {
        Surroundings.OfPlace = place?.Atmosphere;
        SceneLight.TakeBaked(place);
    }

    /// <summary>Whether something at this x belongs to the section: its spot is the nearest one.</summary>
    private bool Has(float x)
    {
        if (Section < 0)
            return true;

        var nearest = 0;
        for (var i = 1; i < Place!.Spots.Count; i++)
            if (MathF.Abs(Place.Spots[i] - x) < MathF.Abs(Place.Spots[nearest] - x))
                nearest = i;
        return nearest == Section;
    }
}
