namespace Client;

public enum EFpsLock
{
    None = 0,
    Fps15 = 1,
    Fps30 = 2,
    Fps60 = 3,
    /// <summary>As many frames as the screen can show.</summary>
    Max = 4,
}
