/*
 * Drives asset bundles through a headless game: writing them, opening them from disk, web or
 * cache, loading assets at once or in the background, and unloading. Most tests write a small
 * bundle into a temporary folder with Write, open it through Open, Bundle or Fetch, step the game
 * and then look at the outcome. NoteKind gives them a plain text asset whose content shows which
 * thread prepared it. Cache folder, registered kind and running game are shared state of the
 * engine, so the constructor sets them up and Dispose puts the folders back.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Text;

namespace Engine.Tests;

/// <summary>
/// xUnit makes a new instance for each test case, so folder, cache and game start afresh. The
/// shared collection keeps these tests from running beside others of the same collection, which
/// matters because Folders and AssetKind are static.
/// </summary>
[Collection("Engine")]
public sealed class BundleTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("bundles").FullName;
    /// <summary>
    /// Field initializers run before the constructor body, so this holds the cache folder as it was
    /// before the redirection.
    /// </summary>
    private readonly string usualCache = Folders.Cache;
    private readonly GameRun game = Headless.Start();

    public BundleTests()
    {
        Folders.Cache = Path.Combine(folder, "cache");
        // The kind remembers the thread that builds the test, which also steps the game. Prepare
        // compares with it to tell a load on the spot from one in the background.
        AssetKind.Register(new NoteKind(Environment.CurrentManagedThreadId));
    }

    public void Dispose()
    {
        // The game ends first, while the folder it may still read from exists. The folder can be
        // deleted only when no bundle in it is held open.
        game.Dispose();
        Folders.Cache = usualCache;
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Assets_are_made_once_with_the_parts_they_name_in_any_bundle()
    {
        Open("Core", ("Note", "Common/End", "the end"));
        var bundle = Open("Heroes", ("Note", "Yeti", "I am big >Common/End"), ("Note", "Yeti/Idle", "yawn"), ("Menus", "Yeti", "<Image/>"));

        var yeti = bundle.Load<Note>("yeti");

        Assert.Equal("I am big the end", yeti!.Text);
        // Spelling with other capitals gives the same object, and so does the search over all open
        // bundles.
        Assert.Same(yeti, bundle.Load<Note>("Yeti"));
        Assert.Same(yeti, Content.Find<Note>("Yeti"));
        // A name counts together with its type: Yeti exists as a note and as a menu, but not as a
        // texture. The short name Idle is not enough for Yeti/Idle.
        Assert.Null(bundle.Load<Texture>("Yeti"));
        Assert.Null(bundle.Load<Note>("Idle"));
        Assert.NotNull(bundle.Load<Image>("Yeti"));
    }

    [Fact]
    public void An_asset_loads_while_the_game_goes_on()
    {
        var bundle = Open("Heroes", ("Note", "Yeti", "big"));

        var load = bundle.LoadAsync<Note>("Yeti");
        // Even a quick load may not be finished before the next frame, so callers can rely on
        // having time to attach themselves to it.
        Assert.False(load.IsDone);
        game.Step();

        // The suffix comes from Prepare and appears when it ran on a thread other than the game's.
        Assert.Equal("big, prepared by a worker", load.Asset!.Text);
    }

    [Fact]
    public void Whoever_waits_for_an_asset_goes_on_when_it_is_broken_or_its_bundle_closed()
    {
        var bundle = Open("Heroes", ("Note", "Yeti", "big"), ("Note", "Ghost", NoteKind.Broken));
        // The expected log line is announced before the step that produces it. The missing asset
        // ends with null too, but no line is expected for it.
        game.Expect("Note 'Ghost' of the bundle Heroes cannot be read: broken");
        var broken = bundle.LoadAsync<Note>("Ghost");
        var missing = bundle.LoadAsync<Note>("Nobody");
        game.Step();
        Assert.Equal((true, null, true, null), (broken.IsDone, broken.Asset, missing.IsDone, missing.Asset));

        var late = bundle.LoadAsync<Note>("Yeti");
        // Unload comes while the load is still pending. The load must end with null, or whoever
        // waits for it would wait forever.
        bundle.Unload(withObjects: true);
        game.Step();
        Assert.Equal((true, null), (late.IsDone, late.Asset));
    }

    [Fact]
    public void A_bundle_opens_once()
    {
        var (path, checksum) = Write("Heroes", ("Note", "Yeti", "big"));
        // Both openings are begun before a step, so the second meets one that is still under way,
        // not a finished bundle.
        game.Expect("the bundle Heroes does not open: it is open already");
        var (first, second) = (Bundle.OpenFile(path, checksum), Bundle.OpenFile(path, checksum));
        game.Step();

        Assert.True(first.IsDone && second.IsDone);
        // Exactly one of the two gets the bundle, and the test leaves open which.
        Assert.Single([first.Bundle, second.Bundle], bundle => bundle != null);
        Assert.Equal("big", Content.Find<Note>("Yeti")!.Text);
    }

    [Fact]
    public void Two_threads_begin_to_read_a_bundle_at_the_same_moment()
    {
        var (path, checksum) = Write("Heroes", ("Note", "Yeti", string.Concat(Enumerable.Range(0, 1000))));
        // A first read can happen just once per opened file, so 500 separate openings of the same
        // bundle give 500 chances for the two threads to collide.
        var files = Enumerable.Range(0, 500).Select(_ => BundleFile.Open(path, checksum)).ToList();
        var (ready, faults) = (0, new ConcurrentBag<Exception?>());
        Parallel.Invoke(Read, Read);
        files.ForEach(file => file.Dispose());
        // Record.Exception gives null for a read without trouble. The 1000 results therefore
        // shrink to a single null, and a different entry would show up beside it.
        Assert.Equal([null], faults.Distinct());

        void Read()
        {
            for (var i = 0; i < files.Count; i++)
            {
                // A meeting point for each round: both threads add one and spin until the count is
                // 2 * (i + 1), so 2 for the first file and 4 for the second. They then read the
                // same file together. Each needs the other to arrive, so both must be running at
                // once.
                Interlocked.Increment(ref ready);
                while (Volatile.Read(ref ready) < 2 * (i + 1))
                    Thread.SpinWait(1);
                // Exceptions are collected instead of thrown, because a thread that left the loop
                // would keep the other one spinning.
                faults.Add(Record.Exception(() => files[i].Read(files[i].Entries[0])));
            }
        }
    }

    [Fact]
    public void What_is_built_while_the_game_starts_is_used_at_once()
    {
        // The bundle folder is static and Dispose does not restore it, so this test does so
        // itself, even after a failed assertion.
        var usualBundles = Folders.Bundles;
        Folders.Bundles = folder;
        try
        {
            Give("old");
            Resources.Refresh();
            Assert.Equal("old", Resources.Load<Note>("Title")!.Text);

            // The old bundle is still open here. Refresh has to notice the new checksum in the
            // index and let go of the note it made before.
            Give("new");
            Resources.Refresh();
            Assert.Equal("new", Resources.Load<Note>("Title")!.Text);
        }
        finally
        {
            Folders.Bundles = usualBundles;
        }

        // Another file takes the place of the open one, as the content builder does it.
        void Give(string text)
        {
            // Written under another name first and then moved, since creating the file in place
            // would cut off the one being read. The index follows last, so the checksum it names
            // belongs to a file already there.
            var (path, checksum) = Write("Next", ("Note", "Title", text));
            File.Move(path, Path.Combine(folder, Resources.BundleName + BundleRecord.Ending), overwrite: true);
            new BundleIndex([new BundleRecord(0, Resources.BundleName, BundleDelivery.Local, "", checksum, 0, [], [])]).Write(folder);
        }
    }

    [Fact]
    public void Assets_that_nobody_uses_are_released_and_made_anew()
    {
        var bundle = Open("Heroes", ("Note", "Yeti", "big"), ("Note", "Imp", "small"));
        // This local is used again after the release, which keeps Yeti reachable. Imp is made in a
        // method of its own, so just its number comes back and no reference remains here.
        var used = bundle.Load<Note>("Yeti")!;
        var unusedId = MakeAndForget(bundle);

        Assets.ReleaseUnused();
        game.Step(2);

        Assert.Same(used, bundle.Load<Note>("Yeti"));
        // A different id proves that Imp was built again and not taken from what was loaded
        // before.
        Assert.NotEqual(unusedId, bundle.Load<Note>("Imp")!.InstanceId);
    }

    [Fact]
    public void A_picture_is_there_at_once_and_gets_its_pixels_even_if_its_bundle_closes()
    {
        // Disposing the writer flushes it and closes the stream, yet ToArray still works on a
        // closed MemoryStream. The pixels take 300 * 200 * 4 = 240000 bytes.
        using var bytes = new MemoryStream();
        using (var writer = new BinaryWriter(bytes))
            TextureKind.Write(writer, 300, 200, Filter.Linear, Wrap.Repeat, new byte[300 * 200 * 4]);
        var (path, checksum) = Write("Skies", [("Texture", "Dawn", bytes.ToArray())]);
        var bundle = Bundle.OpenNow(path, checksum)!;
        var card = (HeadlessDevice)GraphicsDevice.Current;
        var before = card.LivingTextures;

        // Size is known right after Load while the count of textures on the card is unchanged: the
        // pixels arrive in a later frame.
        var picture = bundle.Load<Texture>("Dawn")!;
        Assert.Equal((300, 200, before), (picture.Width, picture.Height, card.LivingTextures));

        // Closing the bundle between the load and the upload is the point here; the pixels must
        // still reach the card in the next step.
        bundle.Unload(withObjects: false);
        game.Step();
        Assert.Equal(before + 1, card.LivingTextures);
    }

    [Fact]
    public void Pictures_that_nobody_holds_leave_the_graphics_card()
    {
        var card = (HeadlessDevice)GraphicsDevice.Current;
        var before = card.LivingTextures;
        // The texture goes straight to the card, unlike one loaded from a bundle, so the count
        // rises without a step.
        PaintAndForget();
        Assert.Equal(before + 1, card.LivingTextures);

        Assets.ReleaseUnused();
        game.Step(2);

        Assert.Equal(before, card.LivingTextures);
    }

    [Fact]
    public void Unloading_destroys_the_assets_only_when_asked()
    {
        var kept = Open("Heroes", ("Note", "Yeti", "big"));
        var note = kept.Load<Note>("Yeti");
        // With false the note lives on for whoever holds it, but can no longer be found by name.
        // The bundle has to be closed before the same name is opened again below.
        kept.Unload(withObjects: false);
        game.Step();
        Assert.True(note.Exists());
        Assert.Null(Content.Find<Note>("Yeti"));

        var gone = Open("Heroes", ("Note", "Yeti", "big"));
        note = gone.Load<Note>("Yeti");
        gone.Unload(withObjects: true);
        game.Step();
        Assert.False(note.Exists());
    }

    [Theory]
    [InlineData(100)]    // in the middle
    [InlineData(2)]      // in the mark
    [InlineData(null)]   // cut short
    public void A_damaged_bundle_is_refused_with_a_line_in_the_log(int? place)
    {
        // The text has 10 + 3 * 36 = 118 characters, most of them random, because the file must be
        // longer than 100 bytes for the first case to have a byte to change.
        var (path, checksum) = Write("Heroes", ("Note", "Yeti", new string('x', 10) + Guid.NewGuid() + Guid.NewGuid() + Guid.NewGuid()));
        var bytes = File.ReadAllBytes(path);
        // Without a place the changed byte is the first one, which the next line cuts away, so
        // that case tests nothing but the missing byte.
        bytes[place ?? 0] ^= 1;
        File.WriteAllBytes(path, place == null ? bytes[1..] : bytes);
        game.Expect("Heroes.bundle does not open: its checksum is");

        var opening = Bundle.OpenFile(path, checksum);
        game.Step();

        Assert.True(opening.IsDone);
        Assert.Null(opening.Bundle);

        // The same damaged file by way of a request: it must end as a data error and leave nothing
        // in the cache.
        var request = new BundleRequest(path, new Hash128(1, 2), checksum);
        request.Send();
        game.Step();
        Assert.Equal(RequestResult.DataError, request.Result);
        Assert.False(BundleCache.IsCached("Heroes.bundle", new Hash128(1, 2)));
    }

    [Fact]
    public void A_fetched_bundle_stays_in_the_cache_until_another_version_is_wanted()
    {
        var (path, checksum) = Write("Heroes", ("Note", "Yeti", "big"));
        var version = Hash128.Parse("00000000000000010000000000000002");
        // Unloaded at once, because a bundle that is still open would refuse the second Fetch.
        Fetch(path, version, checksum, RequestResult.Success)!.Unload(withObjects: true);

        // With the source gone, the next success can come from nowhere but the cache.
        File.Delete(path);
        Assert.True(BundleCache.IsCached("Heroes.bundle", version));
        Assert.Equal("big", Fetch(path, version, checksum, RequestResult.Success)!.Load<Note>("Yeti")!.Text);

        BundleCache.DropOtherVersions("Heroes.bundle", new Hash128(3, 4));
        Assert.False(BundleCache.IsCached("Heroes.bundle", version));
        // Neither source nor cached copy is left, so the same request now fails to connect.
        Fetch(path, version, checksum, RequestResult.ConnectionError);
    }

    [Fact]
    public void A_request_ends_when_it_is_aborted_or_the_cache_cannot_be_written()
    {
        var (path, checksum) = Write("Heroes", ("Note", "Yeti", "big"));
        var request = new BundleRequest(path, new Hash128(1, 1), checksum);
        // Aborting before sending must still lead to a finished request with a result, not to one
        // that hangs.
        request.Abort();
        request.Send();
        game.Step();
        Assert.Equal((RequestResult.ConnectionError, "aborted"), (request.Result, request.Error));

        // No folder can be made below a file, so storing the bundle fails although reading it
        // works. Dispose sets the usual folder again.
        Folders.Cache = path;    // a file in the place of the folder
        Fetch(path, new Hash128(1, 1), checksum, RequestResult.DataError);
    }

    [Fact]
    public void What_is_left_of_a_download_goes_but_not_one_that_is_still_running()
    {
        var (path, checksum) = Write("Heroes", ("Note", "Yeti", "big"));
        var version = new Hash128(1, 1);
        Fetch(path, version, checksum, RequestResult.Success)!.Unload(withObjects: true);
        var kept = Path.Combine(Folders.Cache, "Bundles", $"Heroes.bundle.{version}");
        // A leftover is named like the cached file plus a Guid. The file below, held open by its
        // stream, has the same form and stands for a download in progress.
        File.WriteAllText($"{kept}.{Guid.NewGuid():N}", "half of");
        // Begins with the same letters as the wanted bundle but belongs to one called
        // Heroes.bundle.Sounds, so comparing the start of the name alone would delete too much.
        var other = Path.Combine(Folders.Cache, "Bundles", $"Heroes.bundle.Sounds.{new Hash128(2, 2)}");
        File.WriteAllText(other, "another bundle");
        using var running = File.Create($"{kept}.{Guid.NewGuid():N}");

        BundleCache.DropOtherVersions("Heroes.bundle", version);

        Assert.Equal(new[] { kept, running.Name, other }.Order(), Directory.GetFiles(Path.GetDirectoryName(kept)!).Order());
    }

    [Fact]
    public void The_web_gives_bundles_and_says_what_went_wrong()
    {
        var (path, checksum) = Write("Heroes", ("Note", "Yeti", "big"));
        using var server = TestWeb.Start(out var host);
        var address = host + "/";
        var serving = Task.Run(async () =>
        {
            // Five calls are answered: three fetches and two plain gets. A further request before
            // Stop would find nobody to answer it, so this number has to grow with the calls
            // below.
            for (var i = 0; i < 5; i++)
            {
                var call = await server.GetContextAsync();
                if (call.Request.Url!.AbsolutePath == "/1.0/Heroes.bundle")
                    call.Response.OutputStream.Write(File.ReadAllBytes(path));
                else if (call.Request.Url!.AbsolutePath == "/1.1/Heroes.bundle")
                    BreakOff(call.Response);
                else
                    call.Response.StatusCode = 404;
                call.Response.Close();
            }
        });

        Assert.NotNull(Fetch(address + "1.0/Heroes.bundle", new Hash128(1, 1), checksum, RequestResult.Success));
        Fetch(address + "2.0/Heroes.bundle", new Hash128(2, 2), checksum, RequestResult.ProtocolError);
        Fetch(address + "1.1/Heroes.bundle", new Hash128(2, 2), checksum, RequestResult.ConnectionError);
        // Both gets are under way before the one step that finishes them.
        var page = new WebGet(address + "news");
        var file = new WebGet(address + "1.0/Heroes.bundle");
        game.Step();
        Assert.Contains("404", page.Error, StringComparison.Ordinal);
        Assert.Null(file.Error);
        Assert.Contains("Yeti", file.Text, StringComparison.Ordinal);
        server.Stop();

        Fetch(address + "1.0/Heroes.bundle", new Hash128(3, 3), checksum, RequestResult.ConnectionError);
        Fetch("http://example.com/Heroes.bundle", new Hash128(3, 3), checksum, RequestResult.ConnectionError);    // could be changed on its way
    }

    /// <summary>
    /// Promises 1000 bytes, sends 100 and cuts the line. The flush sends the beginning on its way
    /// first, so the client sees a good status and then a broken connection, not a refusal.
    /// </summary>
    private static void BreakOff(HttpListenerResponse response)
    {
        response.ContentLength64 = 1000;
        response.OutputStream.Write(new byte[100]);
        response.OutputStream.Flush();
        response.Abort();
    }

    /// <summary>
    /// Kept out of line so that the note's reference ends with this call; inlined, it could linger
    /// in the caller's frame and keep the note alive.
    /// </summary>
    [System.Runtime.CompilerServices.MethodImpl(System.Runtime.CompilerServices.MethodImplOptions.NoInlining)]
    private static int MakeAndForget(Bundle bundle) => bundle.Load<Note>("Imp")!.InstanceId;

    [System.Runtime.CompilerServices.MethodImpl(System.Runtime.CompilerServices.MethodImplOptions.NoInlining)]
    private static void PaintAndForget() => _ = new Texture(8, 8);

    /// <summary>
    /// Sends a request, steps once and checks the result before handing over the bundle. Callers
    /// that expect a failure ignore what comes back.
    /// </summary>
    private Bundle? Fetch(string address, Hash128 version, uint checksum, RequestResult expected)
    {
        var request = new BundleRequest(address, version, checksum);
        request.Send();
        game.Step();
        Assert.Equal(expected, request.Result);
        return request.Take();
    }

    private Bundle Open(string name, params (string Kind, string Name, string Text)[] assets)
    {
        var (path, checksum) = Write(name, assets);
        return Bundle.OpenNow(path, checksum)!;
    }

    private (string Path, uint Checksum) Write(string name, params (string Kind, string Name, string Text)[] assets) =>
        Write(name, Array.ConvertAll(assets, asset => (asset.Kind, asset.Name, Encoding.UTF8.GetBytes(asset.Text))));

    /// <summary>
    /// Replaces an earlier bundle of the same name, so that one must be closed. The stream is
    /// rewound because writing leaves it at the end and the checksum has to cover the file from its
    /// first byte.
    /// </summary>
    private (string Path, uint Checksum) Write(string name, (string Kind, string Name, byte[] Bytes)[] assets)
    {
        var path = Path.Combine(folder, name + ".bundle");
        using var file = File.Create(path);
        BundleFile.Write(file, assets);
        file.Position = 0;
        return (path, BundleFile.ChecksumOf(file));
    }

    private sealed class Note(string text) : Asset
    {
        public string Text { get; } = text;
    }

    /// <summary>A text that may end with the name of another one.</summary>
    private sealed class NoteKind(int gameThread) : AssetKind("Note", typeof(Note))
    {
        public const string Broken = "broken";

        /// <summary>
        /// Reports the thread it runs on through its result, which Read appends to the text. Both
        /// methods ask for 1000 bytes, so notes to be loaded should stay shorter.
        /// </summary>
        public override object? Prepare(AssetReader reader)
        {
            if (Encoding.UTF8.GetString(reader.ReadBytes(1000)) == Broken)
                throw new InvalidDataException(Broken);
            return Environment.CurrentManagedThreadId == gameThread ? "" : ", prepared by a worker";
        }

        public override Asset Read(AssetReader reader, object? prepared)
        {
            var parts = Encoding.UTF8.GetString(reader.ReadBytes(1000)).Split('>');
            return new Note(parts[0] + (parts.Length > 1 ? reader.Part<Note>(parts[1]).Text : "") + prepared);
        }
    }
}
