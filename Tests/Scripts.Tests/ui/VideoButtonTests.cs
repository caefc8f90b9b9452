/*
 * Plays the video button of the gallery through clicks and compares the player's Hc balance before
 * and after the video. The gallery opens in a field initialiser, so it stands ready when the
 * constructor switches to the tab that the tests click in.
 */
using ServerData;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class VideoButtonTests : IDisposable
{
    /// <summary>Longer than a video and the flight of its reward.</summary>
    private const float Long = 8;

    private readonly TestGame gallery = TestGallery.Open();

    public VideoButtonTests() => gallery.Click("videosTab");

    private int Crystals => gallery.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.Hc);

    [Fact]
    public void A_video_pays_once_it_is_over_and_then_there_is_the_next()
    {
        for (var paid = 5; paid <= 10; paid += 5)
        {
            gallery.Click("watch");
            // Checked before time runs: the click alone pays nothing, so the balance is still 0 in
            // the first round and 5 in the second.
            Assert.Equal(paid - 5, Crystals);
            gallery.Run.Run(Long);
            Assert.Equal(paid, Crystals);
        }
    }

    [Fact]
    public void A_video_that_is_closed_early_pays_nothing_and_can_be_watched_again()
    {
        gallery.Click("watch");
        gallery.Click("VideoCard/close");
        // Waits as long as a full video takes, so that a late payment would be noticed.
        gallery.Run.Run(Long);
        Assert.Equal(0, Crystals);
        gallery.Click("watch");
        gallery.Run.Run(Long);
        Assert.Equal(5, Crystals);
    }

    [Fact]
    public void Players_without_adverts_are_paid_at_once()
    {
        gallery.Click("noAdverts");
        gallery.Run.Click("watch");
        gallery.Run.Step();
        Assert.Equal(5, Crystals);
    }

    public void Dispose() => gallery.Dispose();
}
