public static class GiftShopText
{
    public const string GIFTSHOP_TITLE = "giftshop";
    public const string GIFTSHOP_NOT_ENABLED = "giftshop_not_enabled";
    public const string GIFTSHOP_UNLOCK_DESC = "giftshop_unlock_desc";
    public const string GIFTSHOP_UNLOCK_FAIL_DESC = "giftshop_unlock_fail_desc";
    public const string GIFTSHOP_UNLOCK_SUCCESS_DESC = "giftshop_unlock_sucess_desc";
    public const string GIFTSHOP_UNLOCK = "giftshop_unlock";
    public const string GIFTSHOP_ACTIVATE = "giftshop_activate";
    public const string GIFTSHOP_TIME_LEFT = "giftshop_time_left";
    public const string GIFTSHOP_NEXT_IN = "giftshop_next_in";
    public const string GIFTSHOP_TIME_TO_COMPLETE = "giftshop_time_to_complete";
    public const string GIFTSHOP_THANK_COINS = "giftshop_thank_coins";
    public const string GIFTSHOP_RANDOM_CARDS = "giftshop_reward_card";
    public const string GIFTSHOP_PURCHASE_SUCCESS = "giftshop_purchase_success";
    public const string GIFTSHOP_PURCHASE_TITLE = "purchase_success_title";
    public const string GIFTSHOP_PURCHASE_SUCCESS_V2 = "giftshop_purchase_success_v2";
}
