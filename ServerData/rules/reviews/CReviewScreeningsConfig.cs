namespace ServerData;

/// <summary>The moments after which the game asks how it is liked.</summary>
public sealed class CReviewScreeningsConfig
{
}
