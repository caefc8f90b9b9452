/*
 * Starts two one-second waits side by side; OnStart waits for neither, and each ends by running an
 * empty callback.
 */
using Engine;
using VornEngine;

/// <summary>Tries out what follows an awaited pause.</summary>
public sealed class Callback : Component
{
    protected override void OnStart()
    {
        CDebug.Init(new CQrEngineLogger());
        Print(1);
        Print(2);
    }

    private static async void Print(int value)
    {
        Action onDone = static () => { };
        await Task.Delay(1000);
        onDone();
    }
}
