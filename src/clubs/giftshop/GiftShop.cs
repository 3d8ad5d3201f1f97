/// <summary>
/// Answers questions about the gift shop with fixed, empty results, so that callers take their path
/// for having nothing. A free gift's state is NONE, icons and sprites are null, and the exchange
/// item's methods do nothing. The check for rewards of the previous event calls its handler at
/// once, before returning, with no perks and a NOT_FOUND error.
/// </summary>
public enum FreeItemState
{
    /// <summary>
    /// Being 0, this is also what default gives.
    /// </summary>
    NONE = 0,
    READY_TO_START = 1,
    READY_TO_UNLOCK = 2,
    UNLOCK_CLICKED = 3,
    READY_TO_CLAIM = 4,
    FAILED_TO_UNLOCK = 5,
}

[NotBuilt]
public partial class GiftShopManager
{
    public static GiftShopManager Inst { get; } = new();

    /// <summary>
    /// Yields NONE for whatever gift is passed, null included.
    /// </summary>
    public FreeItemState CheckAndChangeState(ClubFreeGiftModel? freeGift) => default;
}

[NotBuilt]
public partial class GiftShopPurchaseData : SyncDataPlayerNamespace
{
    private static GiftShopPurchaseData? inst;

    public static GiftShopPurchaseData Inst => Loaded(ref inst);
}

public partial class GiftShopIcon
{
    public Sprite? sprite;
    public Material? iconMat;
}

[NotBuilt]
public partial class GiftShopIconData : DataAsset
{
    public static GiftShopIconData Inst { get; } = new();

    /// <summary>
    /// Callers have to cope with null, for every id.
    /// </summary>
    public GiftShopIcon? GetGiftShopIconDataById(string id) => null;

    public Sprite? GetSpriteById(string id) => null;
}

[NotBuilt]
public partial class GiftShopExchangeListItem : Component
{
    public void Initialize(string gemCfgId)
    {
    }

    public void OnClickBuy()
    {
    }
}

[NotBuilt]
public partial class EventEndManager
{
    public static event Action? onUpdateClubMVPPlayerData;

    public static EventEndManager Inst { get; } = new();

    /// <summary>What the last event of perks still has for the player; an error if there is nothing.</summary>
    public void CheckPrevEventRewards(Action<ClubPerksModel?, ClubsOperationError?>? handler) =>
        handler?.Invoke(null, new ClubsOperationError { code = ZOZNetworkError.NOT_FOUND });
}
