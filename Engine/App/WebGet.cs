/*
 * Downloads into memory in the background from construction on, then hands the outcome over in one
 * App.Post callback, which ends KeepWaiting.
 */
using System.Text;

namespace Engine;

/// <summary>Fetches a text from the web.</summary>
public sealed class WebGet : IWaitable
{
    public WebGet(string url) => BackgroundWork.Run(() => Run(url));

    public bool IsDone { get; private set; }

    /// <summary>Null when all went well.</summary>
    public string? Error { get; private set; }

    public string Text { get; private set; } = "";

    public bool KeepWaiting => !IsDone;

    private async Task Run(string url)
    {
        var body = new MemoryStream();
        string? error = null;
        try
        {
            // Nothing here can cancel it; a stalled server ends it through Fetch's own limit on
            // silence.
            await Web.Fetch(url, body, null, CancellationToken.None).ConfigureAwait(false);
        }
        catch (Exception fault) when (fault is HttpRequestException or IOException)
        {
            error = fault.Message;
        }
        App.Post(() =>
        {
            Error = error;
            // After a failure the body may hold half an answer, which is dropped.
            Text = error == null ? Encoding.UTF8.GetString(body.ToArray()) : "";
            // Set last, so that Error and Text are already final.
            IsDone = true;
        });
    }
}
