using System.Numerics;
using System.Text.RegularExpressions;
using Client;
using ContentBuilder;
using Engine;

namespace Scripts.Tests;

/// <summary>
/// The texts of the content as they stand in their folder, with figures, effects and pictures that show nothing. Fights run as
/// they do in the game, and nothing has to be built for them.
/// </summary>
internal sealed class BareContent : ContentSource
{
    private const string Texts = "Texts/Localizations";

    /// <summary>All that a fight needs, and nobody who starts one.</summary>
    private const string Camp = """
        <scene>
          <SceneContext><with.CampInstaller fight="Battle/Fight" place="@place"/></SceneContext>
          <CFightSceneController name="place" mapPartController="@self"><with.CMapPartController/></CFightSceneController>
        </scene>
        """;

    /// <summary>No place at all, for those who only want the game's services.</summary>
    private const string Nowhere = "<scene><SceneContext/></scene>";

    private const string NoMenus = """<ResultMenu name="menus" transitionScreen="@nothing" tutorialCurtain="@nothing" defeatTableHint="@nothing"><Image name="nothing"><with.Button/><with.CDefeatTableHint button="@nothing"/></Image>""";

    private static readonly short[] OneSecond = new short[8000];
    private static readonly byte[] PackedSecond = AudioClip.Pack(false, OneSecond);

    private readonly AudioMixer mixer = new("Music", "Sfx");
    private readonly ContentFolder folder = new(ContentBuild.ContentFolder!);
    private readonly Dictionary<string, string> own = new() { ["Scenes/Camp"] = Camp, ["Scenes/Nowhere"] = Nowhere };

    public BareContent()
    {
        foreach (var file in Directory.GetFiles(Path.Combine(ContentBuild.ContentFolder!, Texts)))
            own.Add($"{Texts}/{Path.GetFileNameWithoutExtension(file)}", File.ReadAllText(file));
        own.Add("Templates/Battle/Fight", folder.ReadText("Templates/Battle/Fight")
            .Replace("""<Battle.Menus name="menus">""", NoMenus).Replace("Battle.Menus", "ResultMenu")
            .Replace("<CurrencyBar", """<CurrencyBar active="false" """)
            .Replace("CQrFloatingTextController", "NoTexts"));
        foreach (var id in Enum.GetNames<ECharacterId>())
            own.Add($"Templates/Bare/Figures/{id}", $"""
                <CCharacterModel events="@self" poolId="@self"><with.CAnimatorEvents/><with.CModelPoolId id="{id}" toBePooled="@self" canReinit="true"/></CCharacterModel>
                """);
        foreach (var id in Enum.GetNames<EVisualEffectId>())
            own.Add($"Templates/Bare/Effects/{id}", $"""<CVisualEffect poolId="@self"><with.CVisualEffectPoolId id="{id}" toBePooled="@self" canReinit="true"/></CVisualEffect>""");
        foreach (var id in Enum.GetNames<EProjectileId>())
            own.Add($"Templates/Bare/Projectiles/{id}", $"""<CProjectile poolId="@self"><with.CProjectilePoolId id="{id}" toBePooled="@self" canReinit="true"/></CProjectile>""");
    }

    private static AudioClip Silence => new(1, OneSecond.Length, OneSecond.Length, () => PackedSecond);

    public override IEnumerable<string> TextNames => folder.TextNames.Except(own.Keys).Concat(own.Keys);

    public override string ReadText(string name) =>
        name == "Configs/Sounds" ? Sounds
        : name.StartsWith("Scenes/", StringComparison.Ordinal) && !own.ContainsKey(name) ? WithoutScenery(folder.ReadText(name))
        : own.GetValueOrDefault(name) ?? folder.ReadText(name);

    /// <summary>How sounds vary depends on when they were last heard, and would draw from the luck of the fighters.</summary>
    private string Sounds => Regex.Replace(folder.ReadText("Configs/Sounds"), " (pitch|volume|exclusiveTimeWindow)=\"[^\"]*\"", "");

    public override Asset? Find(Type type, string name) =>
        type == typeof(Sprite) ? new Sprite(name, Texture.White, new Rect(0, 0, 1, 1), default)
        : type == typeof(Texture) ? Texture.White
        : type == typeof(AnimatorController) ? Read(name)
        : type == typeof(AnimationClip) ? new AnimationClip(0, loops: false, [], bones: null)
        : type == typeof(AudioMixer) ? mixer
        : type == typeof(AudioClip) ? Silence
        : type == typeof(MixerGroup) ? mixer.Group(name[(name.IndexOf('/') + 1)..])
        : null;

    private static string WithoutScenery(string scene) => Regex.Replace(scene, " section[0-9].place=\"[^\"]*\"", "");

    /// <summary>Figures without a body do not move, but their states are there.</summary>
    private static AnimatorController? Read(string name) =>
        ContentElement.Parse(File.ReadAllText(Path.Combine(ContentBuild.ContentFolder!, "Animation", name + ".xml")), name, new ContentFaults()) is { } root
            ? AnimatorController.Parse(root, _ => null)
            : null;

    private sealed class CampInstaller : Installer
    {
        [Authored] private CFightController fight = null!;
        [Authored] private CFightSceneController place = null!;

        public override void InstallBindings()
        {
            Container.Bind<CFightSceneController>().Given(place);
            Container.Bind<CFightController>().As<CHud>().As<CPlayerController>().FromTemplate(fight);
        }
    }

    /// <summary>Fights run so much faster than texts that those would pile up.</summary>
    private sealed class NoTexts : CQrFloatingTextController
    {
        public override void Init()
        {
        }

        public override void AddText(EFloatingText textType, string text, Vector3 worldPosition, Sprite? icon)
        {
        }
    }
}
