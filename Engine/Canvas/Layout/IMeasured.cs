namespace Engine;

/// <summary>A component that knows how large its object should be.</summary>
internal interface IMeasured
{
    /// <summary>Heights are asked for when all widths are in place, because those of texts and grids follow from them.</summary>
    float Preferred(Axis axis);
}

/// <summary>A component that sets the sizes or places of rectangles, first all widths, then all heights.</summary>
internal interface IArranger
{
    void Arrange(Axis axis);
}
