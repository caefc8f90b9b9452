/*
 * Emits one method per authored type that takes the template and the copy as plain objects and
 * moves each member from the first to the second. CopyMember chooses between three ways: refilling
 * an object that the copy keeps, assigning the value as it is, or passing it through a method of
 * CopyScope first. That choice is made here once, while the code is written, so the finished
 * delegate contains no checks of member types.
 */
using System.Reflection;
using System.Reflection.Emit;

namespace Engine;

/// <summary>
/// Writes the code that copies the authored members of one class, so that copying a template costs little more than the
/// assignments. Plain reflection takes several times as long.
/// </summary>
internal static class CopierBuilder
{
    public static Action<object, object> Copy(AuthoredType type)
    {
        // Argument 0 is the template and argument 1 the copy. Skipping visibility lets the code
        // reach private members and the internal CopyScope.
        var method = new DynamicMethod("Copy", null, [typeof(object), typeof(object)], typeof(CopierBuilder), skipVisibility: true);
        var code = method.GetILGenerator();
        foreach (var member in type.Members)
            CopyMember(code, type.Type, member);
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Action<object, object>>();
    }

    private static void CopyMember(ILGenerator code, Type owner, AuthoredMember member)
    {
        // The copy keeps its own object here: both objects are loaded and Refill moves the content
        // over. A signal must not be assigned even if it can be, or copy and template would share
        // one list of callbacks.
        if (!member.CanSet || typeof(SignalBase).IsAssignableFrom(member.Type))
        {
            Load(code, owner, OpCodes.Ldarg_0, member);
            Load(code, owner, OpCodes.Ldarg_1, member);
            code.Emit(OpCodes.Call, Method(nameof(CopyScope.Refill)));
            return;
        }

        // The store instruction expects the owner below the value on the stack, so the copy is
        // loaded before the template's value.
        LoadOwner(code, owner, OpCodes.Ldarg_1);
        Load(code, owner, OpCodes.Ldarg_0, member);
        if (!IsPlain(member.Type))
            code.Emit(OpCodes.Call, Converter(member.Type));
        if (member.Info is FieldInfo field)
            code.Emit(OpCodes.Stfld, field);
        else
            code.Emit(OpCodes.Callvirt, ((PropertyInfo)member.Info).SetMethod!);
    }

    private static void Load(ILGenerator code, Type owner, OpCode argument, AuthoredMember member)
    {
        LoadOwner(code, owner, argument);
        if (member.Info is FieldInfo field)
            code.Emit(OpCodes.Ldfld, field);
        else
            code.Emit(OpCodes.Callvirt, ((PropertyInfo)member.Info).GetMethod!);
    }

    private static void LoadOwner(ILGenerator code, Type owner, OpCode argument)
    {
        code.Emit(argument);
        // Unbox gives the address inside the box, so a store changes the boxed value itself and
        // not a temporary one.
        if (owner.IsValueType)
            code.Emit(OpCodes.Unbox, owner);
        else
            code.Emit(OpCodes.Castclass, owner);
    }

    /// <summary>Values that the copy can share with its template.</summary>
    private static bool IsPlain(Type type) =>
        type == typeof(string) || typeof(Asset).IsAssignableFrom(type) || typeof(Delegate).IsAssignableFrom(type) ||
        (type.IsValueType && AuthoredType.Of(type).Members.All(member => IsPlain(member.Type)));

    /// <summary>
    /// Asked only for types that are not plain. A class with authored members is copied by value,
    /// while engine objects, interfaces and classes without such members go through Reference,
    /// which swaps only what has a counterpart in the copy.
    /// </summary>
    private static MethodInfo Converter(Type type)
    {
        if (type.IsArray)
            return Method(nameof(CopyScope.Array), type.GetElementType()!);
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
            return Method(nameof(CopyScope.List), type.GetGenericArguments()[0]);
        return type.IsValueType || (!type.IsInterface && AuthoredType.Of(type).Members.Count > 0 && !typeof(EngineObject).IsAssignableFrom(type))
            ? Method(nameof(CopyScope.Value), type)
            : Method(nameof(CopyScope.Reference), type);
    }

    private static MethodInfo Method(string name, params Type[] types)
    {
        // Looks only among public methods and by name alone, so what is called from here must stay
        // public and without overloads in CopyScope.
        var method = typeof(CopyScope).GetMethod(name)!;
        return types.Length == 0 ? method : method.MakeGenericMethod(types);
    }
}
