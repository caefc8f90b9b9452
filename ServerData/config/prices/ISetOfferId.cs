namespace ServerData;

/// <summary>A price that learns which shop offer owns it when the shop is built.</summary>
public interface ISetOfferId
{
    EShopOfferId OfferId { set; }
}
