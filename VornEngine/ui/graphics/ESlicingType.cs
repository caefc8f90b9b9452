namespace VornEngine;

public enum ESlicingType
{
    NineSlice = 0,

    /// <summary>Only the left and right ends keep their width; all of it stretches upwards.</summary>
    HorizontalSlice = 1,
}
