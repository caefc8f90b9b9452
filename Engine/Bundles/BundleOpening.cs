namespace Engine;

/// <summary>A bundle that is being checked and read on worker threads.</summary>
public sealed class BundleOpening : IWaitable
{
    internal BundleOpening(string path, uint checksum) => BackgroundWork.Run(() =>
    {
        var read = Bundle.Read(path, checksum, out var fault);
        App.Post(() =>
        {
            IsDone = true;
            Bundle = read != null ? Bundle.Enter(read) : Bundle.Refuse(path, fault);
        });
    });

    public bool IsDone { get; private set; }

    public float Progress => IsDone ? 1 : 0;

    /// <summary>Null until it is done, and when the file is missing, damaged or open already.</summary>
    public Bundle? Bundle { get; private set; }

    public bool KeepWaiting => !IsDone;
}
