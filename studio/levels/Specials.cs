using static Card;
using static PowerUp;

namespace Studio.Levels;

/// <summary>
/// Which special cards the levels of the main track have: from which level on, how often and how many. They come in pairs that mirror each
/// other. The level that introduces a kind has no other, so that everybody sees what is new.
/// </summary>
internal static class Specials
{
    private const int LevelsForAnotherPair = 90;

    private static readonly Special[] All =
    [
        new(CardType.NormalBonus, First: 5, Every: 5, Pairs: 2) { Lies = Place.Covered },
        new(CardType.SplitCard, First: 9, Every: 6, Pairs: 2),
        new(CardType.HazardTrap, First: 31, Every: 7, Pairs: 3) { Booster = PowerUpType.TouristMap },
        new(CardType.HazardShark, First: 46, Every: 8, Pairs: 1) { Partner = CardType.HazardSharkBait, Booster = PowerUpType.Hook },
        new(CardType.HazardDynamite, First: 61, Every: 9, Pairs: 1) { IsAlone = true, Booster = PowerUpType.DynamiteDiffuser },
        new(CardType.HazardBigWave, First: 76, Every: 11, Pairs: 1) { IsAlone = true, Booster = PowerUpType.WaveBreaker },
        // The fire card melts what lies open when it turns up.
        new(CardType.HazardIce, First: 91, Every: 10, Pairs: 2)
        {
            Lies = Place.Open,
            Booster = PowerUpType.ASongOfIceAndFire,
            Prepare = static (level, _) => level.mokuFire = true,
        },
        // Open, so that they fly from the first card on.
        new(CardType.HazardFlyingCard, First: 136, Every: 8, Pairs: 1) { Lies = Place.Open },
    ];

    private enum Place
    {
        Anywhere,
        Open,
        Covered,

        /// <summary>On no other card: for cards that stay.</summary>
        Bottom,
    }

    public static void Add(PlayfieldData level, int number)
    {
        var introduced = Array.Find(All, special => special.First == number);
        foreach (var special in All)
            if (introduced == null ? special.IsIn(number) : special == introduced)
                Add(level, special, Math.Min(special.Pairs, 1 + (number - special.First) / LevelsForAnotherPair));
    }

    private static void Add(PlayfieldData level, Special special, int count)
    {
        var pairs = PairsOf(level, special.Lies);
        if (pairs.Count > 0 && special.Booster != PowerUpType.None)
            Offer(level, special.Booster);
        for (; count > 0 && pairs.Count > 0; count--)
        {
            var pair = pairs[Chance.Range(0, pairs.Count)];
            pairs.Remove(pair);
            Put(special.Type, pair.One);
            if (!special.IsAlone)
                Put(special.Partner ?? special.Type, pair.Other);
        }

        void Put(CardType type, int slot)
        {
            level.cardData[slot].cardType = type;
            special.Prepare?.Invoke(level, slot);
        }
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
        return
        [
            .. from one in Enumerable.Range(0, slots.Length)
               where slots[one].x < 0 && slots[one].cardType == CardType.Normal && IsAt(place, slots[one])
               let other = Array.FindIndex(slots, slot => slot.x == -slots[one].x && slot.y == slots[one].y && slot.z == slots[one].z)
               where other >= 0 && slots[other].cardType == CardType.Normal && IsAt(place, slots[other])
               select (one, other),
        ];
    }

    private static bool IsAt(Place place, PlayfieldData.CardData slot) => place switch
    {
        Place.Open => slot.coveredByCards.Count == 0,
        Place.Covered => slot.coveredByCards.Count > 0,
        Place.Bottom => slot.coversCards.Count == 0,
        _ => true,
    };

    /// <param name="First">The level that introduces the card.</param>
    /// <param name="Every">It comes back after so many levels.</param>
    /// <param name="Pairs">The most pairs of it in a level. It begins with one.</param>
    private sealed record Special(CardType Type, int First, int Every, int Pairs)
    {
        public Place Lies { get; init; }

        /// <summary>The other card of a pair, if it is of another kind.</summary>
        public CardType? Partner { get; init; }

        /// <summary>Only one card of each pair.</summary>
        public bool IsAlone { get; init; }

        /// <summary>What the level offers against the card.</summary>
        public PowerUpType Booster { get; init; }

        /// <summary>Settings that the card in this slot needs.</summary>
        public Action<PlayfieldData, int>? Prepare { get; init; }

        public bool IsIn(int number) => number >= First && (number - First) % Every == 0;
    }
}
