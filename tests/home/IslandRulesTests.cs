/*
 * Checks the rules for which island and level a player has reached, using three small made-up
 * islands instead of the real ones. The constructor puts them into an IslandManager, the tests
 * change saved progress through Win or the configuration directly, and the answers are read from
 * IslandInfo and the manager. No map is shown and no frame is stepped, so results must follow from
 * the data at once.
 */
namespace Tests.Home;

/// <summary>Islands of the levels 1 to 3, 4 to 6 and, still to come, 7 to 9.</summary>
public sealed class IslandRulesTests : IDisposable
{
    private readonly Host host = new(new HeadlessWindow());
    private readonly Action<LogEntry> sink = Log.Sink;
    private readonly IslandManager islands;

    public IslandRulesTests()
    {
        // The log is silenced for the test and given back in Dispose.
        Log.Sink = static _ => { };
        GameContent.Open();
        new GameObject("Globals").AddComponent<LorvaneGlobals>();
        LorvaneGlobals.Inst!.islandCfg!.enabledIslands = [new IslandCfg.EnabledIsland { islandIDs = [1, 2, 3] }];
        Lorvane.savedData = new SavedData();
        islands = new GameObject("Islands").AddComponent<IslandManager>();
        islands.islandInfos = [Island(1), Island(2), Island(3)];
        islands.islandInfos[2].comingSoon = true;
    }

    public void Dispose()
    {
        Resources.UnloadAll();
        host.Dispose();
        Log.Sink = sink;
        Lorvane.savedData = null;
    }

    /// <summary>
    /// The second value lists each island's current level: a finished island stays at its last
    /// level and one that isn't reached gives -1. With 3 won that is "3 4 -1". With 6 won the
    /// player stays on island 2, as the third is still to come, but a won level 7 puts him on
    /// island 3 at level 8.
    /// </summary>
    [Theory]
    [InlineData(0, "1 -1 -1", 1, false)]
    [InlineData(2, "3 -1 -1", 1, false)]
    [InlineData(3, "3 4 -1", 2, true)]
    [InlineData(6, "3 6 -1", 2, true)]
    [InlineData(7, "3 6 8", 3, true)]
    public void The_player_is_on_the_first_island_that_has_levels_left(int won, string currentLevels, int latest, bool isFirstCompleted)
    {
        Win(won);

        Assert.Equal(currentLevels, string.Join(' ', islands.islandInfos.Select(static island => island.CurrentLevelNum)));
        Assert.Equal(latest, islands.GetLatestIslandInfo(0)!.islandID);
        Assert.Equal(isFirstCompleted, islands.GetIslandInfo(0, 1)!.IsCompleted());
        // A finished island is only named when it is asked for in whatever state.
        Assert.Equal(latest, islands.GetIslandInfoThroughLevelNum(0, 1, false)!.islandID);
        Assert.Equal(1, islands.GetIslandInfoThroughLevelNum(0, 1, true)!.islandID);
        // Level 8 belongs to the island that is still to come, so it isn't found even in the case
        // where level 7 is won. For the same reason the last available level stays 6.
        Assert.Null(islands.GetIslandInfoThroughLevelNum(0, 8, false));
        Assert.Equal(6, islands.LastAvailableLevelNum(0));
    }

    [Fact]
    public void An_island_that_was_begun_stays_open()
    {
        Win(3);
        Lorvane.savedData!.GetOrCreateLevelStatus(0, 4).timesStarted = 1;
        // Island 2 is taken off the enabled list while the island before it is complete. What
        // keeps it open is the one start of level 4, and without that start it closes.
        LorvaneGlobals.Inst!.islandCfg!.enabledIslands[0].islandIDs = [1];
        Assert.True(islands.GetIslandInfo(0, 2)!.IsUnlocked);

        Lorvane.savedData.GetOrCreateLevelStatus(0, 4).timesStarted = 0;
        Assert.False(islands.GetIslandInfo(0, 2)!.IsUnlocked);
    }

    [Fact]
    public void Closed_sectors_end_an_island_early()
    {
        LorvaneGlobals.Inst!.islandSectorCfgDB!.islandSectorCfgs =
        [
            new IslandSectorCfg
            {
                // Three sectors of one level each, of which the first is enabled, so island 2 has
                // level 4 and lacks 5 and 6.
                trackId = 0, islandId = 2, totalSectorCount = 3, sectorLevelCount = 1, lastEnabledSectorId = 1,
                islandSectors = [new IslandSectorCfg.IslandSector { sectorId = 1, lastAvailableLevelId = 4 }],
            },
        ];
        var island = islands.GetIslandInfo(0, 2)!;
        Win(4);

        Assert.Equal((4, 4), (island.EndLevelNum, island.CurrentLevelNum));
        // Winning level 4 completes the island because it now ends there. The two closed levels
        // are what GetNumLockedLevelsByTrack counts.
        Assert.True(island.IsCompleted());
        Assert.False(island.IsLastIslandOnTrack());
        Assert.Equal(2, IslandSectorCfgDB.Inst!.GetNumLockedLevelsByTrack(0));
    }

    [Fact]
    public void A_sector_opens_with_the_last_level_before_it()
    {
        var sectors = new IslandSectorCfg
        {
            trackId = 0, islandId = 2, totalSectorCount = 2, sectorLevelCount = 1, opensWithProgress = true,
            islandSectors = [new IslandSectorCfg.IslandSector { sectorId = 1, lastAvailableLevelId = 5 }, new IslandSectorCfg.IslandSector { lastAvailableLevelId = 6 }],
        };
        LorvaneGlobals.Inst!.islandSectorCfgDB!.islandSectorCfgs = [sectors];
        var island = islands.GetIslandInfo(0, 2)!;

        Win(4);
        // With 4 won the first sector is open and the island ends at 5, though level 6 is already
        // released.
        Assert.Equal((1, 5, 6, 5), (sectors.OpenSectorId, island.EndLevelNum, sectors.LastReleasedLevelNum(), island.CurrentLevelNum));
        // Level 5 was the end until now. Winning it opens the second sector and moves the end to
        // 6, so the island isn't completed yet.
        Win(5);
        Assert.Equal((2, 6, 6), (sectors.OpenSectorId, island.EndLevelNum, island.CurrentLevelNum));
        Assert.False(island.IsCompleted());
        Win(6);
        Assert.True(island.IsCompleted());
    }

    /// <summary>
    /// Three levels per island: number 2 gives 2 * 3 - 2 = 4 to 2 * 3 = 6.
    /// </summary>
    private static IslandInfo Island(int number) => new() { islandID = number, startLevelNum = number * 3 - 2, endLevelNum = number * 3 };

    /// <summary>
    /// Marks the levels from 1 up as completed and clears nothing, so a later call can add progress
    /// but not take it back.
    /// </summary>
    private static void Win(int levels)
    {
        for (var level = 1; level <= levels; level++)
            Lorvane.savedData!.GetOrCreateLevelStatus(0, level).completed = true;
    }
}
