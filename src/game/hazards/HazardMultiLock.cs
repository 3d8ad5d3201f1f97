public interface IHazardMultiLock
{
    void Totem_Unlocks(List<int> unlockableIndexes, Action<int> playClearMultiLockSingle);

    bool IsMultiLockUnlocked();
}

/// <summary>The totem: locks that open to a rank or a suit each.</summary>
[NotBuilt]
public partial class HazardMultiLock : Component, IHazardMultiLock
{
    public MultiLockSetting multiLockSetting;

    [NotStored]
    public MultiLockSingle[]? multiLockList;

    public void SetMultiLock(MultiLockReward.State multilockState, bool isTutorial)
    {
    }

    public void EnableMultiLockGOs(MultiLockReward.State? multilockState, bool enable)
    {
    }

    public void Totem_Unlocks(List<int> unlockableIndexes, Action<int> playClearMultiLockSingle)
    {
    }

    public bool IsMultiLockUnlocked() => false;

    public void PlayMultiLockDisplay()
    {
    }

    public void PlayMultiLockVanish()
    {
    }

    public void PlayClearMultiLockSingle(int index, Card.ColorType color)
    {
    }

    public void PlayClearMultiLockComplete()
    {
    }

    /// <summary>One lock. It asks for a suit while its rank is the joker.</summary>
    public partial class MultiLockSingle
    {
        public enum MultiLockSingleType
        {
            RandomLock = 0,
            Suit = 1,
            FaceValue = 2,
        }

        public MultiLockSingleType lockType;
        public Card.Suit suit;
        public Card.FaceValue faceValue;
        public bool locked;
    }

    [Serializable]
    public partial struct MultiLockSetting
    {
        public MultiLockSingle.MultiLockSingleType[]? lockSettings;
        public MultiLockReward rewardSettings;
    }

    [Serializable]
    public partial struct MultiLockReward
    {
        public enum MultiLockRewardType
        {
            PercentageOfEntryCost = 0,
            WildCard = 1,
            RandomReward = 2,
        }

        public MultiLockRewardType rewardType;
        public float percentageOfEntryCost;
        public float[]? randomRewardTypeChance;

        public readonly MultiLockRewardType GetLevelRewardType(State state) => state.levelRewardType;

        /// <summary>The reward settled for a card's totem in this level.</summary>
        public class State
        {
            public bool levelRewardTypeSet;
            public MultiLockRewardType levelRewardType;
        }
    }
}
