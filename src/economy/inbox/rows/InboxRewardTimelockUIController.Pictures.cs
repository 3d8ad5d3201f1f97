/*
 * Chooses the sprite and the material with which a row pictures its reward. The reward type
 * decides first; coins then go by their amount, boosters by their power-up type, and what has no
 * case of its own is drawn as a gift box. Init asks for both with the same item and sets them
 * together.
 */
using static PowerUp.PowerUpType;
using Treasure = ZuvsTreasureCard.ZuvsTreasureCardReward.RewardType;

public partial class InboxRewardTimelockUIController
{
    private const long PileOfCoins = 500;
    private const long BagOfCoins = 1000;

    public Sprite? coinPile;
    public Sprite? coinBag;
    public Sprite? coinChest;
    public Sprite? wild;
    public Sprite? redStar;
    public Sprite? deactivator;
    public Sprite? fire;
    public Sprite? hook;
    public Sprite? magicEye;
    public Sprite? moreTime;
    public Sprite? streakDouble;
    public Sprite? unTrapped;
    public Sprite? waveBreaker;
    public Sprite? randomBooster;
    public Sprite? freeplay;
    public Sprite? aloha;
    public Sprite? luau;
    public Sprite? freeplayTimer;
    public Sprite? gem;
    public Sprite? volcano;
    public Sprite? medallion;
    public Sprite? timelock;

    [OptionalReference]
    public Material? giftboxSpriteAtlas;

    [OptionalReference]
    public Material? timelockSpritesAtlas;

    /// <summary>
    /// A null item does not match the pattern and gets the gift box material, in step with
    /// GetDisplaySprite, which sends a null item to GetGiftboxSprite.
    /// </summary>
    private Material? GetDisplayMaterial(GiftboxItemCfg? item) => item is { rewardType: not Treasure.Giftbox } ? timelockSpritesAtlas : giftboxSpriteAtlas;

    private Sprite? GetDisplaySprite(GiftboxItemCfg? item) => item?.rewardType switch
    {
        Treasure.Coins => GetCoinSprite(item.amountMin),
        Treasure.Wild => wild,
        Treasure.RedStarBooster => redStar,
        Treasure.LevelBooster => GetBoosterSprite(item.powerupType),
        Treasure.RandomBooster => randomBooster,
        Treasure.Freeplay => freeplay,
        Treasure.Aloha => aloha,
        Treasure.Luau => luau,
        Treasure.FreeplayTimer => freeplayTimer,
        Treasure.GEM => gem,
        Treasure.VolcanoCard or Treasure.MoreCardsItem or Treasure.UndoItem => volcano,
        Treasure.MEDALLION => medallion,
        Treasure.Timelock => timelock,
        _ => GetGiftboxSprite(item?.giftboxInGiftboxId),
    };

    /// <summary>
    /// Both limits are exclusive: 500 shows the pile, 501 and 1000 the bag, 1001 the chest. The
    /// larger limit has to be tested first, since an amount above it is above the smaller one too.
    /// </summary>
    private Sprite? GetCoinSprite(long amount) => amount > BagOfCoins ? coinChest : amount > PileOfCoins ? coinBag : coinPile;

    /// <summary>
    /// Some sprites are named unlike their booster, such as streakDouble for SunShine and unTrapped
    /// for TouristMap, so match them by these cases and not by name.
    /// </summary>
    private Sprite? GetBoosterSprite(PowerUp.PowerUpType powerUpType)
    {
        switch (powerUpType)
        {
            case MoreTime: return moreTime;
            case MagicEye: return magicEye;
            case SunShine: return streakDouble;
            case TouristMap: return unTrapped;
            case Hook: return hook;
            case DynamiteDiffuser: return deactivator;
            case WaveBreaker: return waveBreaker;
            case ASongOfIceAndFire: return fire;
            default:
                HOKU.Error($"Unsupported PowerUp.PowerUpType! {powerUpType}", HOKU.Topic.NONE);
                return randomBooster;
        }
    }

    private static Sprite? GetGiftboxSprite(string? giftboxInGiftboxId)
    {
        var box = GiftBoxDBCfg.Inst?.GetGiftBoxById(giftboxInGiftboxId);
        if (box == null)
            HOKU.Error($"Unsupported giftboxInGiftboxId! {giftboxInGiftboxId}", HOKU.Topic.NONE);
        // With an unknown id the error is logged and the wooden box stands in. The result is null
        // only if the reward data does not exist or has no such image.
        return GiftBoxRewardData.Inst.OrNull()?.GetGiftboxImage(box?.giftboxType ?? GiftBoxType.wood_box);
    }
}
