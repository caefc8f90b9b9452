/*
 * Shows a hero in the scene of its faction, which is loaded beside the gallery's own. Opening the
 * menu or clicking a button calls Show; it keeps the scene if the faction's is already there, and
 * otherwise unloads the old one and lets Place run when the new one has loaded. Closing unloads
 * the scene, brings the backdrop back and opens the overview menu.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Shows heroes of all sizes in the scenes of their factions, and one inside of a picture.</summary>
public sealed class CGalleryHeroScenes : CMenu
{
    private const int Number = 1005, Overview = 1001;
    private const string PictureLayer = "Portrait";
    private const float DegreesPerSecond = 40;

    private CHeroConfigManager heroes = null!;
    private CFactionConfigManager factions = null!;
    private Animator? figure;
    private string? shownScene;
    private SceneLoad? loading;

    /// <summary>
    /// Runs parallel to buttons: entry i belongs to button i. It needs at least as many entries as
    /// there are buttons, and at least one, because opening shows the first.
    /// </summary>
    [Authored] private EHeroId[] shownHeroes = [];
    [Authored] private Button[] buttons = [];
    [Authored] private CModelRender picture = null!;
    [Authored] private Transform turntable = null!;

    private CGallery Gallery => Object.GetInParents<CGallery>()!;

    public override int GetMenuId() => Number;

    protected override void OnStart()
    {
        for (var i = 0; i < buttons.Length; i++)
        {
            // A local for each pass; a click that read i itself would find its value after the
            // loop.
            var hero = shownHeroes[i];
            buttons[i].Click.Add(() => Show(hero));
        }
        CUtils.SetLayerRecursively(turntable.Object, Layers.Index(PictureLayer));
    }

    protected override void OnUpdate() => turntable.Rotate(new System.Numerics.Vector3(0, DegreesPerSecond * Time.Delta, 0));

    protected override void MenuOpenStart()
    {
        base.MenuOpenStart();
        Gallery.ShowBackdrop(false);
        picture.SetActive(true);
        Show(shownHeroes[0]);
    }

    protected override void MenuCloseEnd()
    {
        base.MenuCloseEnd();
        picture.SetActive(false);
        Leave();
        Gallery.ShowBackdrop(true);
        manager.OpenMenu<CGalleryMenu>(Overview);
    }

    private void Show(EHeroId id)
    {
        // Clicks are dropped while a scene loads, so a second load cannot start before the first
        // is done.
        if (loading is { IsDone: false })
            return;

        var config = heroes.GetConfig(id)!;
        var scene = factions.GetConfig(config.Faction)!.HeroesMenuSceneId.ToString();
        // Heroes of one scene only exchange the figure and the camera's limits.
        if (scene == shownScene)
        {
            Place(config);
            return;
        }

        // Has to come before the new name is stored, because Leave unloads the scene named in
        // shownScene and then clears it.
        Leave();
        shownScene = scene;
        loading = Scenes.Load(scene, additive: true);
        loading.Completed.Add(() => Place(config));
    }

    private void Leave()
    {
        if (shownScene != null)
            Scenes.Unload(shownScene);
        shownScene = null;
    }

    private void Place(CHeroConfig config)
    {
        // There is no figure at the first call, and a former one may have gone with its scene.
        if (figure.Exists())
            Objects.Destroy(figure.Object);
        var name = config.ModelConfig.ModelPrefab.Object.FileName;
        // Taking the first holder throws if there is none, so the scene has to be loaded by now.
        figure = Objects.Copy(Content.Find<Animator>(name)!, Objects.FindAll<CHeroModelHolder>()[0].StandPoint);
        // Only the clip called Idle is replaced, by the one stored under the model's file name.
        figure.Controller = new AnimatorOverride(figure.Controller!) { ["Idle"] = Content.Find<AnimationClip>($"{name}/Idle") };
        var limits = config.HeroSceneCameraSettings;
        Objects.FindAll<CHeroSceneCameraController>()[0].SetupBoundaries(
            limits.MaxCameraHeight, limits.DefaultCameraHeight, limits.MinCameraZoom, limits.MaxCameraZoom, limits.DefaultCameraZoom, limits.CameraOffset);
    }

    private void Ctor(CHeroConfigManager heroes, CFactionConfigManager factions)
    {
        this.heroes = heroes;
        this.factions = factions;
    }
}
