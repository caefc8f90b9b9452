using System.Runtime.CompilerServices;
using System.Text;
using VornEngine;

namespace Engine;

/// <summary>
/// An open bundle. It makes an asset when somebody asks for it and then hands out the same one. Its templates, configs and
/// other texts are part of <see cref="Content"/> as long as it is open.
/// </summary>
public sealed class Bundle : ContentSource
{
    private static readonly List<Bundle> Open = [];

    private readonly BundleFile file;
    private readonly Slot[] slots;
    private readonly ILookup<string, Slot> byName;

    /// <summary>Assets that are in use already while the rest of their bytes is still being read.</summary>
    private readonly List<Task> reading = [];

    // The graphics card that held the old assets is gone by then.
    static Bundle() => StaticState.OnRestart(() => UnloadAll(withObjects: false));

    private Bundle(string name, BundleFile file)
    {
        Name = name;
        this.file = file;
        slots = [.. file.Entries.Select(entry => new Slot(entry))];
        byName = slots.ToLookup(slot => slot.Entry.Name, StringComparer.OrdinalIgnoreCase);
    }

    public static IReadOnlyList<Bundle> Loaded => Open;

    public string Name { get; }

    public override IEnumerable<string> TextNames => slots.Where(slot => slot.Kind == null).Select(slot => $"{slot.Entry.Kind}/{slot.Entry.Name}");

    /// <summary>Opens a file on worker threads.</summary>
    public static BundleOpening OpenFile(string path, uint checksum) => new(path, checksum);

    /// <summary>Opens a file at once; null, with a line in the log, when it is missing, damaged or open already.</summary>
    /// <param name="checksum">Null believes the file as it is.</param>
    public static Bundle? OpenNow(string path, uint? checksum) => Read(path, checksum, out var fault) is { } read ? Enter(read) : Refuse(path, fault);

    public static void UnloadAll(bool withObjects)
    {
        while (Open.Count > 0)
            Open[^1].Unload(withObjects);
    }

    /// <summary>
    /// The asset of that name, or the component of a template. Null when there is none of that type.
    /// </summary>
    /// <param name="withParts">Looks among the assets below the name as well, such as <c>Yeti/Idle</c> for <c>Yeti</c>.</param>
    public T? Load<T>(string name, bool withParts = false) where T : class =>
        FindMade(typeof(T), name, withParts) as T ?? (byName[name].Any(slot => slot.Kind == null) ? Content.Find<T>(name) : null);

    /// <summary>The names of all its assets that are made as this type.</summary>
    public IEnumerable<string> NamesOf<T>() where T : Asset => slots.Where(slot => slot.Kind?.AssetType == typeof(T)).Select(slot => slot.Entry.Name);

    /// <summary>The same as <see cref="Load"/>, with the heavy work done on worker threads. It gives nothing when the bundle is closed meanwhile.</summary>
    public AssetLoad<T> LoadAsync<T>(string name, bool withParts = false) where T : class
    {
        var load = new AssetLoad<T>();
        var needed = Candidates(typeof(T), name, withParts).Select(Prepare).ToArray();
        BackgroundWork.Run(async () =>
        {
            await Finished(needed);
            App.Post(() =>
            {
                T? asset = null;
                try
                {
                    asset = Open.Contains(this) ? Load<T>(name, withParts) : null;
                }
                finally
                {
                    load.Finish(asset);
                }
            });
        });
        return load;
    }

    /// <summary>Closes the file. Assets taken from it live on unless <paramref name="withObjects"/> destroys them.</summary>
    public void Unload(bool withObjects)
    {
        Open.Remove(this);
        Content.Remove(this);
        Task.WaitAll(reading);
        file.Dispose();
        if (!withObjects)
            return;

        foreach (var slot in slots)
            Objects.Destroy(slot.HoldAgain());
    }

    public override string ReadText(string name) => Text(name) ?? throw new ArgumentException($"The bundle {Name} has no text '{name}'");

    /// <summary>Each name is asked of every bundle, and most do not know it.</summary>
    public override Asset? Find(Type type, string name) => byName.Contains(name) ? FindMade(type, name, withParts: false) : null;

    internal string? Text(string path)
    {
        var folder = path.IndexOf('/', StringComparison.Ordinal);
        return folder > 0 && byName[path[(folder + 1)..]].FirstOrDefault(slot => slot.Entry.Kind.Equals(path[..folder], StringComparison.OrdinalIgnoreCase)) is { } slot
            ? Encoding.UTF8.GetString(file.Read(slot.Entry))
            : null;
    }

    /// <summary>Holds its assets only as long as somebody else does.</summary>
    internal void Loosen()
    {
        foreach (var slot in slots)
            slot.Loosen();
    }

    /// <summary>Keeps those that are still in use.</summary>
    internal void HoldAgain()
    {
        foreach (var slot in slots)
            slot.HoldAgain();
    }

    /// <summary>Any thread may read; what is read gets its place on the main thread with <see cref="Enter"/>.</summary>
    internal static Bundle? Read(string path, uint? checksum, out string fault)
    {
        fault = "";
        try
        {
            var bundle = new Bundle(Path.GetFileName(path).Split('.')[0], BundleFile.Open(path, checksum));
            return bundle;
        }
        catch (Exception unreadable) when (unreadable is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            fault = unreadable.Message;
            return null;
        }
    }

