using System.Collections;
using System.Numerics;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>
/// Shows a hero in the scene of its faction, behind the menu. However quickly one wish follows the other, the last hero is the
/// one who stays, and nothing of the others is left over.
/// </summary>
public sealed class CHeroStage : Component
{
    private const float AsideSeconds = 0.3f;
    private const float TurnSeconds = 0.25f;

    /// <summary>The hero can be seen now, though it may still be on its way.</summary>
    public readonly CEvent<CHero> OnHeroAppears = new();

    /// <summary>The hero stands in its place, or cannot be shown at all.</summary>
    public readonly CEvent<CHero> OnHeroSettled = new();

    private CPoolManager poolManager = null!;
    private CAnimationManager animationManager = null!;
    private CMenuAnimatorController animatorController = null!;
    private CSceneManager sceneManager = null!;
    private CBundleManager bundleManager = null!;

    private SWish wanted;

    /// <summary>The last wish that was taken care of, also if that hero could not be shown.</summary>
    private SWish settled;

    private CMenuAgent? heroAgent;
    private ESceneId currFactionSceneId;
    private Routine? work;

    /// <summary>Hides the change from one scene to the next.</summary>
    [Authored] private Image cover = null!;

    /// <summary>In seconds.</summary>
    [Authored] private float coverFadeDuration = 0.1f;

    [Authored] private CHeroLoadingView heroLoading = null!;

    /// <summary>How far the hero stands to the left, usually and beside a wide panel.</summary>
    [Authored] private float usualAside = 0.07f, wideAside = 0.23f;

    /// <summary>Heroes come running, not out of nothing.</summary>
    [Authored] private bool runsIn;

    private bool hasWideNeighbour;

    /// <summary>Tells where the hero stands. The loaded scene sets it.</summary>
    public CHeroModelHolder? ModelHolder { get; set; }

    /// <summary>Lets the player turn the hero. It comes and goes with the scene.</summary>
    public CHeroSceneCameraController? CameraController { get; set; }

    private float Aside => hasWideNeighbour ? wideAside : usualAside;

    public bool IsBusy => work is { IsDone: false };

    /// <summary>Nothing of any scene is left.</summary>
    public bool IsEmpty => !IsBusy && currFactionSceneId == ESceneId.None;

    public void Show(CHero hero) => Wish(new SWish(hero, hero.Faction.HeroesMenuSceneId));

    /// <summary>Shows a scene without a hero.</summary>
    public void ShowPlace(ESceneId scene) => Wish(new SWish(null, scene));

    /// <summary>Gives everything back.</summary>
    public void Leave()
    {
        Prepare();
        ReturnAgent();
        Wish(default);
    }

    /// <summary>Hides the empty stage until the first hero comes.</summary>
    public void Prepare()
    {
        Tweens.KillAll(cover);
        cover.SetAlpha(1);
    }

    /// <summary>Moves the hero out of the way of a wide panel, or back.</summary>
    public void MakeRoom(bool isWide)
    {
        hasWideNeighbour = isWide;
        CameraController?.SetAside(Aside, AsideSeconds);
    }

    public void PlaySpecialAnimation() => heroAgent?.SpecialIdle();

    public void PlayLevelUpAnimation() => heroAgent?.LevelUp();

    private void Ctor(
        CPoolManager poolManager, CAnimationManager animationManager, CMenuAnimatorController animatorController, CSceneManager sceneManager, CBundleManager bundleManager)
    {
        this.poolManager = poolManager;
        this.animationManager = animationManager;
        this.animatorController = animatorController;
        this.sceneManager = sceneManager;
        this.bundleManager = bundleManager;
    }

    private void Wish(SWish wish)
    {
        wanted = wish;
        if (!IsBusy)
            work = Run(FollowWishes());
    }

