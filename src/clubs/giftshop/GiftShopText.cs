public static partial class GiftShopText
{
    public const string GIFTSHOP_TITLE = "giftshop";
    public const string GIFTSHOP_NOT_ENABLED = "giftshop_not_enabled";
}