    internal static Bundle? Enter(Bundle read)
    {
        if (Open.Exists(other => other.Name == read.Name))
        {
            read.file.Dispose();
            return Refuse(read.Name, "it is open already");
        }
        Open.Add(read);
        Content.Add(read);
        return read;
    }

    internal static Bundle? Refuse(string path, string fault)
    {
        EngineLog.Write(LogType.Error, $"the bundle {path} does not open: {fault}");
        return null;
    }

    private Asset? FindMade(Type type, string name, bool withParts)
    {
        foreach (var slot in Candidates(type, name, withParts))
            if (Make(slot) is { } made && type.IsInstanceOfType(made))
                return made;
        return null;
    }

    private IEnumerable<Slot> Candidates(Type type, string name, bool withParts)
    {
        var found = byName[name];
        if (withParts)
            found = found.Concat(slots.Where(slot => slot.Entry.Name.StartsWith(name + "/", StringComparison.OrdinalIgnoreCase)));
        return found.Where(slot => slot.Kind is { } kind && (type.IsAssignableFrom(kind.AssetType) || kind.AssetType.IsAssignableFrom(type)));
    }

    private Asset? Make(Slot slot)
    {
        if (slot.HoldAgain() is { } known)
            return known;
        if (slot.IsBeingMade)
            throw new InvalidDataException($"{slot.Entry.Name} needs itself");

        slot.IsBeingMade = true;
        try
        {
            var made = slot.Kind!.HeadLength > 0 ? ReadHead(slot) : ReadAll(slot);
            made.Name = slot.Entry.Name;
            made.Enter();
            return slot.Made = made;
        }
        catch (Exception fault) when (fault is IOException or InvalidDataException)
        {
            EngineLog.Write(LogType.Error, $"{slot.Entry.Kind} '{slot.Entry.Name}' of the bundle {Name} cannot be read: {fault.Message}");
            return null;
        }
        finally
        {
            slot.IsBeingMade = false;
            slot.Preparation = null;
        }
    }

    private Asset ReadAll(Slot slot)
    {
        var (bytes, prepared) = slot.Preparation?.GetAwaiter().GetResult() ?? PrepareNow(slot);
        using var reader = ReaderOf(slot, new MemoryStream(bytes));
        return slot.Kind!.Read(reader, prepared);
    }

    private Asset ReadHead(Slot slot)
    {
        var preparation = slot.Preparation ?? Task.Run(() => PrepareNow(slot));
        reading.RemoveAll(static other => other.IsCompleted);
        reading.Add(End());
        using var reader = ReaderOf(slot, new MemoryStream(file.ReadHead(slot.Entry, slot.Kind!.HeadLength)));
        return slot.Kind.Read(reader, Prepared());

        async Task End() => await Finished([preparation]);

        async Task<object?> Prepared() => (await preparation.ConfigureAwait(false)).Prepared;
    }

    /// <summary>What fails here fails again for whoever needs the asset, and is told then.</summary>
    private static ConfiguredTaskAwaitable Finished(IEnumerable<Task> preparations) =>
        Task.WhenAll(preparations).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);

    private Task Prepare(Slot slot) => slot.HoldAgain() != null ? Task.CompletedTask : slot.Preparation ??= Task.Run(() => PrepareNow(slot));

    private (byte[] Bytes, object? Prepared) PrepareNow(Slot slot)
    {
        // Of those that are made from their head nothing else is needed but what is prepared, and textures are large.
        if (slot.Kind!.HeadLength > 0)
        {
            using var stream = ReaderOf(slot, file.Open(slot.Entry));
            return ([], slot.Kind.Prepare(stream));
        }

        var bytes = file.Read(slot.Entry);
        using var reader = ReaderOf(slot, new MemoryStream(bytes));
        return (bytes, slot.Kind.Prepare(reader));
    }

    private AssetReader ReaderOf(Slot slot, Stream bytes) =>
        new(slot.Entry.Name, bytes, (type, name) => Find(type, name) ?? Content.Find(type, name), () => file.Read(slot.Entry));

    /// <summary>The place of one asset: in the file, on its way, or made.</summary>
    private sealed class Slot(BundleEntry entry)
    {
        private WeakReference<Asset>? loose;

        public BundleEntry Entry { get; } = entry;
        public AssetKind? Kind { get; } = AssetKind.Find(entry.Kind);
        public Task<(byte[] Bytes, object? Prepared)>? Preparation { get; set; }
        public bool IsBeingMade { get; set; }
        public Asset? Made { get; set; }

        public void Loosen()
        {
            if (Made != null)
                (loose, Made) = (new WeakReference<Asset>(Made), null);
        }

        /// <summary>The asset, if it was made and still exists.</summary>
        public Asset? HoldAgain()
        {
            if (Made == null && loose != null && loose.TryGetTarget(out var inUse))
                Made = inUse;
            loose = null;
            return Made.Exists() ? Made : Made = null;
        }
    }
}
