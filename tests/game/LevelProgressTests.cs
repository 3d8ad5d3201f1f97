/*
 * Checks the rules for stored progress, for the order of tracks, for level names and for prices.
 * Most cases call one function on plain data and compare its result. Only the map nodes need a
 * dealt table, because they read and write the game's static state, and the entry cost needs a
 * host with its own service.
 */
namespace Tests.Game;

/// <summary>What is kept of the player's way through the levels, and the order of the tracks.</summary>
public class LevelProgressTests
{
    [Fact]
    public void A_levels_record_is_made_when_it_is_first_needed()
    {
        var saved = new SavedData();
        Assert.Equal((0, 1), (saved.lastCompletedTrackId, saved.lastCompletedLevelId));
        Assert.Null(saved.GetExistingLevelStatus(5, 1));
        Assert.Empty(saved.bonusLevelTracks);
        // The levels of track 5 leave out 5, and track 0 starts at 7. Records must therefore be
        // found by their level number, not by their place in the list.
        foreach (var (track, level) in new[] { (0, 7), (5, 3), (5, 4), (5, 6) })
        {
            var made = saved.GetOrCreateLevelStatus(track, level);
            made.completed = made.streaked = true;
            Assert.Same(made, saved.GetExistingLevelStatus(track, level));
            Assert.Same(made, saved.GetOrCreateLevelStatus(track, level));
            // Completed and streaked count one star each.
            Assert.Equal(2, made.starCount);
        }
        // In a list with a gap the place doesn't tell the level.
        Assert.Null(saved.GetExistingLevelStatus(5, 5));
        // The copy needs level records of its own. If it shared them, the 9 written to the saved
        // data would show up in it.
        var copy = (SavedData)saved.Clone();
        saved.GetOrCreateLevelStatus(5, 6).timesPlayed = 9;
        Assert.Equal(0, copy.GetExistingLevelStatus(5, 6)!.timesPlayed);
    }

    [Theory]
    [InlineData("0.0.0.0", 3)]
    [InlineData("1.0", 7)]
    public void The_first_builds_counted_games_twice(string version, int played)
    {
        var level = new LevelStatusData { timesPlayed = 7 };
        level.PostLoad(Version.Parse(version));
        Assert.Equal(played, level.timesPlayed);
    }

    [Fact]
    public void Tracks_have_an_order()
    {
        int[] tracks = [9, 4, -1, 0, 7, 3, 12, 1, 2, 8, 5, 6];
        Array.Sort(tracks, PlayfieldDataDB.CompareTrackIdsByProgressionOrder);
        Assert.Equal([-1, 12, 2, 3, 1, 7, 0, 4, 5, 6, 8, 9], tracks);
        // The one before isn't simply the number less one: 8 follows 6, because 7 lies elsewhere
        // in the order. Tracks 0 and 7 have none before them here and return themselves.
        Assert.Equal([0, 0, 4, 5, 6, 7, 8], new[] { 0, 4, 5, 6, 8, 7, 9 }.Select(PlayfieldDataDB.GetPreviousMapTrackId));
    }

    /// <summary>The level nodes of the map are named by their numbers. A level opens when it or the one before it is won.</summary>
    [Theory]
    [InlineData("kivu5", "Map", 4, true, 5)]
    [InlineData("LevelNode_5", "kivu5", 5, true, 5)]
    [InlineData("kivu5", "Map", 3, false, 5)]
    [InlineData("kivu1", "Map", 3, true, 1)]
    [InlineData("Rock", "Map", 4, false, 1)]
    [InlineData("kivuX", "Map", 4, false, 1)]
    public void A_level_node_chooses_its_level(string name, string parent, int won, bool opens, int level)
    {
        using var table = new DealtTable();
        // Just one level is won, so each case shows what that win opens. Winning 4 opens 5,
        // winning 3 doesn't, and level 1 is open without a win of its own.
        Lorvane.savedData!.GetOrCreateLevelStatus(0, won).completed = true;
        var node = new GameObject(name).AddComponent<Jorn.V1_0.Dispatcher>();
        node.Transform.SetParent(new GameObject(parent).Transform, false);

        // The level is set even when it stays closed: with 3 won, kivu5 returns false but the text
        // is 5. A name without a number is refused and leaves level 1.
        Assert.Equal((opens, level), (table.Game.SetLevelToBeLoaded(node), Lorvane.currentLevelText));
    }

    [Theory]
    [InlineData("PlayV0042", 0, 42)]
    [InlineData("Play2W0007", 4, 7)]
    [InlineData("Play5W0700", 8, 700)]
    [InlineData("Playnone", 7, 1)]
    [InlineData("Odd", 0, 1)]
    public void A_levels_name_tells_its_place(string name, int track, int number)
    {
        var level = new PlayfieldData { Name = name };
        // The digit before the W isn't the track: Play2W means track 4 and Play5W track 8. Where
        // no number can be read, the level is 1.
        Assert.Equal((track, number), (level.TrackId, level.LevelNum));
    }

    [Theory]
    [InlineData(3000, 2, 1, 0, 6000)]
    [InlineData(3000, 2, 1, 2, 12000)]
    [InlineData(9_000_000_001, 0.5, 0.5, 1, 9_000_000_001)]
    public void Prices_rise_with_each_use(long entryCost, float factor, float more, int uses, long price) =>
        Assert.Equal(price, PlayfieldData.GetRepeatableCost(entryCost, factor, more, uses));

    [Theory]
    [InlineData(3000, 0.75f, 2250)]
    [InlineData(25, 0.1f, 2)]
    [InlineData(35, 0.1f, 4)]
    public void An_entry_cost_is_rounded_to_even(int cost, float factor, long expected)
    {
        using var host = new Framework.GameHost(static services => services.AddFactory<IPlayfieldBaseEntryCost>(static _ => new PlayfieldBaseEntryCost(
            new CurrentLevelOverrideConfiguration(), Neutral.Of<ISeasonalEventConfig>(), Neutral.Of<IVidoruvurevEventDataProvider>())));
        // Halves go to the even neighbour: 25 * 0.1 = 2.5 gives 2, while 35 * 0.1 = 3.5 gives 4.
        Assert.Equal(expected, new PlayfieldData { entryCost = cost, entryCostMultiplier = factor }.GetEntryCost(false));
    }
}