    private IEnumerator FollowWishes()
    {
        while (settled != wanted)
        {
            var wish = settled = wanted;
            if (heroAgent != null)
                yield return Dissolve(heroAgent);

            if (wanted.Scene != currFactionSceneId)
                yield return ChangeScene(wanted.Scene);

            if (wish.Hero is not { } hero || wish != wanted)
                continue;

            yield return heroLoading.LoadHero(hero.HeroConfig, () => Appear(hero));
            if (heroAgent == null && wish == wanted)
                OnHeroSettled.Invoke(hero);
        }
        if (wanted.Scene == ESceneId.None)
            ForgetModels();
    }

    private IEnumerator Dissolve(CMenuAgent agent)
    {
        // Not one frame later: dissolved for good, it is whole again.
        agent.Dissolve(ReturnAgent);

        // The menu may take it away before.
        while (heroAgent == agent)
            yield return null;
    }

    private IEnumerator ChangeScene(ESceneId next)
    {
        yield return FadeCover(1);
        if (currFactionSceneId != ESceneId.None)
        {
            var isGone = false;
            sceneManager.UnloadAdditiveScene(currFactionSceneId, () => isGone = true);
            yield return Wait.Until(() => isGone);
        }

        (currFactionSceneId, ModelHolder) = (next, null);
        if (next == ESceneId.None)
            yield break;

        var isThere = false;
        sceneManager.LoadAdditiveScene(next, setActive: false, () => isThere = true);
        yield return Wait.Until(() => isThere);
        if (wanted.Scene != ESceneId.None)
            Tweens.Fade(cover, 0, coverFadeDuration);
    }

    private IEnumerator FadeCover(float alpha)
    {
        Tweens.KillAll(cover);
        if (cover.Color.A == alpha)
            yield break;

        var isDone = false;
        Tweens.Fade(cover, alpha, coverFadeDuration).OnComplete(() => isDone = true);
        while (!isDone && wanted.Scene != ESceneId.None)
            yield return null;
    }

    /// <summary>Its content may have taken long to come, so somebody else may be wanted by now.</summary>
    private IEnumerator Appear(CHero hero)
    {
        if (hero != wanted.Hero || ModelHolder == null || heroAgent != null)
            yield break;

        poolManager.AddHeroToMenuPool(hero.HeroConfig);
        heroAgent = poolManager.Get<CMenuAgent>((int)EAgentId.MenuAgent)!;
        heroAgent.Setup(hero.ModelConfig, animatorController);
        heroAgent.Transform.SetParent(ModelHolder.StandPoint, keepWorld: false);
        heroAgent.Transform.LocalPosition = default;
        heroAgent.Transform.LocalRotation = Quaternion.Identity;
        var camera = hero.HeroSceneCameraSettings;
        CameraController?.SetupBoundaries(
            camera.MaxCameraHeight, camera.DefaultCameraHeight, camera.MinCameraZoom, camera.MaxCameraZoom, camera.DefaultCameraZoom, camera.CameraOffset);
        CameraController?.SetAside(Aside, 0);
        OnHeroAppears.Invoke(hero);
        if (runsIn)
        {
            heroAgent.Run(ModelHolder.SpawnPoint.Position, ModelHolder.StandPoint.Position, () => Arrive(hero));
            yield break;
        }
        heroAgent.Undissolve(heroAgent.SpecialIdle);
        OnHeroSettled.Invoke(hero);
    }

    /// <summary>It has run to its place and turns to the player.</summary>
    private void Arrive(CHero hero)
    {
        Tweens.Rotate(heroAgent!.Transform, Vector3.Zero, TurnSeconds, Turn.Local);
        OnHeroSettled.Invoke(hero);
    }

    private void ReturnAgent()
    {
        if (heroAgent != null)
            Tweens.KillAll(heroAgent.Transform);
        heroAgent?.ReturnToPool();
        heroAgent = null;
    }

    private void ForgetModels()
    {
        poolManager.ClearMenuModels();
        animationManager.ClearAnimations();
        bundleManager.UnloadHeroes();
    }

    /// <summary>Nobody, nowhere by default.</summary>
    private readonly record struct SWish(CHero? Hero, ESceneId Scene);
}
