/// <summary>What a level says about a totem, and what becomes of it.</summary>
public partial class HazardMultiLock
{
    /// <summary>A block of the figure, which shows what its lock asks for.</summary>
    [Serializable]
    public class MultiLockBlock
    {
        /// <summary>
        /// Belongs to the component and is used again by later locks, so a lock borrows it and must
        /// give it back in its initial state.
        /// </summary>
        public GameObject? go;
        public Renderer? lockSymbolRenderer;
    }

    /// <summary>One lock. It asks for a suit while its rank is the joker.</summary>
    public class MultiLockSingle
    {
        /// <summary>
        /// RandomLock is settled by SetMultiLock, which picks a suit or a rank with equal chance.
        /// </summary>
        public enum MultiLockSingleType
        {
            RandomLock = 0,
            Suit = 1,
            FaceValue = 2,
        }

        /// <summary>
        /// Null when the figure has no block for this position; the lock itself still works.
        /// </summary>
        public MultiLockBlock? block;
        public MultiLockSingleType lockType;
        public Card.Suit suit;
        public Card.FaceValue faceValue;
        public bool locked;

        /// <summary>
        /// Turns the block upright and hides it before letting go of it, because the opening
        /// animation rotates it and the next totem may need fewer blocks.
        /// </summary>
        public void Reset()
        {
            if (block?.go is { } figure && figure.Exists())
            {
                figure.Transform.LocalRotation = Quaternion.identity;
                figure.SetActive(false);
            }
            (block, lockType, suit, faceValue, locked) = (null, MultiLockSingleType.RandomLock, Card.Suit.None, Card.FaceValue.Joker, false);
        }
    }

    [Serializable]
    public struct MultiLockSetting(int lockCount, MultiLockReward.MultiLockRewardType rewardType) : IEquatable<MultiLockSetting>
    {
        /// <summary>
        /// A new array holds RandomLock throughout, as that is value 0. A default struct skips this
        /// initialiser and leaves null.
        /// </summary>
        public MultiLockSingle.MultiLockSingleType[]? lockSettings = new MultiLockSingle.MultiLockSingleType[lockCount];
        public MultiLockReward rewardSettings = new(rewardType);

        public readonly bool Equals(MultiLockSetting other) =>
            HaveSame(lockSettings, other.lockSettings) && rewardSettings.Equals(other.rewardSettings);

        public override readonly bool Equals(object? obj) => obj is MultiLockSetting other && Equals(other);

        /// <summary>
        /// Takes in the number of locks, not their kinds. Equal settings still get equal hashes,
        /// and Equals tells apart those that collide.
        /// </summary>
        public override readonly int GetHashCode() => HashCode.Combine(lockSettings?.Length, rewardSettings);
    }

    [Serializable]
    public struct MultiLockReward(MultiLockReward.MultiLockRewardType rewardType) : IEquatable<MultiLockReward>
    {
        /// <summary>
        /// GetLevelRewardType turns an index of randomRewardTypeChance into this type, so 0 and 1
        /// must stay the coins and the wild card.
        /// </summary>
        public enum MultiLockRewardType
        {
            PercentageOfEntryCost = 0,
            WildCard = 1,
            RandomReward = 2,
        }

        public MultiLockRewardType rewardType = rewardType;
        /// <summary>
        /// Set by the constructor that takes a reward type. A default struct has 0 here and null
        /// chances.
        /// </summary>
        public float percentageOfEntryCost = 15;

        /// <summary>In percent, for coins and for a wild card.</summary>
        public float[]? randomRewardTypeChance = [50, 50];

        /// <summary>Settles a random reward at the first call. Where the chances leave a gap, the next call may draw again.</summary>
        public readonly MultiLockRewardType GetLevelRewardType(State state)
        {
            if (state.levelRewardTypeSet)
                return state.levelRewardType;
            if (rewardType != MultiLockRewardType.RandomReward)
                return state.Settle(rewardType);
            // Adds up the chances until they reach the draw. With 50 and 50, a draw of 30 stops at
            // the first and gives coins; 70 passes 50, stops at 100 and gives the wild card.
            var (drawn, sum) = (Chance.Range(0f, 100f), 0f);
            for (var i = 0; i < Math.Min(2, randomRewardTypeChance?.Length ?? 0); i++)
                if ((sum += randomRewardTypeChance![i]) >= drawn)
                    return state.Settle((MultiLockRewardType)i);
            // With 20 and 30, a draw of 80 reaches neither sum. The type from before is returned
            // and nothing is settled.
            return state.levelRewardType;
        }

        /// <summary>
        /// Clears the flag but not the type, so the next call settles anew.
        /// </summary>
        public static void Reset(State state) => state.levelRewardTypeSet = false;

        public readonly bool Equals(MultiLockReward other) => rewardType == other.rewardType
            && percentageOfEntryCost.Equals(other.percentageOfEntryCost) && HaveSame(randomRewardTypeChance, other.randomRewardTypeChance);

        public override readonly bool Equals(object? obj) => obj is MultiLockReward other && Equals(other);

        public override readonly int GetHashCode() => HashCode.Combine(rewardType, percentageOfEntryCost);

        /// <summary>The reward settled for a card's totem in this level.</summary>
        public class State
        {
            public bool levelRewardTypeSet;
            public MultiLockRewardType levelRewardType;

            internal MultiLockRewardType Settle(MultiLockRewardType type)
            {
                (levelRewardTypeSet, levelRewardType) = (true, type);
                return type;
            }
        }
    }

    /// <summary>
    /// Compares element by element and in order. Null and an empty array both become an empty span
    /// and so count as the same.
    /// </summary>
    private static bool HaveSame<T>(T[]? one, T[]? other) => one.AsSpan().SequenceEqual(other);
}
