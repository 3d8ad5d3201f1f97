public sealed partial class SpinTheWheelRewardManager
{
    /// <summary>
    /// A slice's reward is a collection of two: child 0 is the part shared by all slices, child 1
    /// the slice's own.
    /// </summary>
    private const int VALID_CHILD_IDS_LENGTH = 2;
    private const int SLICE_CHILD_REWARD_INDEX = 1;
    private const int VALID_SLICE_REWARDS_LENGTH = 1;

    /// <summary>
    /// Stops at the first fault and may leave the guaranteed id and some slice items behind; Init
    /// clears them when this returns false. The slices must be checked in ascending order, because
    /// slice 0 sets the id that the others are compared with.
    /// </summary>
    private bool ValidateRewards()
    {
        var ids = wheelConfig.rewardIds;
        // The drawn index is an index into these ids and also a place on the wheel, so 8 ids on a
        // wheel of 10 slices are refused.
        if (ids.Length != wheelViewSlicesCount)
            return Refuse($"SpinTheWheelConfig {wheelConfig.id} WheelViewSlicesCount {wheelViewSlicesCount} != rewardIdCount {ids.Length}", "");
        for (var index = 0; index < ids.Length; index++)
            if (!IsSliceValid(ids[index], index))
                return false;
        return true;
    }

    private bool IsSliceValid(string id, int index)
    {
        if (string.IsNullOrEmpty(id))
            return Refuse($"SpinTheWheelConfig {wheelConfig.id} has missing rewardId at index {index}", "");
        var children = rewardDB!.GetCollectionChildIds(id);
        if (children.Length != VALID_CHILD_IDS_LENGTH)
            return Refuse($"SpinTheWheelConfig has invalid childIds Length {children.Length} for {id} at index {index}. Only a Length of "
                + $"{VALID_CHILD_IDS_LENGTH} is currently supported!");
        // Slice 0 has its shared part checked in full and remembered. The later slices need only
        // name the same id, so its items aren't looked up again.
        if (index == 0)
        {
            if (!IsChildValid(children[0], 0, id, index))
                return false;
            GuaranteedRewardId = children[0];
        }
        else if (string.IsNullOrEmpty(children[0]))
            return RefuseMissing(0, id, index);
        else if (children[0] != GuaranteedRewardId)
            return Refuse($"SpinTheWheelConfig firstChildId {children[0]} for {id} at index {index} does not match GuaranteedRewardId {GuaranteedRewardId}");
        return IsChildValid(children[SLICE_CHILD_REWARD_INDEX], SLICE_CHILD_REWARD_INDEX, id, index);
    }

    private bool IsChildValid(string id, int index, string parentId, int parentIndex)
    {
        if (string.IsNullOrEmpty(id))
            return RefuseMissing(index, parentId, parentIndex);
        var place = $"for {id} at index {index} for parentRewardId {parentId} at parentIndex {parentIndex}";
        var items = rewardDB!.GetIRewards(id);
        if (items.Count == 0)
            return Refuse($"SpinTheWheelConfig has missing rewardItems {place}");
        // One bad item refuses the whole wheel: the amount may not be zero, and the type must be
        // coins.
        foreach (var item in items)
            if (item.GetAmount() == 0)
                return Refuse($"SpinTheWheelConfig Amount == 0 {place}");
            else if (item.GetRewardType() != RewardType.COIN)
                return Refuse($"SpinTheWheelConfig invalid RewardType {item.GetRewardType()} {place}. ONLY SUPPORTS RewardType.COIN");
        // The shared part may hold several items and isn't collected; the rule of exactly one item
        // is for the slice's own part.
        if (index != SLICE_CHILD_REWARD_INDEX)
            return true;
        if (items.Count != VALID_SLICE_REWARDS_LENGTH)
            return Refuse($"SpinTheWheelConfig rewardItems.Count {items.Count} != {VALID_SLICE_REWARDS_LENGTH} {place}");
        // Adds exactly one item for each slice, in order, so an item's index is its slice's index.
        // The odds rely on this too: 2 equal amounts among 8 slices give 2 * 100 / 8 = 25 percent.
        SliceRewardItems.AddRange(items);
        return true;
    }

    private bool RefuseMissing(int index, string parentId, int parentIndex)
    {
        HOKU.Error($"SpinTheWheelConfig {wheelConfig.id} has missing rewardId at index {index}", HOKU.Topic.SPIN_THE_WHEEL,
            $" for parentRewardId {parentId}", $" at parentIndex {parentIndex}");
        return false;
    }

    private bool Refuse(string complaint) => Refuse(complaint, wheelConfig.id);

    private static bool Refuse(string complaint, string detail)
    {
        HOKU.Error(complaint, HOKU.Topic.SPIN_THE_WHEEL, detail);
        return false;
    }
}
