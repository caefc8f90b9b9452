using System.Collections;
using Engine;

namespace Game;

/// <summary>Shows how far the content is built, opens its bundles and goes on to the first scene.</summary>
public sealed class CPreparationScreen : Component
{
    [Authored] private string firstScene = null!;
    [Authored] private SceneObject progress = null!;
    [Authored] private Image bar = null!;
    [Authored] private Label text = null!;

    /// <summary>Up to here nothing shows, because most times there is nothing to do.</summary>
    [Authored] private float secondsUntilShown = 0.5f;

    /// <summary>Takes the place of the first scene.</summary>
    public static string? Scene { get; set; }

    protected override void OnStart() => Run(Prepare());

    private IEnumerator Prepare()
    {
        var start = Time.RealNow;
        for (var shown = -1; !ContentPreparation.IsDone;)
        {
            progress.SetActive(Time.RealNow - start > secondsUntilShown);
            var percent = (int)(100 * ContentPreparation.Progress);
            if (percent != shown)
            {
                shown = percent;
                bar.FillAmount = ContentPreparation.Progress;
                text.Text = $"Painting, sculpting and composing: {percent} %";
            }
            yield return null;
        }
        ContentPreparation.TellFaults();

        Resources.Open();
        var openings = BundleIndex.Read(Folders.Bundles).Bundles
            .Where(bundle => bundle.Name != Resources.BundleName)
            .Select(bundle => Bundle.OpenFile(Path.Combine(Folders.Bundles, bundle.FileName), bundle.Checksum))
            .ToList();
        foreach (var opening in openings)
            yield return opening;
        Scenes.Load(Scene ?? firstScene);
    }
}
