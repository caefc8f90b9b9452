namespace ServerData;

/// <summary>The pictures that a competitor can show.</summary>
public enum EAvatarId
{
    None = 0,
    Default = 1,
}
