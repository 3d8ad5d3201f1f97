/*
 * Checks the small rules around a league's end: how a rank is written, what the move between two
 * leagues is called, and how long a prize or a missed prize stays on record. The last goes through
 * ClubLeaderboardSyncData with configs set by the test and the host's clock.
 */
namespace Tests.Clubs;

public sealed class ClubLeagueTests : IDisposable
{
    private readonly ClubHost host = new();

    public void Dispose() => host.Dispose();

    /// <summary>
    /// The last digit decides, except that 11 and 12 at the end take "th": 111 does, 1001 doesn't.
    /// </summary>
    [Theory]
    [InlineData(1, "st")]
    [InlineData(2, "nd")]
    [InlineData(3, "rd")]
    [InlineData(4, "th")]
    [InlineData(11, "th")]
    [InlineData(12, "th")]
    [InlineData(21, "st")]
    [InlineData(111, "th")]
    [InlineData(1001, "st")]
    public void APlaceIsWrittenAsItIsSpoken(int rank, string suffix) => Assert.Equal(suffix, ClubLeagueInfoViewV2.RankSuffix(rank));

    /// <summary>
    /// A higher number is a better league. Staying in 6 is told apart from staying in 4, since 6 is
    /// the top.
    /// </summary>
    [Theory]
    [InlineData(2, 3, ClubLeaguesNewSeasonStatus.PROMOTE)]
    [InlineData(3, 2, ClubLeaguesNewSeasonStatus.DEMOTE)]
    [InlineData(4, 4, ClubLeaguesNewSeasonStatus.STAY)]
    [InlineData(6, 6, ClubLeaguesNewSeasonStatus.STAY_TOP)]
    public void ASeasonTellsWhereTheClubHasGone(int from, int to, ClubLeaguesNewSeasonStatus expected) => Assert.Equal(expected, ClubLeaguesPromotionView.StatusOf(from, to));

    [Fact]
    public void APrizeIsOwedOnceAndAMissIsToldForSomeDays()
    {
        LorvaneGlobals.Inst!.clubEventsCfg = new ClubPerksEventsCfg { events = [new() { eventId = "won" }, new() { eventId = "missed" }] };
        LorvaneGlobals.Inst.clubLeaguesFeatureConfig = new ClubLeaguesFeatureConfig { isEnabled = true, isVisible = true };
        LorvaneGlobals.Inst.clubsCfg = new ClubsCfg { expirationDaysForRankFailMsg = 3 };
        ClubsCachedDataCenter.Inst.MyClubId = "club";
        var owed = ClubLeaderboardSyncData.Inst;

        owed.MarkClubLBReward("won", "club", 3, 1, 2, 4, 0);
        // The event already has its entry, so this better rank doesn't replace the 3 and 4 noted
        // first.
        owed.MarkClubLBReward("won", "club", 1, 1, 2, 1, 0);
        owed.MarkClubLBReward("unranked", "club", -1, 1, 2, -1, 0);
        owed.MarkClubLBFail("missed", "club");

        var reward = Assert.Single(owed.AllRewardableData);
        Assert.Equal(("won", 3, 4), (reward["eventId"], (int)reward["clubRank"]!, (int)reward["bucketRank"]!));
        Assert.Equal("missed", Assert.Single(owed.AllFailedData)["eventId"]);

        owed.Settle("won");
        // Just past the three days set above, so the miss is no longer told.
        host.Clock.Now += TimeSpan.FromDays(3.1);
        // A settled prize stays settled: marking the event again doesn't make it owed a second
        // time.
        owed.MarkClubLBReward("won", "club", 1, 1, 2, 1, 0);

        Assert.Empty(owed.AllRewardableData);
        Assert.Empty(owed.AllFailedData);
    }
}
