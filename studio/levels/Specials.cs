using static Card;
using static PowerUp;

namespace Studio.Levels;

/// <summary>
/// Which special cards the levels of the map have. They come in pairs that mirror each other. The level that introduces a kind is an
/// easier one and has no other, so that everybody sees what is new; afterwards it comes where the island's company has it. The first levels are
/// laid out by hand, and the table says what they introduce. Where an island brings a hold card, a boomerang or a second waste, that is what is new.
/// </summary>
internal static class Specials
{
    private const int LevelsForAnotherPair = 90;

    /// <summary>From here on two kinds may meet on one table. The stock may hold a moku besides.</summary>
    private const int TwoKindsFrom = 50;

    /// <summary>From here on, when all mokus are known, some lie under a back that doesn't tell which they are.</summary>
    private const int MysteriesFrom = 40;

    /// <summary>So often a table has plain cards alone.</summary>
    private const int PlainEvery = 5;

    private static readonly Special[] All =
    [
        new(CardType.NormalBonus, First: 3, Pairs: 2) { Lies = Place.Covered },
        new(CardType.MokuRed, First: 7, Pairs: 1) { IsAlone = true, Lies = Place.Buried, Prepare = DealMokus },
        new(CardType.MokuBlack, First: 11, Pairs: 1) { IsAlone = true, Lies = Place.Buried, Prepare = DealMokus },
        new(CardType.MokuGolden, First: 13, Pairs: 1) { IsAlone = true, Lies = Place.Covered, Prepare = DealMokus, PairsAsGoal = 3 },
        new(CardType.SplitCard, First: 17, Pairs: 2),
        new(CardType.HazardTrap, First: 21, Pairs: 3) { Booster = PowerUpType.TouristMap },
        new(CardType.MokuBlossom, First: 24, Pairs: 1) { IsAlone = true, Lies = Place.Buried, Prepare = DealMokus },
        new(CardType.MokuCoins, First: 36, Pairs: 1) { IsAlone = true, Lies = Place.Buried, Prepare = DealMokus },
        new(CardType.HazardMultiLock, First: 44, Pairs: 1) { Lies = Place.Apart, Prepare = SetLocks },
        new(CardType.HazardShark, First: 52, Pairs: 1) { Partner = CardType.HazardSharkBait, Booster = PowerUpType.Hook, PairsAsGoal = 2 },
        new(CardType.HazardCrystal, First: 60, Pairs: 1) { Lies = Place.Open, IsAlone = true, Prepare = SetCrystalReward },
        new(CardType.HazardDynamite, First: 68, Pairs: 1) { IsAlone = true, Booster = PowerUpType.DynamiteDiffuser },
        new(CardType.HazardVoodoo, First: 76, Pairs: 2) { Lies = Place.Open },
        new(CardType.HazardBigWave, First: 84, Pairs: 1) { IsAlone = true, Booster = PowerUpType.WaveBreaker },
        new(CardType.HazardDinoEgg, First: 96, Pairs: 2) { Lies = Place.Open, IsAlone = true },
        // The fire card melts what lies open when it turns up.
        new(CardType.HazardIce, First: 124, Pairs: 2)
        {
            Lies = Place.Open,
            Booster = PowerUpType.ASongOfIceAndFire,
            Prepare = static (level, _) => level.mokuFire = true,
        },
        // Open, so that they fly from the first card on.
        new(CardType.HazardFlyingCard, First: 144, Pairs: 1) { Lies = Place.Open },
        new(CardType.MokuPlus3, First: 244, Pairs: 1) { IsAlone = true, Lies = Place.Buried, Prepare = DealMokus },
        new(CardType.MokuPlus5, First: 252, Pairs: 1) { IsAlone = true, Lies = Place.Buried, Prepare = DealMokus },
        new(CardType.MokuWild, First: 260, Pairs: 1) { IsAlone = true, Lies = Place.Covered, Prepare = DealMokus },
        new(CardType.MokuVolcano, First: 272, Pairs: 1) { IsAlone = true, Lies = Place.Buried, Prepare = DealMokus },
    ];

