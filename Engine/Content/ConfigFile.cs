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

        var elements = IsList ? root.Children.Where(IsItem).ToList() : [root];
        var made = new List<(ContentElement Element, Asset Item)>();
        foreach (var element in elements)
        {
            var itemType = element.Kind == ItemKind && !type.IsAbstract ? type : TypeNamed(element.Kind, element);
            if (itemType == null)
                continue;
            if (!type.IsAssignableFrom(itemType))
            {
                element.Fault($"{itemType.Name} is no {type.Name}");
                continue;
            }

            var item = (Asset)AuthoredType.Of(itemType).Make();
            item.Name = IsList ? element.Text("name", element.Text("id", "")) : name;
            if (items.Exists(other => other.Name == item.Name))
                element.Fault($"there are two items '{item.Name}'");
            items.Add(item);
            made.Add((element, item));
        }

        var reader = new ValueReader(new ObjectNames());
        foreach (var (element, item) in made)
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
        foreach (var (_, item) in made)
            item.Enter();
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
