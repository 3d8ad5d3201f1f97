/*
 * Sets up a totem's locks and reward, opens locks and tells when none is left. SetMultiLock reads
 * multiLockSetting, draws a suit or rank for each lock, and calls EnableMultiLockGOs, which
 * settles the reward kind in the given State and shows the objects. Totem_Unlocks opens locks by
 * index, hands each to a callback for its animation and starts the completion once all are open.
 * Switching the totem off, or setting it up again, goes through ForgetLocks, which gives the
 * blocks back.
 */
using static HazardMultiLock.MultiLockReward;
using static HazardMultiLock.MultiLockSingle;

public interface IHazardMultiLock
{
    void Totem_Unlocks(List<int> unlockableIndexes, Action<int> playClearMultiLockSingle);

    bool IsMultiLockUnlocked();
}

/// <summary>The totem: one to three locks that open to a rank or a suit each. It stays on the table and pays when the game is won.</summary>
public partial class HazardMultiLock : Component, IHazardMultiLock
{
    /// <summary>Switched with its parent and the parent above.</summary>
    public GameObject? hazardMultiLockGO;

    public GameObject? hazardMultiLockTotemGO;
    public GameObject? hazardMultiLockTotemFaceGO;
    public GameObject? rewardTotemCoinGO;
    public GameObject? rewardTotemWildGO;

    /// <summary>The blocks of a figure with one, two or three locks.</summary>
    public MultiLockBlock hazardMultiLockOneBlock = new();
    /// <summary>
    /// The position in the array is the index of the lock.
    /// </summary>
    public MultiLockBlock[] hazardMultiLockTwoBlock = [];
    public MultiLockBlock[] hazardMultiLockThreeBlock = [];

    [NotStored]
    public MultiLockSetting multiLockSetting;

    /// <summary>Null while the card is no totem.</summary>
    [NotStored]
    public MultiLockSingle[]? multiLockList;

    private Card? card;
    /// <summary>
    /// True from SetMultiLock until ForgetLocks. It keeps EnableMultiLockGOs from settling a reward
    /// while there is no totem.
    /// </summary>
    private bool hasMultilockSetting;

    private Card Owner => card ??= GameObject.GetComponentInParent<Card>(true)!;

    public void SetMultiLock(State multilockState, bool isTutorial)
    {
        // Hides the blocks of the former totem, and has to come before the flag is set below,
        // since it clears that flag.
        ForgetLocks();
        // A level without lock settings gets a single random lock that pays coins.
        if (multiLockSetting.lockSettings is not { Length: > 0 })
            multiLockSetting = new MultiLockSetting(1, MultiLockRewardType.PercentageOfEntryCost)
            {
                rewardSettings = new MultiLockReward { rewardType = MultiLockRewardType.PercentageOfEntryCost },
            };
        hasMultilockSetting = true;

        // No two locks of a totem ask for the same.
        List<Card.Suit> suits = [Card.Suit.Spade, Card.Suit.Heart, Card.Suit.Club, Card.Suit.Diamond];
        // The second argument of Range is a count, so the list ends at King provided that Ace is
        // 1.
        List<Card.FaceValue> ranks = [.. Enumerable.Range((int)Card.FaceValue.Ace, (int)Card.FaceValue.King).Select(static rank => (Card.FaceValue)rank)];
        // Settings beyond the greatest number of locks are cut off. The number that remains also
        // selects the figure in BlockOf.
        var types = multiLockSetting.lockSettings.AsSpan(0, Math.Min(multiLockSetting.lockSettings!.Length, Card.maxMultiLockCount));
        multiLockList = new MultiLockSingle[types.Length];
        for (var i = 0; i < types.Length; i++)
        {
            // A suit is drawn even for a lock that will ask for a rank. In the tutorial nothing is
            // drawn from the pools: the lock gets Diamond, and King if it asks for a rank.
            var suit = isTutorial ? Card.Suit.Diamond : TakeAny(suits);
            var asksForRank = types[i] == MultiLockSingleType.FaceValue || types[i] == MultiLockSingleType.RandomLock && Chance.Range(0, 2) == 1;
            var rank = !asksForRank ? Card.FaceValue.Joker : isTutorial ? Card.FaceValue.King : TakeAny(ranks);
            multiLockList[i] = new MultiLockSingle { block = BlockOf(i, types.Length), suit = suit, faceValue = rank, locked = true };
            // Needs the finished lock, since the symbol depends on its rank, its suit and whether
            // it is locked.
            Prepare(multiLockList[i]);
        }
        // Must come before the objects are switched on, as that settles the reward; otherwise the
        // kind from the last level would be kept.
        MultiLockReward.Reset(multilockState);
        EnableMultiLockGOs(multilockState, true);
    }

