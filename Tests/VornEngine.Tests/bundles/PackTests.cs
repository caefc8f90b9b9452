/*
 * Checks how a bundle is loaded from a store folder, or from a server as fallback. The test writes
 * a small bundle to one of the two places, runs the loader's Download on a scene object and, if
 * that does not fail, UnpackBundle, stepping the game until each is done. Then it compares the
 * result, the error code and the loaded state.
 */
using Engine;

namespace VornEngine.Tests;

[Collection("Engine")]
public sealed class PackTests : IDisposable
{
    private const string Version = "1.0";
    /// <summary>
    /// About 1.15 × 10^18 bytes, more than the drive has free, so the loader must report a lack of
    /// storage.
    /// </summary>
    private const long TooLarge = 1L << 60;

    private readonly LentFolders folders = new();
    private readonly GameRun game = Headless.Start();

    public void Dispose()
    {
        game.Dispose();
        folders.Dispose();
    }

    /// <summary>
    /// In the last case the server succeeds, but the store's error stays readable beside the result
    /// Done.
    /// </summary>
    [Theory]
    [InlineData(true, 1, false, EBundleLoadResult.Done, EPadError.NoError)]
    [InlineData(false, 1, false, EBundleLoadResult.NetworkError, EPadError.NetworkError)]
    [InlineData(true, TooLarge, false, EBundleLoadResult.NetworkError, EPadError.InsufficientStorage)]
    [InlineData(false, 1, true, EBundleLoadResult.Done, EPadError.NetworkError)]                        // the server has it
    public void What_the_store_cannot_bring_comes_from_the_server_or_tells_why_not(
        bool isInStore, long size, bool useFallback, EBundleLoadResult expected, EPadError expectedError)
    {
        Folders.Bundles = Path.Combine(Folders.Data, "Store");
        var server = Path.Combine(Folders.Data, "Server");
        using var bytes = new MemoryStream();
        BundleFile.Write(bytes, [("Configs", "Hero", [1])]);
        var folder = Directory.CreateDirectory(isInStore ? Folders.Bundles : Path.Combine(server, Version)).FullName;
        File.WriteAllBytes(Path.Combine(folder, "Hero.bundle"), bytes.ToArray());
        // Writing left the stream at its end; the checksum needs it from the start.
        bytes.Position = 0;
        var record = new BundleRecord(1, "Hero", BundleDelivery.Pack, new string('0', 32), BundleFile.ChecksumOf(bytes), size, [], []);
        var loader = new CLoadingBundlePad(new CBundleInfo(new CTestBundle(record, server)), new CLocalPacks(), useFallback);

        var host = new SceneObject("host").Add<Image>();
        var download = host.Run(loader.Download());
        game.RunUntil(() => download.IsDone, within: 5);
        if (!loader.Failed)
        {
            var unpacking = host.Run(loader.UnpackBundle());
            game.RunUntil(() => unpacking.IsDone, within: 5);
        }

        Assert.Equal((expected, expectedError), (loader.Result, loader.PadErrorCode));
        Assert.Equal(expected == EBundleLoadResult.Done, loader.BundleInfo.IsLoaded);
    }

    /// <summary>
    /// Gives a local folder as the server's address; the bundle lies in its subfolder for the
    /// version.
    /// </summary>
    private sealed class CTestBundle(BundleRecord record, string server) : CAssetBundleBase(record)
    {
        protected override string BundleServerUrl => server;
        protected override string GameVersion => Version;
    }
}
