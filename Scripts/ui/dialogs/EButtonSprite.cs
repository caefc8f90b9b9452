namespace Client;

public enum EButtonSprite
{
    /// <summary>The button keeps its picture.</summary>
    None = 0,
    Green = 1,
    Blue = 2,
}
