using System.Net;
using Engine;

namespace Scripts.Tests;

/// <summary>The game's bundles in a folder of its own, where a test may damage them or hand single ones out over the web.</summary>
internal sealed class BundleFolder : IDisposable
{
    private readonly string original = Folders.Bundles;
    private readonly string folder = Directory.CreateTempSubdirectory("bundles").FullName;
    private HttpListener? web;

    /// <param name="wayOf">How each bundle reaches the player.</param>
    public BundleFolder(Func<BundleRecord, BundleDelivery> wayOf)
    {
        var index = BundleIndex.Read(original);
        new BundleIndex([.. index.Bundles.Select(bundle => bundle with { Delivery = wayOf(bundle) })]).Write(folder);
        foreach (var bundle in index.Bundles.Where(bundle => wayOf(bundle) != BundleDelivery.Remote))
            Restore(bundle.FileName);
        Folders.Bundles = folder;
    }

    /// <summary>How many requests the web server breaks off.</summary>
    public int CountBroken { get; set; }

    /// <summary>How long it takes for each part of a file.</summary>
    public TimeSpan Delay { get; set; }

    /// <summary>Serves the bundles; gives the address.</summary>
    public string Serve()
    {
        var listener = web = TestWeb.Start(out var address);
        Task.Run(() => Answer(listener));       // the frames of a test wait for what is on its way
        return address;
    }

    public void Damage(string fileName)
    {
        File.Delete(Path.Combine(folder, fileName));
        File.WriteAllText(Path.Combine(folder, fileName), "no bundle any more");
    }

    public void Restore(string fileName)
    {
        File.Delete(Path.Combine(folder, fileName));
        File.CreateSymbolicLink(Path.Combine(folder, fileName), Path.Combine(original, fileName));
    }

    public void Dispose()
    {
        Folders.Bundles = original;
        web?.Close();
        Directory.Delete(folder, recursive: true);
    }

    private async Task Answer(HttpListener web)
    {
        while (web.IsListening)
        {
            try
            {
                var context = await web.GetContextAsync();
                var bytes = File.ReadAllBytes(Path.Combine(original, Path.GetFileName(context.Request.Url!.LocalPath)));
                context.Response.ContentLength64 = bytes.Length;
                if (CountBroken > 0)
                {
                    CountBroken--;
                    context.Response.OutputStream.Write(bytes, 0, bytes.Length / 2);
                    context.Response.Abort();
                    continue;
                }

                foreach (var part in bytes.Chunk(1 + bytes.Length / 10))
                {
                    context.Response.OutputStream.Write(part);
                    context.Response.OutputStream.Flush();
                    await Task.Delay(Delay);
                }
                context.Response.Close();
            }
            catch (Exception fault) when (fault is HttpListenerException or ObjectDisposedException or InvalidOperationException)
            {
                // The player or the test is gone.
            }
        }
    }
}
