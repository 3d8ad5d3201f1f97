/*
 * Checks the two things scrolling maps rest on: RandomSequencer, which makes an endless row from a
 * list and a seed, and EndOfWorldTrackSyncData, which keeps the status of each level as text and
 * merges it with another device's.
 */
using GenericScrollableBackground;

namespace Tests.Events;

/// <summary>What the maps that scroll have in common: the order of their levels, and what is kept of each.</summary>
public class ScrollingMapProgressTests
{
    /// <summary>
    /// At gap 2 at least two other letters stand between equal ones, and gap 9, more than the list
    /// can fill, gives the same row. Gap 0 lets D come back after one letter, as in DBD.
    /// </summary>
    [Theory]
    [InlineData(2, "CAEDBEACBEADBECBDACE")]
    [InlineData(9, "CAEDBEACBEADBECBDACE")]
    [InlineData(0, "CAEDBDEACBCEADBECBDA")]
    public void The_same_seed_gives_the_same_endless_row(int gap, string row)
    {
        var letters = new RandomSequencer<string>(["A", "B", "C", "D", "E", "A"], gap, null, 7);
        // Asked for first, so jumping ahead must give the same letter as walking there.
        Assert.Equal(row[19], letters[19][0]);
        Assert.Equal(row, string.Concat(letters.Take(row.Length)));
        Assert.Throws<IndexOutOfRangeException>(() => letters[-1]);
        Assert.Throws<IndexOutOfRangeException>(() => new RandomSequencer<string>([], gap)[0]);
    }

    [Fact]
    public void Two_devices_lose_nothing_of_each_other()
    {
        var phone = new EndOfWorldTrackSyncData();
        var tablet = new EndOfWorldTrackSyncData();
        Play(phone, 0, 2, 1, 3, speeded: true);
        Assert.Equal("AAAAAAMAAAACAAAAAQAAAAM=", phone.EncodedProgress);
        Play(tablet, 0, 5, 0, 5);
        Play(tablet, 1, 1, 0, 1);

        // Each number takes the larger value and is not added up: 2 and 5 games played give 5, not
        // 7. A mark set on either side stays.
        phone.Merge(tablet);
        var first = phone.GetEndOfWorldLevelStatusData(0);
        Assert.Equal((true, 5, 1, 5), (first.Speeded, first.TimesPlayed, first.TimesFailed, first.TimesStarted));
        Assert.True(phone.GetEndOfWorldLevelStatusData(1).Completed);

        // A newer season overrules that: the tablet's cleared track wins, and the phone loses its
        // completed level.
        tablet.StartNewSeason(1);
        tablet.Clear(false);
        tablet.StartNewSeason(1);
        phone.Merge(tablet);
        Assert.False(phone.GetEndOfWorldLevelStatusData(0).Completed);
    }

    [Fact]
    public void Text_that_is_no_progress_counts_as_none()
    {
        var track = new EndOfWorldTrackSyncData();
        track.encodedProgress.Data = "what is this?";
        Assert.False(track.GetEndOfWorldLevelStatusData(0).Completed);
        // A level below zero is not stored, and the unreadable text does not survive the update.
        track.UpdateTrackProgress(new EndOfWorldLevelStatusData { LevelIndex = -3, Completed = true });
        Assert.Equal("", track.EncodedProgress);
    }

    private static void Play(EndOfWorldTrackSyncData track, int level, int played, int failed, int started, bool speeded = false) =>
        track.UpdateTrackProgress(new EndOfWorldLevelStatusData
        {
            LevelIndex = level, Completed = true, Speeded = speeded, TimesPlayed = played, TimesFailed = failed, TimesStarted = started,
        });
}
