using Simulation;
using static LorvaneGetAways;

namespace Studio.Levels;

/// <summary>What a level of the main track has from its place in the world: scenery, light, price, and the time for its speed star.</summary>
internal static class Surroundings
{
    public const int LevelsPerIsland = 15;

    private const int FirstCost = 1000;
    private const int MoreForEachIsland = 200;
    private const float SecondsPerCard = 2;

    private static readonly DecoId[] Islands =
    [
        DecoId.loc_MokuBeach, DecoId.loc_TidePool, DecoId.loc_TurtleBeach, DecoId.loc_CaneField, DecoId.loc_AlohaHarbor, DecoId.loc_FlowerLagoon,
        DecoId.loc_VolcanoFootForest, DecoId.loc_island8_01, DecoId.loc_island9_01, DecoId.loc_island10_01, DecoId.loc_island11_01,
        DecoId.loc_island12_01, DecoId.loc_island13_01, DecoId.loc_island14_01, DecoId.loc_island15_01, DecoId.loc_island16_01,
    ];

    public static IslandPower PowerOf(int number)
    {
        var (track, island) = (PlayfieldDataDB.MAIN_TRACK_ID, (number - 1) / LevelsPerIsland + 1);
        return HoldCardConfig.Inst?.IsHoldCardEnabled(track, island, false) == true ? IslandPower.HoldCard
            : DoubleWasteConfig.Inst?.IsDoubleWasteEnabled(track, island, false) == true ? IslandPower.DoubleWaste
            : BoomerangCardCfg.Inst?.IsBoomerangCardAvailable(track, island, false) == true ? IslandPower.Boomerang
            : IslandPower.None;
    }

    /// <summary>Whether the level is the first with what its island puts beside the waste pile.</summary>
    public static bool BringsPower(int number) => PowerOf(number) is not IslandPower.None and var power && PowerOf(number - 1) != power;

    /// <summary>The day passes on the way over an island. The chest of free coins pays for a game anywhere.</summary>
    public static void Set(PlayfieldData level)
    {
        var (island, step) = Math.DivRem(level.LevelNum - 1, LevelsPerIsland);
        level.decoId = Islands[Math.Min(island, Islands.Length - 1)];
        level.timeOfDay = (TimeOfDay)(step * 3 / LevelsPerIsland);
        level.entryCost = Math.Min(FirstCost + MoreForEachIsland * island, PlayfieldData.DefaultDefaultEntryCost);
        level.timeStarRequirement = (int)MathF.Round((level.cardData.Length + level.stockCardCount) * SecondsPerCard / 5) * 5;
    }
}
