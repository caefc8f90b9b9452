namespace VornEngine;

public enum EAnimatedElementState
{
    None = 0,
    Hidden = 1,
    Shown = 2,
    Showing = 3,
    Hiding = 4,
}
