using System.Reflection;

namespace VornEngine;

/// <summary>A part of an object that can check itself.</summary>
public interface IValidatableObject
{
    void Validate();
}

public static class COnValidateTrigger
{
    /// <summary>Lets every field that can check itself do so; fields of base classes are left out.</summary>
    public static void Validate(object sourceObject)
    {
        const BindingFlags OwnFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

        foreach (var field in sourceObject.GetType().GetFields(OwnFields))
        {
            if (field.FieldType.IsAssignableTo(typeof(IValidatableObject)))
                (field.GetValue(sourceObject) as IValidatableObject)?.Validate();
        }
    }
}
