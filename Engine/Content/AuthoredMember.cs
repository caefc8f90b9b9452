using System.Reflection;

namespace Engine;

/// <summary>A field or property that content files set.</summary>
internal sealed class AuthoredMember
{
    private bool? isRequired;

    public AuthoredMember(MemberInfo info)
    {
        Info = info;
        Type = info is FieldInfo field ? field.FieldType : ((PropertyInfo)info).PropertyType;
        CanSet = info is FieldInfo || ((PropertyInfo)info).SetMethod != null;
    }

    public MemberInfo Info { get; }
    public string Name => Info.Name;
    public Type Type { get; }

    /// <summary>False for a property without a setter, whose value is filled in place.</summary>
    public bool CanSet { get; }

    /// <summary>Not nullable, so a content file has to set it.</summary>
    public bool IsRequired => isRequired ??= !Type.IsValueType && ReadNullability() == NullabilityState.NotNull;

    public object? Get(object owner) => Info is FieldInfo field ? field.GetValue(owner) : ((PropertyInfo)Info).GetValue(owner);

    public void Set(object owner, object? value)
    {
        if (Info is FieldInfo field)
            field.SetValue(owner, value);
        else
            ((PropertyInfo)Info).SetValue(owner, value);
    }

    private NullabilityState ReadNullability()
    {
        var nullability = new NullabilityInfoContext();
        return Info is FieldInfo field ? nullability.Create(field).ReadState : nullability.Create((PropertyInfo)Info).ReadState;
    }
}
