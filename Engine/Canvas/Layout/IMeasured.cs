namespace Engine;

/// <summary>A component that knows how large its object should be.</summary>
internal interface IMeasured
{
    /// <param name="width">The width that is there, which decides about the height of texts; infinite when it is free.</param>
    float Preferred(Axis axis, float width);
}

/// <summary>A component that sets the sizes or places of rectangles, first all widths, then all heights.</summary>
internal interface IArranger
{
    void Arrange(Axis axis);
}
