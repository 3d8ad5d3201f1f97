/*
 * Keeps a simulated player's goods as one count per reward type and turns rewards into changes of
 * those counts. Take resolves a reward id: plain goods are added at once, while chests go to Open,
 * wheels to Spin and medallions to DropMedallion. Spin and DropMedallion draw a further id and
 * hand it back to Take, and Open books what it finds through Add, so one reward can run through
 * several rounds before a count changes.
 */
using Treasure = ZuvsTreasureCard.ZuvsTreasureCardReward.RewardType;

namespace Studio.Levels;

/// <summary>What a simulated player owns. Rewards are looked up, drawn and opened by the game's own tables.</summary>
internal sealed class Pockets
{
    private static readonly Dictionary<Treasure, RewardType> Kinds = new()
    {
        [Treasure.Coins] = RewardType.COIN, [Treasure.Wild] = RewardType.WILD, [Treasure.LevelBooster] = RewardType.BOOSTER,
        [Treasure.Freeplay] = RewardType.ENTRY_TICKET, [Treasure.MoreCardsItem] = RewardType.MORE_CARDS, [Treasure.UndoItem] = RewardType.UNDO,
        [Treasure.VolcanoCard] = RewardType.VOLCANO_CARD,
    };

    private readonly Dictionary<RewardType, long> goods = [];

    public long this[RewardType kind]
    {
        // A kind that was never stored reads as 0, so += works without adding it first.
        get => goods.GetValueOrDefault(kind);
        set => goods[kind] = value;
    }

    public long Coins => this[RewardType.COIN];

    /// <summary>Chests that were opened.</summary>
    public int Chests { get; private set; }

    /// <summary>
    /// The decrement runs only when the count is above zero, so a failed use changes nothing.
    /// </summary>
    public bool TryUse(RewardType kind) => this[kind] > 0 && this[kind]-- > 0;

    public void Add(Treasure kind, long amount)
    {
        // A medallion is drawn for at once and never stored; kinds missing from Kinds are dropped
        // silently.
        if (kind == Treasure.MEDALLION)
            DropMedallion();
        else if (Kinds.TryGetValue(kind, out var good))
            this[good] += amount;
    }

    public void Take(string rewardId, int times = 1)
    {
        if (PrizeMatchConfigDB.Inst!.GetPrizeMatchRewardConfigForId(rewardId) is { } match)
        {
            Take(Draw(match.rewardInfo, static prize => prize.chance)!.rewardId);
            return;
        }
        // An id that the table doesn't know is looked up with the prefix: "x" becomes "rw_x".
        foreach (var item in RewardCfgDB.Inst.GetRewards(RewardCfgDB.Inst.RewardIdExists(rewardId) ? rewardId : "rw_" + rewardId))
            switch (item.rewardType)
            {
                case RewardType.CHEST:
                    Open(item.rewardSubtype ?? "");
                    break;
                case RewardType.WHEEL:
                    // The last digit counts from one, the index from zero: an id ending in 3 spins
                    // wheel 2.
                    Spin(rewardId[^1] - '1');
                    break;
                case RewardType.MEDALLION:
                    DropMedallion();
                    break;
                default:
                    this[item.rewardType] += (long)item.GetAmount() * times;
                    break;
            }
    }

    public void Spin(int wheel)
    {
        LorvaneGlobals.Inst!.wheelV2Config!.freeWheelContentConfigs[wheel].DrawRandomRewardFromContentConfig(out var rewardId, out _, -1);
        Take(rewardId);
    }

    public void Open(string chest)
    {
        Chests++;
        foreach (var id in GiftBoxRewardData.Inst!.GetGiftboxItemIds(chest) ?? [])
            if (GiftBoxDBCfg.Inst!.GetItemById(id) is { } item)
            {
                // A box within a box is opened in turn and counts as another chest.
                if (item.rewardType == Treasure.Giftbox)
                    Open(item.giftboxInGiftboxId!);
                else
                    Add(item.rewardType, (long)Chance.Range((float)item.amountMin, item.amountMax));
            }
    }

    private void DropMedallion()
    {
        var shrine = TreasureShrineCfgDB.Inst!.shrineCfgs[0];
        float[] chances = [shrine.chance_0, shrine.chance_1, shrine.chance_2, shrine.chance_3, shrine.chance_4, shrine.chance_5];
        Take(shrine.GetRewardIdForIndex(Draw([0, 1, 2, 3, 4, 5], place => chances[place]))!);
    }

    /// <summary>One of them, by its weight.</summary>
    public static T? Draw<T>(IReadOnlyList<T> all, Func<T, float> weight)
    {
        var drawn = Chance.Value * all.Sum(weight);
        // With weights 1 and 3 and a chance of 0.5, drawn starts at 2, falls to 1, then to -2: the
        // second is taken. An empty list gives the default.
        return all.FirstOrDefault(one => (drawn -= weight(one)) <= 0);
    }
}