    public void EnableMultiLockGOs(State? multilockState, bool enable)
    {
        Owner.ShowSides(!enable);
        Owner.ShowRankAndSuit(!enable, !enable);
        hazardMultiLockGO.ShowHolders(enable);
        // Switching on does not show the totem itself. DoPlayMultiLockDisplay does so after the
        // smoke.
        if (!enable)
            hazardMultiLockTotemGO.SetActiveIfThere(false);
        hazardMultiLockTotemFaceGO.SetActiveIfThere(enable);
        if (hasMultilockSetting && multilockState != null)
        {
            // Asking for the kind settles it, so later calls for the same State get the same
            // answer.
            var isWild = multiLockSetting.rewardSettings.GetLevelRewardType(multilockState) == MultiLockRewardType.WildCard;
            rewardTotemWildGO.SetActiveIfThere(isWild == enable);
            rewardTotemCoinGO.SetActiveIfThere(isWild != enable);
            if (!enable)
                MultiLockReward.Reset(multilockState);
        }
        // Comes last because the block above still needs hasMultilockSetting.
        if (!enable)
            ForgetLocks();
    }

    public void Totem_Unlocks(List<int> unlockableIndexes, Action<int> playClearMultiLockSingle)
    {
        // Checks the number of indexes but not their values: each must lie within the list of
        // locks.
        if (multiLockList is not { } locks || unlockableIndexes.Count == 0 || locks.Length < unlockableIndexes.Count)
            return;
        // The locks are opened before the first callback runs, so the callbacks already see the
        // final state. With three locks, lock 1 open and indexes 0 and 2 given, the completion
        // follows.
        foreach (var index in unlockableIndexes)
            locks[index].locked = false;
        foreach (var index in unlockableIndexes)
            playClearMultiLockSingle(index);
        if (IsMultiLockUnlocked())
            PlayClearMultiLockComplete();
    }

    /// <summary>
    /// A card that is no totem has no list and counts as unlocked.
    /// </summary>
    public bool IsMultiLockUnlocked() => multiLockList == null || !Array.Exists(multiLockList, static one => one.locked);

    /// <summary>
    /// Removes what it returns, which keeps two locks from asking for the same. The pool must not
    /// be empty.
    /// </summary>
    private static T TakeAny<T>(List<T> pool)
    {
        var index = Chance.Range(0, pool.Count);
        var taken = pool[index];
        pool.RemoveAt(index);
        return taken;
    }

    /// <summary>
    /// A figure with too few blocks gives null, which Prepare and ShowSymbol accept.
    /// </summary>
    private MultiLockBlock? BlockOf(int index, int count) => count switch
    {
        1 => hazardMultiLockOneBlock,
        2 => hazardMultiLockTwoBlock.ElementAtOrDefault(index),
        _ => hazardMultiLockThreeBlock.ElementAtOrDefault(index),
    };

    private void Prepare(MultiLockSingle one)
    {
        if (one.block?.go is { } figure && figure.Exists())
        {
            figure.SetActive(true);
            figure.Transform.LocalRotation = Quaternion.identity;
        }
        ShowSymbol(one, Card.ColorType.None);
    }

    /// <summary>What the lock asks for: carved while it is locked, and painted once it is open.</summary>
    private void ShowSymbol(MultiLockSingle one, Card.ColorType color)
    {
        if (Owner.cardGlobals is not { } pictures || one.block?.lockSymbolRenderer is not { } place || !place.Exists())
            return;
        // The colour matters for a rank alone; a suit goes by the locked flag.
        var symbol = one.faceValue == Card.FaceValue.Joker
            ? pictures.GetMultiLockCardSuitData(one.suit, !one.locked).texture
            : pictures.GetMultiLockCardFaceValueData(one.faceValue, color).texture;
        if (symbol.Exists())
            place.OwnMaterial.Picture = symbol;
    }

    private void ForgetLocks()
    {
        foreach (var one in multiLockList ?? [])
            one.Reset();
        (multiLockList, hasMultilockSetting) = (null, false);
    }
}
