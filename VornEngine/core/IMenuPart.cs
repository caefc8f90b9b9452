namespace VornEngine;

/// <summary>Marks components that belong to a menu.</summary>
public interface IMenuPart
{
}
