using System.Globalization;
using Engine;
using VornEngine;

namespace Client;

/// <summary>The body of a fighter, its voice, and the points where others meet it.</summary>
public class CCharacterModel : Component, IPoolable
{
    private const float DissolveDuration = 0.3f;
    private const string DissolveOn = "_DISSOLVE_ON";
    private const string DissolveOff = "_DISSOLVE_OFF";

    private static readonly int DissolveStartTimeId = Shader.Id("_DissolveStartTime");
    private static readonly int DissolveDurationId = Shader.Id("_DissolveDuration");

    [Authored] private SkinnedRenderer[] skinnedMeshRenderers = [];

    /// <summary>Only throw the figure's shadow.</summary>
    [Authored] private SkinnedRenderer[] shadowSkinnedMeshRenderers = [];

    [Authored] private Animator? animator;
    [Authored] private CAnimatorEvents events = null!;
    [Authored] private CModelPoolId poolId = null!;

    /// <summary>Clips may leave these somewhere else. The next fighter gets them back in their places.</summary>
    [Authored] private Transform[] rebindingTransforms = [];

    /// <summary>Above the head.</summary>
    [Authored] private Transform? heroBarPosition;

    [Authored] private Transform? projectileStartPoint;
    [Authored] private Transform? projectileTargetPoint;

    /// <summary>What the weapon leaves behind in the air.</summary>
    [Authored] private SceneObject[] trails = [];

    /// <summary>Where the arrow points that shows the player whom to click.</summary>
    [Authored] private Transform? clickPointOverride;

    [Authored] private SceneObject[] activateOnTaunt = [];
    [Authored] private SceneObject[] activateOnDeath = [];

    private CAudioController audioController = null!;
    private System.Numerics.Vector3[] originalPositions = [];
    private Collider[] colliders = [];

    /// <summary>None for a figure that stands still.</summary>
    public Animator? Animator => animator;

    public CAnimatorEvents Events => events;
    public CAnimationGroupConfig? AnimationGroup { get; set; }

    /// <summary>The sounds of its movements, each by the movement's name and its number there.</summary>
    public Dictionary<string, CAudioClipConfig> AnimationAudios { get; } = [];

    /// <summary>The movement whose sounds are heard now.</summary>
    public string AudioPreset { get; set; } = "";

    /// <summary>It holds the first pose of its taunt.</summary>
    public bool TauntPrepared { get; set; }

    /// <summary>By which its run is faster than the game.</summary>
    public float RunMultiplicator { get; set; } = 1;

    public Transform HeroBarTransform => heroBarPosition ?? Transform;
    public Transform ProjectileStartPoint => projectileStartPoint ?? Transform;
    public Transform ProjectileTargetPoint => projectileTargetPoint ?? Transform;
    public Transform? ClickPointOverride => clickPointOverride;

    private void Ctor(CAudioController audioController) => this.audioController = audioController;

    public virtual void OnPoolInit()
    {
        colliders = Object.GetAllInChildren<Collider>(inactive: true);
        originalPositions = Array.ConvertAll(rebindingTransforms, bone => bone.LocalPosition);
        foreach (var renderer in skinnedMeshRenderers)
        {
            renderer.SharedMaterial?.Shader.WarmUp(DissolveOn);
            renderer.SharedMaterial?.Shader.WarmUp(DissolveOff);
        }
    }

    public virtual void OnGetFromPool()
    {
        SetCollidersActive(true);
        SetAlternative(false);
        SetTrailsActive(false);
        events.PlayAudio.AddListener(PlayAudio);
    }

    public virtual void OnReturnToPool()
    {
        events.PlayAudio.RemoveListener(PlayAudio);
        animator?.Enabled = false;
        for (var i = 0; i < rebindingTransforms.Length; i++)
            rebindingTransforms[i].LocalPosition = originalPositions[i];
        animator?.Enabled = true;
    }

    /// <summary>Shows the second form of a boss, or the first one again.</summary>
    public virtual void SetAlternative(bool isAlternative)
    {
    }

    /// <summary>Forgets what the last fighter has left on it.</summary>
    public void Reset()
    {
        SetDissolveDuration(DissolveDuration);
        Dissolve(false);
        Undissolve(false);
        AnimationAudios.Clear();
        SetTauntActive(false);
        SetDeathActive(false);
        TauntPrepared = false;
    }

    /// <summary>Begins to crumble. Off shows it whole again.</summary>
    public void Dissolve(bool isOn) => SetDissolve(DissolveOn, isOn);

    /// <summary>Begins to come back out of nothing.</summary>
    public void Undissolve(bool isOn) => SetDissolve(DissolveOff, isOn);

    public void SetDissolveDuration(float seconds)
    {
        foreach (var renderer in skinnedMeshRenderers)
            renderer.Material.SetFloat(DissolveDurationId, seconds);
        foreach (var renderer in shadowSkinnedMeshRenderers)
            renderer.Material.SetFloat(DissolveDurationId, seconds);
    }

    public void SetCollidersActive(bool isActive)
    {
        foreach (var collider in colliders)
            collider.Enabled = isActive;
    }

    public void SetTrailsActive(bool isActive) => SetActive(trails, isActive);

    public void SetTauntActive(bool isActive) => SetActive(activateOnTaunt, isActive);

    public void SetDeathActive(bool isActive) => SetActive(activateOnDeath, isActive);

    public void Death() => SetDeathActive(true);

    public void Taunt() => SetTauntActive(true);

    /// <summary>A movement without a sound of that number stays silent.</summary>
    public void PlayAudio(int index)
    {
        if (AnimationAudios.TryGetValue(AudioPreset + index.ToString(CultureInfo.InvariantCulture), out var audio))
            audioController.PlayClip(audio);
    }

    public void ReturnToPool() => poolId.ReturnToPool(true);

    private static void SetActive(SceneObject[] objects, bool isActive)
    {
        foreach (var o in objects)
            o.SetActive(isActive);
    }

    private void SetDissolve(string keyword, bool isOn)
    {
        foreach (var renderer in skinnedMeshRenderers)
            SetDissolve(renderer.Material, keyword, isOn);
        foreach (var renderer in shadowSkinnedMeshRenderers)
            SetDissolve(renderer.Material, keyword, isOn);
    }

    private static void SetDissolve(Material material, string keyword, bool isOn)
    {
        if (isOn)
            material.SetFloat(DissolveStartTimeId, Time.SceneNow);
        material.SetKeyword(keyword, isOn);
    }
}
