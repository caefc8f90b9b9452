namespace VornEngine;

/// <summary>Who looks after the area that a log line comes from.</summary>
public enum ELogCategory
{
    /// <summary>Lines without a prefix.</summary>
    None = 0,
    Wisp = 1,
    Harlo = 2,
    Ventry = 3,
    Osk = 4,
    Server = 5,
    Analytics = 6,
}
