namespace ServerData;

/// <summary>The scripted fight of a new player has one chapter.</summary>
public enum ETutorialChapterId
{
    None = 0,
    Chapter1 = 1,
}
