namespace Engine;

/// <summary>A file of the folder Configs: a list of assets of one type, or a single asset.</summary>
internal sealed class ConfigFile
{
    private const string ListKind = "configs";
    private const string ItemKind = "item";

    private readonly ContentElement root;
    private readonly string name;
    private readonly Type? type;
    private readonly List<Asset> items = [];

    public ConfigFile(ContentElement root, string name)
    {
        this.root = root;
        this.name = name;
        IsList = root.Kind == ListKind;
        type = TypeNamed(IsList ? root.Text("of") : root.Kind, root, mayBeAbstract: IsList);
    }

    public bool IsList { get; }
    public bool IsOpen { get; private set; }

    /// <summary>In the order of the file.</summary>
    public IReadOnlyList<Asset> Items => items;

    public bool CanHold(Type wanted) => IsList && type != null && (wanted.IsAssignableFrom(type) || type.IsAssignableFrom(wanted));

    /// <summary>Makes all items first and fills them then, so that configs can refer to each other in any order.</summary>
    public void Open()
    {
        IsOpen = true;
        if (type == null)
            return;

        var made = new List<(ContentElement Element, Asset Item)>();
        foreach (var element in IsList ? root.Children.Where(IsItem).ToList() : [root])
            if (Make(element, type) is { } item)
                made.Add((element, item));

        var reader = new ValueReader(new ObjectNames());
        foreach (var (element, item) in made)
            Fill(item, element, reader);
        foreach (var (_, item) in made)
            item.Enter();
    }

    /// <summary>Null, with a fault, when the element names no type that can stand here.</summary>
    private Asset? Make(ContentElement element, Type usualType)
    {
        var itemType = element.Kind == ItemKind && !usualType.IsAbstract ? usualType : TypeNamed(element.Kind, element);
        if (itemType == null)
            return null;
        if (!usualType.IsAssignableFrom(itemType))
        {
            element.Fault($"{itemType.Name} is no {usualType.Name}");
            return null;
        }

        var item = (Asset)AuthoredType.Of(itemType).Make();
        item.Name = IsList ? element.Text("name", element.Text("id", "")) : name;
        if (items.Exists(other => other.Name == item.Name))
            element.Fault($"there are two items '{item.Name}'");
        items.Add(item);
        return item;
    }

    /// <summary>What the root of a list says holds for all items that say nothing else.</summary>
    private void Fill(Asset item, ContentElement element, ValueReader reader)
    {
        if (IsList)
        {
            reader.SetAttributes(item, root, ignored: "of");
            reader.FillNested(item, root, null, ignored: ItemKind);
        }
        reader.SetAttributes(item, element, ignored: "name");
        reader.FillNested(item, element, null);
        foreach (var child in element.Children.Where(child => !ValueReader.IsValue(child)))
            child.Fault($"'{child.Kind}' is no value: those begin in lower case, and a config has no objects below it");
        ValueReader.CheckRequired(item, element);
    }

    private static bool IsItem(ContentElement element) => element.Kind == ItemKind || char.IsUpper(element.Kind[0]);

    private static Type? TypeNamed(string name, ContentElement at, bool mayBeAbstract = false)
    {
        var found = ContentTypes.Find(name, typeof(Asset), at, mayBeAbstract);
        if (found == null)
            at.Fault($"unknown config '{name}'");
        return found;
    }
}
