/*
 * Draws the lens reflections of a sun straight into the picture that Apply is given. Init has to
 * run first, as it makes the material and a mesh for each kind of reflection in use; before that,
 * and after DoDestroy, Apply draws nothing. Apply asks the provider for camera and sun, Project
 * turns them into one SPostProcessFlareProjection, and each mesh is updated with it and drawn.
 * Alpha and scale live on between frames and follow their targets, so a second call of Project in
 * a frame would speed up the fade.
 */
using System.Numerics;
using Engine;

namespace VornEngine;

/// <summary>
/// Reflections of the sun in the lens. They lie on the line from the sun through the middle of the picture, and fade when
/// the sun leaves the picture or something hides it.
/// </summary>
public sealed class CPostProcessFlare : CPostProcessBase
{
    private const float FarthestVisible = 3.25f, MostVisibility = 8;
    private const float ScaleSpeed = 10;

    /// <summary>The quads lie this far behind the near plane.</summary>
    private const float BehindNearPlane = 0.1f;

    private static readonly int ViewProjection = Shader.Id("viewProjection");

    [Authored] private CPostProcessFlareAtlas atlas = null!;
    [Authored] private CPostProcessFlareSetup setup = null!;

    private IPostProcessFlareProvider provider = new CPostProcessFlareProvider();
    private CPostProcessFlareMesh[]? meshes;
    private Material? material;
    private float targetAlpha, currentAlpha, targetScale, currentScale;
    private float collisionAlpha = 1;

    public CPostProcessFlareAtlas Atlas => atlas;
    public CPostProcessFlareSetup Setup => setup;

    /// <summary>How far the sun is from the middle of the picture: 1 at its edge.</summary>
    public static float ComputeScreenDelta(Vector3 viewportPoint) => 2 * MathF.Max(MathF.Abs(viewportPoint.X - 0.5f), MathF.Abs(viewportPoint.Y - 0.5f));

    /// <summary>
    /// The var pattern matches every value and only names the delta, so the 0 is never taken. A sun
    /// at viewport (1.5, 0.5) has delta 2 and gives 4.
    /// </summary>
    public static float ComputeScreenVisibility(Vector3 viewportPoint) => ComputeScreenDelta(viewportPoint) is var delta ? delta * delta : 0;

    /// <summary>Elements grow while the sun crosses the edge of the picture.</summary>
    public static float ComputeVariableScale(Vector3 viewportPoint, float multiplier) =>
        ComputeScreenDelta(viewportPoint) is var delta ? 1 + 8 * multiplier / (64 * (1 - delta) * (1 - delta) + 8) : 1;

    public void SetProvider(IPostProcessFlareProvider provider) => this.provider = provider;

    public override void Init(CPostProcessStack stack)
    {
        base.Init(stack);
        material ??= MakeMaterial("Hidden/VornGames/Flare");
        // A kind without elements gets no mesh. The values come in rising order, so the additive
        // mesh is drawn before the alpha-blended one.
        meshes = [.. Enum.GetValues<EPostProcessFlareType>().Where(type => setup.GetElements(type).Length > 0).Select(type => new CPostProcessFlareMesh(this, type))];
        collisionAlpha = 1;
    }

    public override RenderTexture? Apply(RenderTexture input)
    {
        if (provider.GetRenderingCamera() is not { } camera)
        {
            EngineLog.Write(LogType.Error, "Flare Error - Unknown camera", this);
            return null;
        }
        // Some places have no sun.
        var sun = provider.GetSunPosition();
        if (sun == Vector3.Zero || material?.CanDraw() != true || meshes == null)
            return null;

        var projection = Project(camera, sun);
        // The colours stay, because the quads are drawn over the picture itself; so there is no
        // new texture to return.
        CGraphics.SetActiveRenderTextureAndClear(input, clearTarget: false, clearDepth: true);
        Shader.Globals.Set(ViewProjection, camera.View * camera.Projection);
        // With row vectors the left matrix works first: the quads turn to face the camera, then
        // move to the sun.
        var facing = Matrix4x4.CreateFromQuaternion(Rotations.Look(-camera.Transform.Forward, camera.Transform.Up)) * Matrix4x4.CreateTranslation(sun);
        foreach (var mesh in meshes)
        {
            mesh.Update(projection);
            material.SetTexture(CGraphics.mainTex, atlas.Texture);
            material.Use((int)mesh.Type);
            Draw.Mesh(mesh.Mesh, facing);
        }
        return null;
    }

