using System.Collections;
using Client;
using Engine;

namespace Game;

/// <summary>Shows how far the content is built, opens the bundles that have come with it and goes on to the first scene. It tells the player what is in the way.</summary>
public sealed class CPreparationScreen : Component
{
    private const float SecondsBetweenTries = 1;
    private const float SecondsToRead = 5;

    /// <summary>Up to here nothing shows, because most times there is nothing to do.</summary>
    private const float SecondsUntilShown = 0.5f;

    [Authored] private string firstScene = null!;

    /// <summary>Gets the game's picture.</summary>
    [Authored] private RectTransform titlePlace = null!;

    /// <summary>Shows where there is no picture yet.</summary>
    [Authored] private SceneObject plainName = null!;

    [Authored] private SceneObject progress = null!;
    [Authored] private Image bar = null!;
    [Authored] private Label text = null!;
    [Authored] private Label hindrance = null!;

    /// <summary>Lets the hindrance be read over the picture.</summary>
    [Authored] private SceneObject veil = null!;

    private IReadOnlyList<BundleRecord> bundles = [];
    private List<BundleRecord> damaged = [];

    /// <summary>Takes the place of the first scene.</summary>
    public static string? Scene { get; set; }

    private string MissingParts
    {
        get
        {
            var files = damaged.Select(bundle => bundle.FileName).DefaultIfEmpty(BundleIndex.FileName);
            return $"Parts of the game are damaged or missing: {string.Join(", ", files)}\nPlease install it again.";
        }
    }

    protected override void OnStart()
    {
        TryShowTitle();
        Run(Prepare());
    }

    private void TryShowTitle()
    {
        Resources.Open();
        if (!plainName.ActiveSelf || Content.Find<CSplash>("Title") is not { } title)
            return;

        Objects.Copy(title, titlePlace);
        plainName.SetActive(false);
        if (Resources.Load<Sprite>("Title/Icon") is { } icon)
            App.SetIcon(icon);
    }

    private IEnumerator Prepare()
    {
        while (PlayerFolder.WhatHindersPlaying() is { } hindrance)
        {
            Tell(hindrance);
            yield return Wait.RealSeconds(SecondsBetweenTries);
        }
        Tell("");

        yield return BuildContent();
        yield return OpenBundles();
        if (damaged.Count > 0 && ContentPreparation.TryRepair(damaged))
        {
            yield return BuildContent();
            yield return OpenBundles();
        }

        if (damaged.Count > 0)
        {
            Tell(MissingParts);
            if (damaged.Exists(IsNeeded))
                yield break;
            yield return Wait.RealSeconds(SecondsToRead);
        }

        // This object goes with its scene. The routine goes on only if there is no scene of that name.
        if (Scene != null)
            yield return Scenes.Load(Scene);
        ContentPreparation.BeginRest();
        CloseBundles();
        yield return Scenes.Load(firstScene);
        Tell(MissingParts);
    }

    private IEnumerator BuildContent()
    {
        var start = Time.RealNow;
        for (var shown = -1; !ContentPreparation.IsDone;)
        {
            TryShowTitle();
            Tell(BundleProgress.Hindrance ?? "");
            progress.SetActive(Time.RealNow - start > SecondsUntilShown);
            var percent = ContentPreparation.Percent;
            if (percent != shown)
            {
                shown = percent;
                bar.FillAmount = percent / 100f;
                text.Text = $"Painting, sculpting and composing: {percent} %";
            }
            if (progress.ActiveSelf)
                App.SpareProcessor();
            yield return null;
        }
        Tell("");
        progress.SetActive(false);
        ContentPreparation.TellFaults();

        // Painting and sculpting leave more behind than the game itself needs.
        if (ContentPreparation.HasBuilt)
            yield return Assets.ReleaseUnused();
    }

    private IEnumerator OpenBundles()
    {
        Resources.Refresh();
        bundles = BundleIndex.Read(Folders.Bundles).Bundles;
        var openings = bundles
            .Where(bundle => bundle.Delivery == BundleDelivery.Local && !Bundle.Loaded.Any(open => open.Name == bundle.Name))
            .Select(bundle => (Record: bundle, Opening: Bundle.OpenFile(Path.Combine(Folders.Bundles, bundle.FileName), bundle.Checksum)))
            .ToList();
        // One after the other they would take a frame each.
        yield return Wait.Until(() => openings.TrueForAll(bundle => bundle.Opening.IsDone));
        damaged = [.. openings.Where(bundle => bundle.Opening.Bundle == null).Select(bundle => bundle.Record)];
    }

    /// <summary>The files are whole. The game opens each of them when it needs it.</summary>
    private static void CloseBundles()
    {
        foreach (var bundle in Bundle.Loaded.Where(bundle => bundle.Name != Resources.BundleName).ToList())
            bundle.Unload(withObjects: false);
    }

    /// <summary>Other bundles are asked for by name, such as those of single heroes. The game goes on without them.</summary>
    private bool IsNeeded(BundleRecord bundle) => bundle.Scenes.Length > 0 || bundles.Any(other => other.Dependencies.Contains(bundle.Id));

    private void Tell(string what)
    {
        if (hindrance.Text == what)
            return;

        hindrance.Text = what;
        veil.SetActive(what.Length > 0);
        if (what.Length > 0)
            EngineLog.Write(LogType.Warning, what.Replace('\n', ' '));
    }
}
