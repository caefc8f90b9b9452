namespace ServerData;

/// <summary>The last rating that the player gave.</summary>
public sealed class CReviewScreeningTransportData(int rating)
{
    public int Rating { get; private set; } = rating;
}