    /// <summary>0 when something stands between the sun and the camera. It looks only in every other frame.</summary>
    public float ComputeCollisionAlpha(Vector3 sun, Vector3 cameraPosition)
    {
        // On even frames, or with an empty mask, the last answer stands.
        if (setup.CollisionMask != 0 && Time.Frame % 2 == 1)
            collisionAlpha = Rays.Cast(new Ray(sun, cameraPosition - sun), float.MaxValue, setup.CollisionMask, out _) ? 0 : 1;
        return collisionAlpha;
    }

    private SPostProcessFlareProjection Project(Camera camera, Vector3 sun)
    {
        var at = camera.WorldToViewport(sun);
        float dx = at.X - 0.5f, dy = at.Y - 0.5f;
        var visibility = MathF.Min(ComputeScreenVisibility(at), MostVisibility);
        var eye = camera.Transform;
        // A visibility of 3.25 is a screen delta of about 1.8; farther out no ray is cast.
        targetAlpha = visibility < FarthestVisible ? ComputeCollisionAlpha(sun, eye.Position) : 0;
        // The clamp keeps a long frame from going past the target. With speed 5 and 0.02 seconds,
        // a tenth of the gap closes.
        currentAlpha += (targetAlpha - currentAlpha) * Math.Clamp(Time.Delta * setup.FadeUpdateSpeed, 0, 1);
        targetScale = ComputeVariableScale(at, setup.EdgeScaleMultiplier);
        currentScale += (targetScale - currentScale) * Math.Clamp(Time.Delta * ScaleSpeed, 0, 1);

        var near = camera.Near + BehindNearPlane;
        // FieldOfView is in degrees, and dividing by 360 halves it as well: 60 degrees give 2 *
        // near * tan(30 degrees), about 1.15 * near.
        var height = 2 * near * MathF.Tan(camera.FieldOfView * MathF.PI / 360);
        // The factor on Alpha is 1 up to visibility 2 and 0 from 3 on, so the flare is gone before
        // its target drops at 3.25. SphericalAlpha is 0 close to the middle, where a small step of
        // the sun swings its angle widely, and 1 from about 0.1 on. With dx 0 and dy above 0,
        // SphericalDelta is a full turn, which looks like none.
        return new SPostProcessFlareProjection
        {
            RotationSun = Quaternion.Inverse(Rotations.Look(-eye.Forward, eye.Up)),
            RotationCamera = Rotations.Look(eye.Forward),
            Projection = Engine.Vector.Normalized(eye.Position + eye.Forward * near - sun),
            Distortion = new Vector3(-2 * dx * height * camera.Aspect, -2 * dy * height, 0),
            Tint = setup.GlobalTint,
            SphericalDelta = 2 * MathF.PI - (MathF.Atan2(dy, dx) - MathF.PI / 2),
            SphericalAlpha = Math.Clamp(10 * visibility - 0.02f, 0, 1),
            SunDistance = Vector3.Distance(eye.Position, sun) - near,
            Alpha = Math.Clamp(3 - visibility, 0, 1) * currentAlpha,
            Scale = currentScale * setup.GlobalScale,
        };
    }

    protected override void DoDestroy()
    {
        Objects.Destroy(material);
        material = null;
        foreach (var mesh in meshes ?? [])
            mesh.Destroy();
        meshes = null;
    }
}
