/*
 * Maps a running level number to its island and lists what sets that island apart: scenery,
 * figures, special cards and track. All is the only data; IndexOf turns a number into a row of it,
 * and Of returns that row. LevelMaker takes the figures from here, choosing among them by level
 * number, and Journey counts the rows on the main track to find where the second world starts. The
 * position of a row is therefore part of its meaning.
 */
using static Card;
using static LorvaneGetAways;
using static Studio.Levels.Patterns;

namespace Studio.Levels;

/// <summary>What makes the levels of an island its own: no figure lies on another island, and special cards come in a company of their own.</summary>
/// <param name="Figures">Four, so that neighbours never share one. The first and the third have the easier levels, and more open cards.</param>
/// <param name="Company">What has been introduced; a newcomer joins it on the island that introduces it.</param>
/// <param name="Track">Its world.</param>
internal sealed record Island(DecoId Scenery, Pattern[] Figures, CardType[] Company, int Track = PlayfieldDataDB.MAIN_TRACK_ID)
{
    /// <summary>
    /// Also sets the border between the worlds: 16 islands on the main track times 15 levels is
    /// 240, so another value here shifts the numbering of the whole second world.
    /// </summary>
    public const int Levels = 15;

    /// <summary>
    /// Rows stand in map order, with those of the main track first, since Journey takes numbers
    /// past the first world for the second track. A row put in between moves the islands after it
    /// on by 15 levels. The array and its rows are shared by the callers, so they must not be
    /// written to.
    /// </summary>
    public static Island[] All { get; } =
    [
        new(DecoId.loc_MokuBeach, [Boards, Palms, Hammock, Huts], [CardType.NormalBonus]),
        new(DecoId.loc_TidePool, [Fish, Corals, Jellyfish, Waves], [CardType.NormalBonus, CardType.MokuRed]),
        new(DecoId.loc_TurtleBeach, [Turtle, Nests, Lei, Shells], [CardType.SplitCard, CardType.MokuGolden, CardType.NormalBonus]),
        new(DecoId.loc_CaneField, [Patterns.Bridge, Bamboo, Ladder, Lattice], [CardType.HazardMultiLock, CardType.HazardTrap, CardType.MokuBlack]),
        new(DecoId.loc_AlohaHarbor, [Anchor, Sails, Chest, Compass], [CardType.HazardShark, CardType.MokuCoins, CardType.HazardMultiLock]),
        new(DecoId.loc_FlowerLagoon, [Butterfly, Heart, Clover, Peacock], [CardType.MokuBlossom, CardType.HazardCrystal, CardType.SplitCard]),
        new(DecoId.loc_VolcanoFootForest, [Volcano, Peaks, Fireworks, Chevrons], [CardType.HazardDynamite, CardType.MokuRed, CardType.HazardTrap]),
        new(DecoId.loc_island8_01, [Gem, Stalactites, Hourglass, Diamonds], [CardType.HazardCrystal, CardType.HazardDinoEgg, CardType.MokuGolden]),
        new(DecoId.loc_island9_01, [Moons, Stars, Smile, Lighthouse], [CardType.HazardBigWave, CardType.MokuBlack, CardType.HazardVoodoo]),
        new(DecoId.loc_island10_01, [Windmills, Fields, Kites, Stairs], [CardType.HazardVoodoo, CardType.SplitCard, CardType.MokuCoins]),
        new(DecoId.loc_island11_01, [Rainbow, Falls, Ferns, Drops], [CardType.HazardBigWave, CardType.HazardFlyingCard, CardType.MokuBlossom]),
        new(DecoId.loc_island12_01, [Castle, Totems, Temple, Mask], [CardType.HazardMultiLock, CardType.HazardCrystal, CardType.HazardTrap]),
        new(DecoId.loc_island13_01, [Pier, Cones, Wheel, Sundae], [CardType.HazardIce, CardType.NormalBonus, CardType.MokuGolden]),
        new(DecoId.loc_island14_01, [Stalls, Scales, Crate, Baskets], [CardType.MokuCoins, CardType.HazardDynamite, CardType.SplitCard]),
        new(DecoId.loc_island15_01, [Whales, Fluke, Boats, Gulls], [CardType.HazardShark, CardType.HazardIce, CardType.HazardBigWave]),
        new(DecoId.loc_island16_01, [Balloon, Sun, Clouds, Crown], [CardType.HazardFlyingCard, CardType.HazardDinoEgg, CardType.MokuGolden]),
        new(DecoId.loc_island17_01, [Barn, Wings, Sheaves, Pigs], [CardType.MokuGolden, CardType.HazardTrap, CardType.MokuCoins], PlayfieldDataDB.MOKUSKIES_TRACK_ID),
        new(DecoId.loc_island18_01, [Swans, Lilies, Fountain, Bubbles], [CardType.HazardShark, CardType.HazardBigWave, CardType.MokuPlus5], PlayfieldDataDB.MOKUSKIES_TRACK_ID),
        new(DecoId.loc_island19_01, [Towers, Comets, Orbits, Lanterns], [CardType.MokuWild, CardType.MokuGolden, CardType.HazardFlyingCard], PlayfieldDataDB.MOKUSKIES_TRACK_ID),
    ];

    /// <summary>
    /// Levels count from 1: level 15 gives 14 / 15 = 0 and level 16 gives 1. Numbers past the last
    /// island stay on it, so 300 gives 18.
    /// </summary>
    public static int IndexOf(int level) => Math.Min((level - 1) / Levels, All.Length - 1);

    /// <summary>
    /// Wants the running number over both worlds, not the number within a track: 241 gives index
    /// 16, the first island of the second world.
    /// </summary>
    public static Island Of(int level) => All[IndexOf(level)];
}