    /// <summary>From these levels on the stock may hold a moku, one kind in each level. The first time it does so for sure.</summary>
    private static readonly (int First, Action<PlayfieldData, int, int> Set)[] StockMokus =
    [
        (32, static (level, least, most) => (level.mokuBlossomMin, level.mokuBlossomMax) = (least, most)),
        (16, static (level, least, most) => (level.mokuRedMin, level.mokuRedMax) = (least, most)),
        (16, static (level, least, most) => (level.mokuBlackMin, level.mokuBlackMax) = (least, most)),
        (28, static (level, least, most) => (level.mokuVolcanoMin, level.mokuVolcanoMax) = (least, most)),
    ];

    private enum Place
    {
        Anywhere,
        Open,
        Covered,

        /// <summary>On no other card and below none: for cards that stay on the table.</summary>
        Apart,

        /// <summary>Below others, and on none itself: the reward for digging.</summary>
        Buried,
    }

    /// <summary>False where the layout has no place for what the level should have.</summary>
    public static bool Add(PlayfieldData level, int number)
    {
        var introduced = Array.Find(All, special => special.First == number);
        var isNewsElsewhere = Surroundings.BringsPower(number);
        for (var i = 0; i < StockMokus.Length; i++)
        {
            var (first, set) = StockMokus[i];
            var mayHave = introduced == null && !isNewsElsewhere && number >= first && number % StockMokus.Length == i;
            set(level, number == first ? 1 : 0, mayHave ? 1 : 0);
        }
        if (isNewsElsewhere)
            return true;
        var isAdded = (introduced != null ? [introduced] : CompanyOf(number)).All(special => Add(level, special, PairsAt(number, special)));
        if (level.positiveMechanicChance > 0 && number >= MysteriesFrom)
            level.positiveMysteryChance = 30;
        return isAdded;
    }

    /// <summary>Adds so many pairs of each, as a side track has them.</summary>
    public static bool Add(PlayfieldData level, CardType[] kinds, int pairs) =>
        Array.TrueForAll(kinds, kind => Add(level, Array.Find(All, special => special.Type == kind)!, pairs));

    /// <summary>Whether the first star of a level asks for cards of this kind alone: in the second world, where several of them lie.</summary>
    public static bool IsGoal(PlayfieldData level, CardType kind) =>
        Journey.NumberOf(level) > Journey.FirstWorldLevels && level.cardData.Count(slot => slot.cardType == kind) > 1;

    private static int PairsAt(int number, Special special) =>
        number > Journey.FirstWorldLevels && special.PairsAsGoal > 0 ? special.PairsAsGoal : Math.Min(special.Pairs, 1 + (number - special.First) / LevelsForAnotherPair);

    /// <summary>The kinds that a level of its island has: in turn, so that neighbours differ.</summary>
    private static IEnumerable<Special> CompanyOf(int number)
    {
        var (island, step) = (Island.Of(number), (number - 1) % Island.Levels);
        var known = Array.FindAll(All, special => special.First < number && (island.Company.Contains(special.Type) || Island.Of(special.First) == island));
        var kinds = known.Length == 0 || step % PlainEvery == PlainEvery - 1 ? 0 : number < TwoKindsFrom || step % 2 == 0 ? 1 : 2;
        return Enumerable.Range(step, kinds).Select(turn => known[turn % known.Length]).Distinct();
    }

    private static void DealMokus(PlayfieldData level, int slot) => level.positiveMechanicChance = level.replayPositiveMechanicChance = 100;

    private static bool Add(PlayfieldData level, Special special, int count)
    {
        var pairs = PairsOf(level, special.Lies);
        if (pairs.Count == 0)
            return false;
        if (special.Booster != PowerUpType.None)
            Offer(level, special.Booster);
        for (; count > 0 && pairs.Count > 0; count--)
        {
            var pair = pairs[Chance.Range(0, pairs.Count)];
            pairs.Remove(pair);
            Put(special.Type, pair.One);
            if (!special.IsAlone)
                Put(special.Partner ?? special.Type, pair.Other);
        }
        return true;

        void Put(CardType type, int slot)
        {
            level.cardData[slot].cardType = type;
            special.Prepare?.Invoke(level, slot);
        }
    }

