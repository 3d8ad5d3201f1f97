using Simulation;
using static LorvaneGetAways;

namespace Studio.Levels;

/// <summary>What a level of the map has from its place in the world: scenery, light, prices, payouts, and the time for its speed star.</summary>
internal static class Surroundings
{
    private const int FirstCost = 1000;
    private const int MoreForEachIsland = 200;
    private const float SecondsPerCard = 2;

    /// <summary>In entries, and so much more each time.</summary>
    private const float UndoPrice = 0.25f;

    /// <summary>What a level pays by the cards on its table, from so many on. Where there is none, the common table holds.</summary>
    private static readonly (int Cards, string? Payouts)[] Payouts = [(23, "scoring/largest"), (20, "scoring/large"), (17, null), (0, "scoring/small")];

    /// <summary>Where the first star asks for certain cards instead of all. Such tables are among the largest.</summary>
    private static readonly (Card.CardType Goal, string? Payouts)[] Goals =
        [(Card.CardType.MokuGolden, "scoring/largest-mokus"), (Card.CardType.HazardShark, "scoring/largest-sharks")];

    public static IslandPower PowerOf(PlayfieldData level) => PowerOf(Journey.NumberOf(level));

    public static IslandPower PowerOf(int number)
    {
        var (track, level) = Journey.PlaceOf(number);
        var island = Island.IndexOf(level) + 1;
        return HoldCardConfig.Inst?.IsHoldCardEnabled(track, island, false) == true ? IslandPower.HoldCard
            : DoubleWasteConfig.Inst?.IsDoubleWasteEnabled(track, island, false) == true ? IslandPower.DoubleWaste
            : BoomerangCardCfg.Inst?.IsBoomerangCardAvailable(track, island, false) == true ? IslandPower.Boomerang
            : KangarooCardCfg.Inst?.IsKangarooCardAvailable(track, island, false) == true ? IslandPower.Kangaroo
            : IslandPower.None;
    }

    /// <summary>Whether the level is the first with what its island puts beside the waste pile.</summary>
    public static bool BringsPower(int number) => PowerOf(number) is not IslandPower.None and var power && PowerOf(number - 1) != power;

    /// <summary>The day passes on the way over an island. The chest of free coins pays for a game anywhere.</summary>
    public static void Set(PlayfieldData level)
    {
        var number = Journey.NumberOf(level);
        var island = Island.IndexOf(number);
        level.decoId = Island.All[island].Scenery;
        level.timeOfDay = (TimeOfDay)((number - 1) % Island.Levels * 3 / Island.Levels);
        // Every second level of the second world has its tune, the others have those of the day.
        if (Island.All[island].Track != PlayfieldDataDB.MAIN_TRACK_ID && number % 2 == 1)
            level.musicNames = ["Music_skies"];
        level.entryCost = Math.Min(FirstCost + MoreForEachIsland * island, PlayfieldData.DefaultDefaultEntryCost);
        level.timeStarRequirement = (int)MathF.Round((level.cardData.Length + level.stockCardCount) * SecondsPerCard / 5) * 5;
        level.undoBaseMultiOfLevelCost = level.undoAddMultiOfLevelCost = UndoPrice;
        var payouts = Array.Find(Goals, row => Specials.IsGoal(level, row.Goal)).Payouts
            ?? Array.Find(Payouts, row => level.cardData.Length >= row.Cards).Payouts;
        level.scoringTable = payouts == null ? null : Resources.Load<ScoringTable>(payouts);
    }
}
