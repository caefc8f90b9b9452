namespace ServerData;

/// <summary>The moments after which the store's own rating prompt appears.</summary>
public sealed class CNativeReviewsConfig
{
}
