/*
 * Tests by types alone whether a container can supply what its bindings and objects ask for, and
 * collects what is missing as messages. Of installs into a validating container, then walks the
 * bindings and the object tree; both ways lead to CheckParameters, which compares parameters with
 * arguments and bindings. Walking an object also follows the templates that its components refer
 * to. An ObjectContext met on the way gets a check of its own, with this container as the outer
 * one, and shares the set of seen templates.
 */
using System.Collections;

namespace Engine;

/// <summary>Finds out what a context cannot serve, without making anything but factories.</summary>
internal sealed class InjectionCheck
{
    private readonly Container container;
    private readonly HashSet<SceneObject> seen;
    private readonly List<string> faults = [];

    public InjectionCheck(Container container, HashSet<SceneObject>? seen = null)
    {
        this.container = container;
        this.seen = seen ?? [];
    }

    public IReadOnlyList<string> Faults => faults;

    /// <summary>The templates that the context or its objects can make copies of.</summary>
    public IEnumerable<SceneObject> Reached => seen;

    /// <summary>Runs the installers of a context that nobody has woken, and checks its objects.</summary>
    public static InjectionCheck Of(Context context, InjectionCheck? outer, IReadOnlyList<SceneObject>? tree = null, HashSet<SceneObject>? seen = null)
    {
        var check = new InjectionCheck(new Container(context.Name, outer?.container) { IsValidating = true }, seen);
        check.container.Install(context.Object, fault => check.faults.Add($"{context.Name}: an installer fails: {fault.Message}"));
        // After a failed installer bindings may be absent, and going on would report services as
        // missing that only this failure has kept out.
        if (check.faults.Count > 0)
            return check;

        check.CheckBindings();
        // The context's own object goes along as the exception for CheckTree. Without it an
        // ObjectContext would be taken for an inner one there, and Of would call itself on the
        // same context without end.
        foreach (var o in tree ?? [context.Object])
            check.CheckTree(o, context.Object);
        return check;
    }

    /// <summary>What is wrong when this context makes a copy of the template.</summary>
    public IReadOnlyList<string> Try(SceneObject template)
    {
        // The attempt asks the same container but has its own faults and an empty set, so older
        // faults stay out of the answer and a template that was walked before is walked again.
        var attempt = new InjectionCheck(container);
        attempt.CheckTree(template);
        return attempt.faults;
    }

    public void CheckBindings()
    {
        foreach (var binding in container.Bindings)
        {
            // What a function returns is unknown until it is called, so its binding is spared the
            // checks of the concrete class.
            if (!binding.IsMadeByFunction && binding.FindMisfit() is { } misfit)
                faults.Add(container.Fault(misfit).Message);
            if (binding.Template is { } template)
                CheckTemplate(template);
            else if (binding.GivenObject is { } given)
                CheckTemplate(given);
            else if (!binding.IsMadeByFunction)
                CheckMade(binding.Concrete, [.. binding.Arguments.Select(argument => argument.GetType())]);
        }
    }

    /// <summary>Checks an object with all below it, and the templates that its components refer to.</summary>
    private void CheckTree(SceneObject o, SceneObject? ofContext = null)
    {
        // The inner check covers this object and all below it against the inner container, so the
        // walk must not go down here too: services bound only inside would be reported as missing.
        if (o != ofContext && o.Get<ObjectContext>() is { } inner)
        {
            faults.AddRange(Of(inner, this, seen: seen).faults);
            return;
        }

        foreach (var component in o.Components)
        {
            CheckMethods(component.GetType(), []);
            foreach (var member in AuthoredType.Of(component.GetType()).Members.Where(member => !member.Type.IsValueType))
                CheckTemplates(member.Get(component));
        }
        for (var i = 0; i < o.Transform.ChildCount; i++)
            CheckTree(o.Transform.Child(i).Object, ofContext);
    }

    private void CheckTemplates(object? value)
    {
        // Lists are opened one level deep; an element that is itself a list is passed over.
        if (value is IList list)
            foreach (var element in list)
                CheckTemplate(element);
        else
            CheckTemplate(value);
    }

    private void CheckTemplate(object? value)
    {
        var o = value as SceneObject ?? (value as Component)?.Object;
        // Only the root of a dormant object outside all scenes counts as a template. Adding to the
        // set comes last, so nothing else gets into it, and it ends cycles: if A refers to B and B
        // to A, the second visit to A stops here.
        if (o is { IsDormant: true } && o.Scene == Scene.None && o.Transform.Parent == null && seen.Add(o))
            CheckTree(o);
    }

    /// <summary>
    /// The list of arguments is used up along the way: the constructor takes from it first, then
    /// the injected methods in their order. With an int given, a constructor with (int) leaves
    /// nothing for a method that wants an int, which then needs a binding.
    /// </summary>
    private void CheckMade(Type type, List<Type> arguments)
    {
        if (type.IsAbstract)
        {
            faults.Add(container.Fault($"{type.Name} cannot be made, because it is abstract").Message);
            return;
        }

        // Components are checked for their injected methods only, not for a constructor.
        if (!typeof(Component).IsAssignableFrom(type))
            CheckParameters(type, InjectionPlan.Of(type).Constructor.Parameters, arguments);
        CheckMethods(type, arguments);
        if (typeof(FactoryBase).IsAssignableFrom(type))
            CheckFactory(type);
    }

    /// <summary>A factory tells what it makes and of what, and may have a check of its own.</summary>
    private void CheckFactory(Type type)
    {
        // Whoever asks for services of its own makes its objects in its own way, and services are not alive here.
        var plan = InjectionPlan.Of(type);
        if (plan.Constructor.Parameters.Concat(plan.Methods.SelectMany(method => method.Parameters)).Any(parameter => parameter.Type != typeof(Container)))
            return;

        try
        {
            var factory = (FactoryBase)AuthoredType.Of(type).Make();
            container.Inject(factory);
            // A bound maker or a Create of its own replaces the container's making, so the made
            // class is checked only when neither exists. Its arguments are known by type, which is
            // enough here.
            if (container.FindBinding(factory.MakerType, null) == null && !factory.MakesAlone)
                CheckMade(factory.MadeType, [.. factory.ArgumentTypes]);
            factory.Validate();
        }
        catch (Exception fault)
        {
            faults.Add($"{type.Name}: {fault.Message}");
        }
    }

    private void CheckMethods(Type type, List<Type> arguments)
    {
        foreach (var method in InjectionPlan.Of(type).Methods)
            CheckParameters(type, method.Parameters, arguments);
    }

    private void CheckParameters(Type type, InjectedParameter[] parameters, List<Type> arguments)
    {
        foreach (var parameter in parameters)
        {
            // The first argument that fits is taken and removed, so it serves one parameter only.
            // For (float, float) with one float given, the first parameter takes it and the second
            // is looked up among the bindings. An argument goes before a binding even where the
            // parameter has an id or a default.
            if (arguments.Find(parameter.Type.IsAssignableFrom) is { } argument)
                arguments.Remove(argument);
            else if (!parameter.IsOptional && parameter.Type != typeof(Container) && container.FindBinding(parameter.Type, parameter.Id) == null)
                faults.Add(container.NotBound(type, parameter).Message);
        }
    }
}
