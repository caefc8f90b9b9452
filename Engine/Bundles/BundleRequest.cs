namespace Engine;

public enum RequestResult
{
    InProgress,
    Success,
    /// <summary>The server or the file cannot be reached, or the request was aborted.</summary>
    ConnectionError,
    /// <summary>The server refused.</summary>
    ProtocolError,
    /// <summary>What came is not what was expected, or the disk cannot take it.</summary>
    DataError,
}

/// <summary>
/// Brings a bundle into the cache, unless that version lies there already, and opens it. Nothing is read from the data
/// before its checksum is right.
/// </summary>
/// <param name="addressOrPath">An address of the web; without a scheme it is a file. Its last part is the name in the cache.</param>
public sealed class BundleRequest(string addressOrPath, Hash128 version, uint checksum) : IWaitable
{
    private readonly CancellationTokenSource stop = new();
    private readonly string path = BundleCache.PathOf(addressOrPath.Split('/', '\\')[^1], version);
    private Bundle? read;

    public bool IsDone => Result != RequestResult.InProgress;

    public float Progress { get; private set; }

    public RequestResult Result { get; private set; }

    public string Error { get; private set; } = "";

    public bool KeepWaiting => !IsDone;

    /// <summary>Once.</summary>
    public void Send() => BackgroundWork.Run(async () =>
    {
        var (result, error) = await Run().ConfigureAwait(false);
        App.Post(() => (Progress, Error, Result) = (1, error, result));
    });

    public void Abort() => stop.Cancel();

    /// <summary>The open bundle, once; null when the request has failed.</summary>
    public Bundle? Take()
    {
        var taken = read != null ? Bundle.Enter(read) : null;
        read = null;
        return taken;
    }

    private async Task<(RequestResult Result, string Error)> Run()
    {
        if (!stop.IsCancellationRequested && File.Exists(path) && Open(out _))
            return (RequestResult.Success, "");

        // A damaged copy in the cache is fetched again.
        var beside = $"{path}.{Guid.NewGuid():N}";
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            using (var file = File.Create(beside))
                await Fetch(file).ConfigureAwait(false);
            File.Move(beside, path, overwrite: true);
            if (Open(out var fault))
                return (RequestResult.Success, "");

            BundleCache.Delete(path);
            return (RequestResult.DataError, fault);
        }
        catch (OperationCanceledException)
        {
            return (RequestResult.ConnectionError, "aborted");
        }
        catch (HttpRequestException fault)
        {
            return (fault.StatusCode == null ? RequestResult.ConnectionError : RequestResult.ProtocolError, fault.Message);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return (RequestResult.DataError, fault.Message);
        }
        finally
        {
            BundleCache.Delete(beside);
        }
    }

    private bool Open(out string fault) => (read = Bundle.Read(path, checksum, out fault)) != null;

    private async Task Fetch(Stream into)
    {
        if (addressOrPath.Contains("://", StringComparison.Ordinal))
        {
            await Web.Fetch(addressOrPath, into, share => Progress = share, stop.Token).ConfigureAwait(false);
            return;
        }
        if (!File.Exists(addressOrPath))
            throw new HttpRequestException("there is no such file");

        using var file = File.OpenRead(addressOrPath);
        await file.CopyToAsync(into, stop.Token).ConfigureAwait(false);
    }
}
