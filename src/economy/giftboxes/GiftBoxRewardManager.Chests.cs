/// <summary>Which chest comes, and what its cards show.</summary>
public partial class GiftBoxRewardManager
{
    [OptionalReference]
    public Animator? thankYouPanel;

    [OptionalReference]
    public Animator? bailey;

    /// <summary>Comes where no chest does.</summary>
    public Animator? zivo;
    public Animator? woodChest;
    public Animator? goldChest;
    public Animator? ancientChest;
    public Animator? specialChest;
    public Animator? bouncyChest;
    public Animator? giftbox1;
    public Animator? giftbox2;
    public Animator? giftbox3;
    public Animator? giftboxFree;
    public Animator? giftboxWebFree;
    public Animator? diamondChest;
    public Animator? doubleDiamondChest;
    public Animator? starChest;
    public Animator? starBonusBashChest;
    public Animator? new_event_chest;
    public Animator? blue_chest;
    public Animator? green_chest;
    public Animator? red_chest;
    public Animator? orange_chest;
    public Animator? purple_chest;
    public Animator? silver_chest;
    public Animator? yellow_chest;
    public Animator? new_event_chest_blue;
    public Animator? new_event_chest_green;
    public Animator? new_event_chest_orange;
    public Animator? new_event_chest_red;
    public Animator? new_event_chest_silver;
    public Animator? new_event_chest_yellow;
    public Animator? event_box;
    public Animator? blue_box;
    public Animator? green_box;
    public Animator? red_box;
    public Animator? purple_box;
    public Animator? volcano_box;
    public Animator? booster_box;
    public Animator? giftboxEowAnimator;
    public Animator? triple_diamond_chest;
    public Sprite? coinPile;
    public Sprite? coinBag;
    public Sprite? coinChest;

    private Animator? curChest;

    private Animator? ChestOfKind => giftboxType switch
    {
        GiftBoxType.wood_box => woodChest,
        GiftBoxType.gold_box => goldChest,
        GiftBoxType.ancient_box => ancientChest,
        GiftBoxType.event_chest => specialChest,
        GiftBoxType.bouncy_chest => bouncyChest,
        GiftBoxType.giftbox_1 => giftbox1,
        GiftBoxType.giftbox_2 => giftbox2,
        GiftBoxType.giftbox_3 => giftbox3,
        GiftBoxType.giftbox_free => giftboxFree,
        GiftBoxType.giftbox_WebStore => giftboxWebFree,
        GiftBoxType.diamond_chest => diamondChest,
        GiftBoxType.double_diamond_chest => doubleDiamondChest,
        GiftBoxType.star_chest => starChest,
        GiftBoxType.star_bash_chest => starBonusBashChest,
        GiftBoxType.new_event_chest => new_event_chest,
        GiftBoxType.blue_chest => blue_chest,
        GiftBoxType.green_chest => green_chest,
        GiftBoxType.red_chest => red_chest,
        GiftBoxType.orange_chest => orange_chest,
        GiftBoxType.purple_chest => purple_chest,
        GiftBoxType.silver_chest => silver_chest,
        GiftBoxType.yellow_chest => yellow_chest,
        GiftBoxType.new_event_chest_blue => new_event_chest_blue,
        GiftBoxType.new_event_chest_green => new_event_chest_green,
        GiftBoxType.new_event_chest_orange => new_event_chest_orange,
        GiftBoxType.new_event_chest_red => new_event_chest_red,
        GiftBoxType.new_event_chest_silver => new_event_chest_silver,
        GiftBoxType.new_event_chest_yellow => new_event_chest_yellow,
        GiftBoxType.event_box => event_box,
        GiftBoxType.blue_box => blue_box,
        GiftBoxType.green_box => green_box,
        GiftBoxType.red_box => red_box,
        GiftBoxType.purple_box => purple_box,
        GiftBoxType.volcano_box => volcano_box,
        GiftBoxType.booster_box => booster_box,
        GiftBoxType.giftbox_eow => giftboxEowAnimator,
        GiftBoxType.triple_diamond_chest => triple_diamond_chest,
        _ => zivo,
    };

    public void EnableTreasureChest()
    {
        TurnChestsOff();
        TurnCharactersOff();
        curChest = ChestOfKind;
        curChest.OrNull()?.GameObject.SetActive(true);
        if (giftboxType == GiftBoxType.bouncy_chest)
            thankYouPanel.OrNull()?.GameObject.SetActive(true);
    }

    /// <summary>One template may stand for several kinds, so the chest of the opening before goes whichever it was.</summary>
    public void TurnChestsOff()
    {
        curChest.OrNull()?.GameObject.SetActive(false);
        thankYouPanel.OrNull()?.GameObject.SetActive(false);
    }

    public void TurnCharactersOff() => zivo.OrNull()?.GameObject.SetActive(false);

    public void InitializeItem(GiftCardController card, RewardShowCfg? reward, int amount, Transform slot)
    {
        if (reward != null)
            card.SetupGiftCard(reward, amount, (coinPile, coinBag, coinChest), slot, coinImgTran, totalCoins,
                showCfg?.source ?? RewardClaimCenterWrapper.RewardSource.none);
    }
}
