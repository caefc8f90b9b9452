namespace Engine;

/// <summary>Fetches from the web for the whole program.</summary>
internal static class Web
{
    private static readonly HttpClient Client = new(new SocketsHttpHandler { ConnectTimeout = TimeSpan.FromSeconds(15), MaxAutomaticRedirections = 5 })
    {
        Timeout = Timeout.InfiniteTimeSpan,    // bundles are large; a stalled connection is found by its reads
    };

    private static readonly TimeSpan LongestSilence = TimeSpan.FromSeconds(30);

    /// <summary>Nobody can read or change it on its way: https, or this very machine.</summary>
    private static bool IsSafe(Uri address) => address.Scheme == Uri.UriSchemeHttps || (address.Scheme == Uri.UriSchemeHttp && address.IsLoopback);

    /// <exception cref="HttpRequestException">Its status tells an answer of the server from a failed connection.</exception>
    public static async Task Fetch(string url, Stream into, Action<float>? progress, CancellationToken stop)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || !IsSafe(address))
            throw new HttpRequestException($"'{url}' is not asked: only https is safe");

        using var silence = CancellationTokenSource.CreateLinkedTokenSource(stop);
        silence.CancelAfter(LongestSilence);
        try
        {
            using var answer = await Client.GetAsync(address, HttpCompletionOption.ResponseHeadersRead, silence.Token).ConfigureAwait(false);
            answer.EnsureSuccessStatusCode();
            using var body = await answer.Content.ReadAsStreamAsync(silence.Token).ConfigureAwait(false);
            var buffer = new byte[1 << 16];
            for (long done = 0; await Read(body, buffer, silence.Token).ConfigureAwait(false) is > 0 and var count;)
            {
                silence.CancelAfter(LongestSilence);
                into.Write(buffer, 0, count);
                done += count;
                if (answer.Content.Headers.ContentLength is > 0 and var all)
                    progress?.Invoke((float)done / all);
            }
        }
        catch (OperationCanceledException fault) when (!stop.IsCancellationRequested)
        {
            throw new HttpRequestException($"{address} does not answer any more", fault);
        }
    }

    /// <summary>Tells a broken connection from a full disk.</summary>
    private static async Task<int> Read(Stream body, byte[] buffer, CancellationToken stop)
    {
        try
        {
            return await body.ReadAsync(buffer, stop).ConfigureAwait(false);
        }
        catch (IOException fault)
        {
            throw new HttpRequestException($"the connection broke: {fault.Message}", fault);
        }
    }
}
