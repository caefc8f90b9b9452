using Newtonsoft.Json;

namespace Engine;

/// <summary>
/// All actions of a game with the controls that they are bound to. The text is JSON: maps with a name, their actions
/// (name, kind, and whether they look at their controls when they are enabled) and their bindings.
/// </summary>
public sealed class InputAsset : IDisposable
{
    private readonly List<InputMap> maps = [];
    private BindingMask? mask;
    private InputDevice[]? devices;

    private InputAsset()
    {
    }

    public IReadOnlyList<InputMap> Maps => maps;

    public IEnumerable<InputBinding> Bindings => maps.SelectMany(map => map.Bindings);

    /// <summary>The groups that the description declares as ways to play. Ours declares none; groups are plain labels.</summary>
    public IReadOnlyList<string> Schemes { get; private set; } = [];

    /// <summary>Only bindings that fit are heard; null hears all.</summary>
    public BindingMask? Mask
    {
        get => mask;
        set
        {
            mask = value;
            Resolve();
        }
    }

    /// <summary>Only these devices are heard; null hears all.</summary>
    public InputDevice[]? Devices
    {
        get => devices;
        set
        {
            devices = value;
            Resolve();
        }
    }

    public static InputAsset Parse(string text)
    {
        var file = JsonConvert.DeserializeObject<AssetText>(text) ?? throw new FormatException("the description of the input actions is empty");
        var asset = new InputAsset { Schemes = file.Schemes };
        foreach (var mapText in file.Maps)
        {
            var map = new InputMap(mapText.Name) { Bindings = mapText.Bindings };
            foreach (var action in mapText.Actions)
                map.Add(new InputAction(map, action.Name, action.Id ?? $"{map.Name}/{action.Name}", action.Kind, action.LooksAtStart));
            if (map.Bindings.FirstOrDefault(binding => map.FindAction(binding.Action) == null) is { } stray)
                throw new FormatException($"the map {map.Name} binds {stray.Path} to '{stray.Action}', which is none of its actions");
            asset.maps.Add(map);
        }
        asset.Resolve();
        return asset;
    }

    public void Enable()
    {
        foreach (var map in maps)
            map.Enable();
    }

    public void Disable()
    {
        foreach (var map in maps)
            map.Disable();
    }

    public void Dispose() => Disable();

    public InputMap? FindMap(string name) => maps.Find(map => map.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    /// <summary>By id, by name, or by <c>map/name</c>.</summary>
    public InputAction? FindAction(string nameOrId, bool required = false) =>
        maps.SelectMany(map => map.Actions).FirstOrDefault(action => Is(action, nameOrId))
        ?? (required ? throw new ArgumentException($"there is no input action '{nameOrId}'") : null);

    public bool Contains(InputAction action) => maps.Contains(action.Map) && action.Map.Actions.Contains(action);

    /// <summary>The first binding that fits, by its place among the bindings of its map; -1 when none does.</summary>
    public int FindBinding(BindingMask wanted, out InputAction? action)
    {
        foreach (var map in maps)
        {
            for (var i = 0; i < map.Bindings.Count; i++)
            {
                if (!wanted.Fits(map.Bindings[i]))
                    continue;

                action = map.FindAction(map.Bindings[i].Action);
                return i;
            }
        }
        action = null;
        return -1;
    }

    private static bool Is(InputAction action, string nameOrId) =>
        action.Id == nameOrId
        || action.Name.Equals(nameOrId, StringComparison.OrdinalIgnoreCase)
        || $"{action.Map.Name}/{action.Name}".Equals(nameOrId, StringComparison.OrdinalIgnoreCase);

    private void Resolve()
    {
        foreach (var map in maps)
            map.Resolve(mask, devices);
    }

    private sealed record AssetText(List<MapText> Maps)
    {
        public List<string> Schemes { get; init; } = [];
    }

    private sealed record MapText(string Name, List<ActionText> Actions, List<InputBinding> Bindings);

    private sealed record ActionText(string Name, string? Id, ActionKind Kind, bool LooksAtStart);
}
