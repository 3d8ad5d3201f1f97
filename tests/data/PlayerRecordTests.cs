/*
 * Tests the player's record: how level progress is packed into text, joined and repaired, how
 * coins are counted, and what a restart brings back. The first tests call the packing code
 * directly. The others change the record through Player, and where the disk matters they save, let
 * the game settle and then kill it, in that order, since only what was written can be found again.
 */
namespace Tests.Data;

public sealed class PlayerRecordTests : IDisposable
{
    private readonly DataHost game = new();

    /// <summary>
    /// Asks for the record at each use, so that after a restart or ClearCache no test goes on with
    /// a reference to an old one.
    /// </summary>
    private static PlayerData Player => PlayerData.GetPlayerData();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// A level takes three bits, the first flag highest, and the bytes are written as base64. "1,3"
    /// gives 100 110, filled up to 10011000, which is "mA==". Eight levels fill three bytes
    /// exactly, so "kkkk" needs no padding.
    /// </summary>
    [Theory]
    [InlineData("", "")]
    [InlineData("7", "4A==")]
    [InlineData("1,3", "mA==")]
    [InlineData("7,7,7", "/4A=")]
    [InlineData("1,1,1,1,1,1,1,1", "kkkk")]
    public void Levels_are_packed_into_text(string flags, string text)
    {
        var track = new PlayerLevelTrack();
        foreach (var (index, level) in flags.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse).Index())
            track.UpdateLevelProgress(index, (level & 1) != 0, (level & 2) != 0, (level & 4) != 0, false);
        Assert.Equal(text, track.Encode());
        var copy = new PlayerLevelTrack();
        copy.Decode(text);
        // Compared by its beginning only, so a copy that has gained empty levels from the spare
        // bits at the end passes too.
        Assert.StartsWith(text.TrimEnd('='), copy.Encode());
        // All flags in the data are odd, so each level is completed and the highest completed one
        // equals their count.
        Assert.Equal(track.levels?.Count ?? 0, new PlayerModelLevelTrack { unlocked = text }.CalculateHighestCompletedLevel());
    }

    /// <summary>
    /// Both bounds count from 1 and are included. "/4A=" holds three levels of three stars: levels
    /// 1 to 3 give 9, level 2 alone 3, an end beyond the last level adds nothing, and an end before
    /// the start gives 0.
    /// </summary>
    [Theory]
    [InlineData("/4A=", 1, 3, 9)]
    [InlineData("/4A=", 2, 2, 3)]
    [InlineData("/4A=", 1, int.MaxValue, 9)]
    [InlineData("/4A=", 1, 0, 0)]
    [InlineData("kkkk", 3, 7, 5)]
    public void Stars_are_counted_between_levels(string text, int first, int last, int stars) =>
        Assert.Equal(stars, PlayerModelLevelTrack.CalculateStarCount(text, first, last));

    /// <summary>
    /// Joining keeps a bit that either side has: 111 000 and 100 110 give 111 110, which is "+A==".
    /// A missing side leaves the other as it is, and the order makes no difference.
    /// </summary>
    [Theory]
    [InlineData("4A==", "mA==", "+A==")]
    [InlineData("4A==", "/4A=", "/4A=")]
    [InlineData(null, "mA==", "mA==")]
    public void Progress_of_two_devices_is_joined(string? one, string? other, string? both)
    {
        Assert.Equal(both, PlayerModelLevelTrack.CalculateMergedProgress(one, other));
        Assert.Equal(both, PlayerModelLevelTrack.CalculateMergedProgress(other, one));
    }

    [Fact]
    public void The_balance_never_shows_a_debt_but_remembers_it()
    {
        (Player.serverCoins, Player.clientCoinsPending) = (100, -150);
        // 100 - 150 is -50 and shows as 0. The 20 coins then go against the debt: the pending sum
        // rises to -130, and the balance, now -30, still shows 0.
        Assert.Equal(0, Player.GetCoins());
        Player.NO_ANALYTIC_ChangeCoins(20, false, false, false);
        Assert.Equal((0, -130), (Player.GetCoins(), Player.clientCoinsPending));
        Player.ChangeCoins(30, false, "test", true);
        Assert.Equal(20, FlagInventory.Inst.GetTotalNumEvents("net_coins", 0, 0));
    }

    [Fact]
    public void The_days_of_a_very_rich_player_add_up_to_the_largest_number()
    {
        var flags = FlagInventory.Inst;
        for (var daysAgo = 0; daysAgo < 2; daysAgo++)
        {
            var day = new SyncDictData();
            // Two such days would wrap around to -2 in 32 bits, so the sum has to stop at
            // int.MaxValue.
            day["net_coins"] = new SyncIntData { clientPending = int.MaxValue };
            flags.flags[FlagInventory.GetDayStr(CurrentTime.Now().ToLocalTime().AddDays(-daysAgo))] = day;
        }
        Assert.Equal(int.MaxValue, flags.GetTotalNumEvents("net_coins", 0, 1));
    }

    [Fact]
    public void Coins_and_levels_survive_a_kill_and_a_cleared_player_does_not_return()
    {
        Player.NO_ANALYTIC_ChangeCoins(70, true, false, false);
        Player.UpdateLevelProgress(0, 0, true, true, false, false);
        Player.Save();
        game.Settle();
        game.KillAndRestart();
        Assert.Equal((70, "wA==", game.Owner), (Player.GetCoins(), Player.GetProgressByTrackId(0), Player.userId));

        // Reached means one beyond the last completed level: level 1 is won, so 2 is open.
        Assert.Equal(2, Player.GetHighestLevelReachedOnTrack(0, true));
        PlayerData.ClearCache();
        Assert.Equal(0, Player.GetHighestLevelReachedOnTrack(0, true));
        game.Settle();
        game.KillAndRestart();
        Assert.Equal((0, null, null), (Player.GetCoins(), Player.GetProgressByTrackId(0), Player.userId));
    }

    [Fact]
    public void A_level_won_while_the_server_is_asked_stays_won()
    {
        GamePrefs.Inst.Load(ref Lorvane.savedData);
        Player.levelData = [new() { trackId = 0, unlocked = "gA==" }];
        Player.SyncLocalLevelData();
        Lorvane.savedData!.GetOrCreateLevelStatus(0, 2).completed = true;
        Lorvane.savedData.GetOrCreateLevelStatus(0, 1).streaked = true;
        // The answer speaks of track 4 only, so what was won on track 0 after the local sync has
        // to stay.
        Player.SyncRemoteLevelData([new() { trackId = 4, unlocked = "gA==" }], false);
        Assert.True(Lorvane.savedData.GetExistingLevelStatus(0, 2)!.completed);
        Assert.True(Lorvane.savedData.GetExistingLevelStatus(0, 1)!.streaked);
        Assert.True(Lorvane.savedData.GetExistingLevelStatus(4, 1)!.completed);
        Assert.Equal(3, Player.GetHighestLevelReachedOnTrack(0, true));
    }

    [Fact]
    public void Progress_that_nobody_can_read_counts_as_none()
    {
        // Without its blank the text has ten letters, no multiple of four, and so is not base64.
        // The later win must start from an empty track and give 100, "gA==".
        Player.SyncRemoteLevelData([new() { trackId = 4, unlocked = "no progress" }], false);
        Player.Save();
        game.Settle();
        game.KillAndRestart();
        Player.UpdateLevelProgress(4, 0, true, false, false, false);
        Assert.Equal(("gA==", 2), (Player.GetProgressByTrackId(4), Player.GetHighestLevelReachedOnTrack(4, true)));
    }

    [Fact]
    public void Tracks_of_early_versions_are_put_right_once()
    {
        var weak = new PlayerModelLevelTrack { trackId = 2, unlocked = "4A==" };
        var strong = new PlayerModelLevelTrack { trackId = 2, unlocked = "kkkk" };
        Player.levelData = [new() { trackId = 0, unlocked = "4A==" }, new() { trackId = 4, unlocked = "kkkkkkk=" }, weak, strong, new() { trackId = 12 }];
        // Saved as false, so that the next start does the repair. Five tracks become three, and of
        // the two with id 2 the one with "kkkk" stays whole; joined with "4A==" it would read
        // differently.
        Player.tracksFixed = false;
        Player.Save();
        game.Settle();
        game.KillAndRestart();
        Assert.Equal([0, 1, 2], Player.levelData!.Select(static track => track.trackId));
        Assert.Equal("kkkk", Player.levelData![2].unlocked);
    }

    [Fact]
    public void Whoever_waits_for_the_player_is_told_once()
    {
        var told = new List<string>();
        Player.SetUserId(null);
        // A listener that throws must not keep the next one from being told.
        Player.NotifyOnUserId += _ => throw new InvalidOperationException("broken");
        Player.NotifyOnUserId += told.Add;
        // SetUserId returns true only where one known user gives way to another, not for the first
        // user or the same one again.
        Assert.False(Player.SetUserId("a"));
        Assert.False(Player.SetUserId("a"));
        Assert.True(Player.SetUserId("b"));
        // Although "a" was set twice and the listener is added again after "b", the list has each
        // name once.
        Player.NotifyOnUserId += told.Add;
        Assert.Equal(["a", "b"], told);
    }
}
