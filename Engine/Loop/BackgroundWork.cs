namespace Engine;

/// <summary>
/// Work on other threads whose result a later frame gets with <see cref="App.Post"/>. While a test moves the clock, the
/// next frame waits for all of it, so that no test depends on the speed of the machine.
/// </summary>
internal static class BackgroundWork
{
    private static readonly List<Task> Running = [];

    public static void Run(Func<Task> work)
    {
        var task = Task.Run(async () =>
        {
            try
            {
                await work().ConfigureAwait(false);
            }
            catch (Exception fault)
            {
                EngineLog.Write(fault);
            }
        });
        lock (Running)
        {
            Running.RemoveAll(static other => other.IsCompleted);
            Running.Add(task);
        }
    }

    public static void Run(Action work) => Run(() =>
    {
        work();
        return Task.CompletedTask;
    });

    public static void WaitForAll()
    {
        Task[] all;
        lock (Running)
        {
            if (Running.Count == 0)
                return;

            all = [.. Running];
            Running.Clear();
        }
        Task.WaitAll(all);
    }
}
