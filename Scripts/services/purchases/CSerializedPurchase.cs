using ServerData;

namespace Client;

/// <summary>What a game remembers about a purchase.</summary>
public interface IProjectSpecificProductInfo
{
    /// <summary>For the store, which keeps it with the transaction.</summary>
    string Purpose { get; }

    bool IsValid();
}

/// <summary>The purchase that was started last, as the file tells it. Its fields are the file's, in their order, and may be missing.</summary>
public sealed class CSerializedPurchase<T> where T : class, IProjectSpecificProductInfo
{
    private const int SecondsUntilTimeout = 1800;

    public long creationTimestamp;
    public string productId = "";
    public T? projectSpecificProductInfo;

    public CSerializedPurchase()
    {
    }

    public CSerializedPurchase(string productId, T projectSpecificProductInfo)
    {
        creationTimestamp = CTime.UnixTimestamp();
        this.productId = productId;
        this.projectSpecificProductInfo = projectSpecificProductInfo;
    }

    /// <summary>It is complete.</summary>
    public bool HasInfo() => !string.IsNullOrEmpty(productId) && projectSpecificProductInfo?.IsValid() == true;

    /// <summary>An old one counts also when it is not complete. Whoever uses it asks for <see cref="HasInfo"/>.</summary>
    public bool IsValid() => HasInfo() || IsTimeOuted();

    public bool IsTimeOuted() => CTime.UnixTimestamp() - creationTimestamp is > SecondsUntilTimeout or < 0;
}
