namespace Engine;

/// <summary>Finds out what a context could not serve, without making anything.</summary>
internal sealed class InjectionCheck(Container container)
{
    private readonly List<string> faults = [];

    public IReadOnlyList<string> Run()
    {
        foreach (var binding in container.Bindings)
        {
            if (binding.IsMadeByFunction || binding.IsGiven)
                continue;
            if (binding.Template is { } template)
                CheckTree(template.Object);
            else
                CheckMade(binding.Concrete, binding.Arguments);
        }
        return faults;
    }

    public void CheckTree(SceneObject o)
    {
        foreach (var component in o.Components)
            Check(component.GetType(), []);
        for (var i = 0; i < o.Transform.ChildCount; i++)
            CheckTree(o.Transform.Child(i).Object);
    }

    private void CheckMade(Type type, IReadOnlyList<object> arguments)
    {
        var unused = arguments.ToList();
        if (type.IsAbstract)
            faults.Add(container.Fault($"{type.Name} cannot be made, because it is abstract").Message);
        else if (!typeof(Component).IsAssignableFrom(type))
            Check(type, InjectionPlan.Of(type).Constructor.Parameters, unused);
        Check(type, unused);
    }

    private void Check(Type type, List<object> unused)
    {
        foreach (var method in InjectionPlan.Of(type).Methods)
            Check(type, method.Parameters, unused);
    }

    private void Check(Type type, InjectedParameter[] parameters, List<object> unused)
    {
        foreach (var parameter in parameters)
        {
            if (unused.Find(parameter.Type.IsInstanceOfType) is { } argument)
                unused.Remove(argument);
            else if (!parameter.IsOptional && parameter.Type != typeof(Container) && container.FindBinding(parameter.Type, parameter.Id) == null)
                faults.Add(container.NotBound(type, parameter).Message);
        }
    }
}
