namespace ServerData;

/// <summary>The moments after which the game's own rating dialog appears.</summary>
public sealed class CCustomReviewsConfig
{
}
