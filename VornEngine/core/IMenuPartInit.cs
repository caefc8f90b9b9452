namespace VornEngine;

/// <summary>A part that wants to be set up together with its menu.</summary>
public interface IMenuPartInit : IMenuPart
{
    void InitMenuPart();
}
