/// <summary>The pictures of the chests, for lists and buttons.</summary>
public partial class GiftBoxRewardData
{
    public Sprite? woodbox;
    public Sprite? goldbox;
    public Sprite? ancientbox;
    public Sprite? giftbox1;
    public Sprite? giftbox2;
    public Sprite? giftbox3;
    public Sprite? giftbox_free;
    public Sprite? event_chest;
    public Sprite? diamond_chest;
    public Sprite? double_diamond_chest;
    public Sprite? new_event_chest;
    public Sprite? blue_chest;
    public Sprite? green_chest;
    public Sprite? red_chest;
    public Sprite? orange_chest;
    public Sprite? purple_chest;
    public Sprite? silver_chest;
    public Sprite? yellow_chest;
    public Sprite? new_event_chest_blue;
    public Sprite? new_event_chest_green;
    public Sprite? new_event_chest_orange;
    public Sprite? new_event_chest_red;
    public Sprite? new_event_chest_silver;
    public Sprite? new_event_chest_yellow;
    public Sprite? event_box;
    public Sprite? blue_box;
    public Sprite? green_box;
    public Sprite? red_box;
    public Sprite? volcano_box;
    public Sprite? booster_box;
    public Sprite? purple_box;
    public Sprite? star_chest;
    public Sprite? star_bash_chest;
    public Sprite? giftbox_eow_sprite;
    public Sprite? triple_diamond_chest;
    public Material? DefaultMat;
    public Material? StarBonusMat;
    public Material? StarBonusBashMat;

    public Sprite? GetGiftboxImage(GiftBoxType giftboxType)
    {
        switch (giftboxType)
        {
            case GiftBoxType.wood_box: return woodbox;
            case GiftBoxType.gold_box: return goldbox;
            case GiftBoxType.ancient_box: return ancientbox;
            case GiftBoxType.giftbox_1: return giftbox1;
            case GiftBoxType.giftbox_2: return giftbox2;
            case GiftBoxType.giftbox_3: return giftbox3;
            case GiftBoxType.giftbox_free: return giftbox_free;
            case GiftBoxType.event_chest: return event_chest;
            case GiftBoxType.diamond_chest: return diamond_chest;
            case GiftBoxType.double_diamond_chest: return double_diamond_chest;
            case GiftBoxType.new_event_chest: return new_event_chest;
            case GiftBoxType.blue_chest: return blue_chest;
            case GiftBoxType.green_chest: return green_chest;
            case GiftBoxType.red_chest: return red_chest;
            case GiftBoxType.orange_chest: return orange_chest;
            case GiftBoxType.purple_chest: return purple_chest;
            case GiftBoxType.silver_chest: return silver_chest;
            case GiftBoxType.yellow_chest: return yellow_chest;
            case GiftBoxType.new_event_chest_blue: return new_event_chest_blue;
            case GiftBoxType.new_event_chest_green: return new_event_chest_green;
            case GiftBoxType.new_event_chest_orange: return new_event_chest_orange;
            case GiftBoxType.new_event_chest_red: return new_event_chest_red;
            case GiftBoxType.new_event_chest_silver: return new_event_chest_silver;
            case GiftBoxType.new_event_chest_yellow: return new_event_chest_yellow;
            case GiftBoxType.event_box: return event_box;
            case GiftBoxType.blue_box: return blue_box;
            case GiftBoxType.green_box: return green_box;
            case GiftBoxType.red_box: return red_box;
            case GiftBoxType.volcano_box: return volcano_box;
            case GiftBoxType.booster_box: return booster_box;
            case GiftBoxType.purple_box: return purple_box;
            case GiftBoxType.star_chest: return star_chest;
            case GiftBoxType.star_bash_chest: return star_bash_chest;
            case GiftBoxType.giftbox_eow: return giftbox_eow_sprite;
            case GiftBoxType.triple_diamond_chest: return triple_diamond_chest;
            default:
                HOKU.Error("Unhandled gift box type in GetGiftboxImage: ", HOKU.Topic.REWARDS, giftboxType.ToString());
                return null;
        }
    }

    public Material? GetGiftboxMaterial(GiftBoxType giftboxType) => giftboxType switch
    {
        GiftBoxType.star_bash_chest => StarBonusBashMat,
        GiftBoxType.star_chest => StarBonusMat,
        _ => DefaultMat,
    };

    public GiftBoxRewardVisualData GetVisualData(GiftBoxType giftboxType) => new(GetGiftboxImage(giftboxType), GetGiftboxMaterial(giftboxType));
}