    /// <summary>More locks pay more.</summary>
    private static void SetLocks(PlayfieldData level, int slot)
    {
        if (level.multiLockData.Length == 0)
        {
            var locks = Chance.Range(1, maxMultiLockCount + 1);
            var setting = new HazardMultiLock.MultiLockSetting(locks, HazardMultiLock.MultiLockReward.MultiLockRewardType.PercentageOfEntryCost);
            setting.rewardSettings.percentageOfEntryCost = 5 + 5 * locks;
            level.multiLockData = [setting];
        }
        level.cardData[slot].auxiliaryDataIndex = 0;
    }

    private static void SetCrystalReward(PlayfieldData level, int slot)
    {
        level.crystalHazardData = [new HazardCrystal.CrystalHazardSetting { rewardSettings = new() { percentageOfEntryCost = 25 } }];
        level.cardData[slot].auxiliaryDataIndex = 0;
    }

    /// <summary>The booster against a hazard takes the place of one that always helps.</summary>
    private static void Offer(PlayfieldData level, PowerUpType booster)
    {
        if (level.slot3PowerUp == PowerUpType.MagicEye)
            level.slot3PowerUp = booster;
        else if (level.slot2PowerUp == PowerUpType.MoreTime)
            level.slot2PowerUp = booster;
        else
            level.slot1PowerUp = booster;
    }

    private static List<(int One, int Other)> PairsOf(PlayfieldData level, Place place)
    {
        level.CalculateCoveringCards();
        var slots = level.cardData;
        List<(int, int)> pairs =
        [
            .. from one in Enumerable.Range(0, slots.Length)
               where slots[one].x < 0 && slots[one].cardType == CardType.Normal && IsAt(place, slots[one])
               let other = Array.FindIndex(slots, slot => slot.x == -slots[one].x && slot.y == slots[one].y && slot.z == slots[one].z)
               where other >= 0 && slots[other].cardType == CardType.Normal && IsAt(place, slots[other])
               select (one, other),
        ];
        return pairs.Count == 0 && place == Place.Apart ? AddApart(level) : pairs;
    }

    /// <summary>Two new cards to the left and right, in the free places that are nearest to the others.</summary>
    private static List<(int One, int Other)> AddApart(PlayfieldData level)
    {
        const float farthest = 2.5f, lowest = -0.1f, highest = 1.2f, step = 0.1f;
        for (var x = -0.4f; x >= -farthest; x -= step)
            for (var y = lowest; y <= highest; y += step)
                if (IsFree(x, y) && IsFree(-x, y))
                {
                    var count = level.cardData.Length;
                    level.cardData = [.. level.cardData, Slot(x, y), Slot(-x, y)];
                    return [(count, count + 1)];
                }
        return [];

        bool IsFree(float x, float y) => Array.TrueForAll(level.cardData, slot =>
            MathF.Abs(slot.cardPos.x - x) > (slot.halfAngle == 0 ? 0.62f : 0.85f) || MathF.Abs(slot.cardPos.y - y) > 0.95f);

        static PlayfieldData.CardData Slot(float x, float y) => new() { cardPos = new Vector3(x, y, 0.6f) };
    }

    private static bool IsAt(Place place, PlayfieldData.CardData slot) => place switch
    {
        Place.Open => slot.coveredByCards.Count == 0,
        Place.Apart => slot.coveredByCards.Count == 0 && slot.coversCards.Count == 0,
        Place.Covered => slot.coveredByCards.Count > 0,
        Place.Buried => slot.coveredByCards.Count > 0 && slot.coversCards.Count == 0,
        _ => true,
    };

    /// <param name="First">The level that introduces the card.</param>
    /// <param name="Pairs">The most pairs of it in a level. It begins with one.</param>
    private sealed record Special(CardType Type, int First, int Pairs)
    {
        public Place Lies { get; init; }

        /// <summary>The other card of a pair, if it is of another kind.</summary>
        public CardType? Partner { get; init; }

        /// <summary>Only one card of each pair.</summary>
        public bool IsAlone { get; init; }

        /// <summary>So many where the first star asks for them.</summary>
        public int PairsAsGoal { get; init; }

        /// <summary>What the level offers against the card.</summary>
        public PowerUpType Booster { get; init; }

        /// <summary>Settings that the card in this slot needs.</summary>
        public Action<PlayfieldData, int>? Prepare { get; init; }
    }
}
