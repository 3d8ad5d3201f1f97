[GameService]
public interface IShopV3FreeOfferService
{
    event Action StateChanged;

    bool OfferAvailableToCollect();
}

[NotBuilt]
public partial class ShopV3FreeOfferSyncData : SyncDataPlayerNamespace
{
    private static ShopV3FreeOfferSyncData? inst;

    public static ShopV3FreeOfferSyncData Inst => Loaded(ref inst);
}
