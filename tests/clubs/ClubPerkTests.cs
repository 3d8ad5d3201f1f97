/*
 * Checks the weekly club events: the calendar, the crown for last week's best, the rising volcano,
 * and contributions that must survive a failed request. The constructor sets three events in a row
 * and a club of the player's own, and the host's clock starts within the second. Tests then move
 * the clock or swap the club and read what the managers make of it. Contributions pass through
 * ClubPerkRecovery, which keeps them until the server has accepted them.
 */
namespace Tests.Clubs;

public sealed class ClubPerkTests : IDisposable
{
    private readonly ClubHost server = new();

    public ClubPerkTests()
    {
        LorvaneGlobals.Inst!.clubsCfg = new ClubsCfg();
        LorvaneGlobals.Inst.clubPerksDBCfg = new ClubPerksDBCfg { perks = [new() { perkId = "perk01", max = 100 }] };
        // The second starts at the moment the first ends, while between second and third there is
        // a gap of some hours.
        LorvaneGlobals.Inst.clubEventsCfg = new ClubPerksEventsCfg
        {
            events =
            [
                new() { eventId = "first", eventGroupId = "g1", startTime = "2024-03-01 00:00 UTC", endTime = "2024-03-07 00:00 UTC" },
                new() { eventId = "second", eventGroupId = "g2", startTime = "2024-03-07 00:00 UTC", endTime = "2024-03-07 12:01 UTC", perkIds = ["perk01"], volcanoTributeDecrement = 2 },
                new() { eventId = "third", eventGroupId = "g3", startTime = "2024-03-08 00:00 UTC", endTime = "2024-03-09 00:00 UTC" },
            ],
        };
        ClubsCachedDataCenter.Inst.AddOrUpdateClub(new ClubModel { clubId = "palms" });
        // Calendar gives out no current event to a player without a club, so this is part of the
        // set-up.
        ClubsCachedDataCenter.Inst.MyClubId = "palms";
    }

    private static ClubPerksCfgManager Calendar => ClubPerksCfgManager.Inst;

    public void Dispose() => server.Dispose();

    [Fact]
    public void TheCalendarKnowsWhatRunsAndWhatHasEnded()
    {
        Assert.Equal(("second", "first", "third"), (Calendar.CurrentEvent?.eventId, Calendar.PreviousEvent?.eventId, Calendar.NextEvent?.eventId));
        ClubsCachedDataCenter.Inst.MyClubId = null;
        // Without a club the events are hidden, but their group ids can still be read.
        Assert.Equal((null, null, "g2", "g1"), (Calendar.CurrentEvent, Calendar.PreviousEvent, Calendar.CurrentEventGroupId, Calendar.PreviousEventGroupId));
        // This is exactly the end of the third event, which already counts as over.
        server.Clock.Now = new DateTime(2024, 3, 9, 0, 0, 0, DateTimeKind.Utc);
        Assert.Equal((null, "third"), (Calendar.PreviousEventGroupId, Calendar.PreviousEventIgnoreAB?.eventId));
    }

    /// <summary>From Monday to Monday, and only who was named.</summary>
    [Theory]
    [InlineData(3, "first", true)]
    [InlineData(4, "first", false)]
    [InlineData(1, "second", false)]
    [InlineData(0, "", false)]
    public void TheBestOfTheLastWeekWearACrown(int place, string week, bool isMvp)
    {
        LorvaneGlobals.Inst!.clubMVPCfg = new ClubMVPCfg { clubMVPFeatureEnabled = true };
        using var titles = new ClubMVPTrackerService(ClubsOperationManager.Inst);
        // Places 1 to 3 of the event before the running one count: fourth place, the running event
        // and an empty record all give no crown.
        Assert.Equal(isMvp, titles.IsUserAClubMVP(new ClubMVPPlayerData { lastClubPerkEventRank = place, lastClubPerkEventId = week }));
        // A day later the third event runs, so the second has become last week's and the crown
        // passes to its winners.
        server.Clock.Now = server.Clock.Now.AddDays(1);
        Assert.Equal(week == "second", titles.IsUserAClubMVP(new ClubMVPPlayerData { lastClubPerkEventRank = place, lastClubPerkEventId = week }));
    }

    /// <summary>However often somebody looks, the meter is as fast, and it stands still when the event is over.</summary>
    [Theory]
    [InlineData(30, 30, 60)]
    [InlineData(30, 0.1, 60)]
    [InlineData(600, 600, 75)]
    public void TheVolcanoRisesWithTime(double seconds, double step, float meter)
    {
        // From 40 the meter needs 10 seconds at speed 1 to reach 50, then rises by 0.5 a second.
        // After 30 seconds it stands at 50 + 20 * 0.5 = 60. The event ends after 60 seconds, so
        // 600 give just 50 + 50 * 0.5 = 75.
        var perks = new ClubPerksModel
        {
            eventId = "second",
            lastUpdate = "2024-03-07 12:00:00",
            perksInfo = [],
            volcanoMeter = 40,
            volcanoSetting = new() { volcanoMax = 100 },
            volcanoSpeedInfo = [new() { seg = 50, speed = 1 }, new() { seg = 100, speed = 0.5f }],
        };
        // The small margin keeps the last step in the loop when adding 0.1 many times doesn't give
        // exactly 30.
        for (var passed = step; passed < seconds + 0.01; passed += step)
        {
            server.Clock.Now = new DateTime(2024, 3, 7, 12, 0, 0, DateTimeKind.Utc).AddSeconds(passed + 0.001);
            // Changes the model in place, so each round goes on from the last. Small steps must
            // add up to the same meter as one big one.
            ClubsOperationManager.ApplyDeltaOnPerks(perks);
        }
        Assert.Equal(meter, perks.volcanoMeter, 0.01f);
    }

    [Fact]
    public void WhatTheServerDidntHearIsSentAgain()
    {
        var (refused, sent) = (0, server.Sent);
        server.Replies["clubs/perks"] = ClubHost.Refusal(ZOZNetworkError.SERVER_BUSY);
        ClubsOperationManager.Inst.SyncClubPerks("second", "palms", "perk01", (_, _) => refused++, 3, 50);
        server.Step();
        // The caller hears of the refusal, and the contribution stays on record.
        Assert.Equal((1, 1), (refused, Kept()));
        // The cooldown is 3 tributes times the event's volcanoTributeDecrement of 2.
        Assert.Contains("\"tributeNum\":3,\"cooldown\":6,\"coinNum\":50", sent[0]);

        server.Replies["clubs/perks"] = new { clubId = "palms", eventId = "second", lastUpdate = "2024-03-07 12:00:00" };
        ClubPerkRecovery.Inst.TryRecoverPerkProgress();
        server.Step(40);
        // The server would accept now, but the event has no coinToContribution yet, so nothing is
        // sent and the record is kept.
        Assert.Equal((1, 1), (sent.Count, Kept()));

        Calendar.CurrentEvent!.coinToContribution = 1;
        ClubPerkRecovery.Inst.TryRecoverPerkProgress();
        server.Step(40);
        // With the rate set, the second request goes out, and its success removes the record.
        Assert.Equal((2, 0), (sent.Count, Kept()));

        static int Kept() => ClubPerkRecovery.Inst.data[ClubHost.Me].Length;
    }

    [Theory]
    [InlineData(null)]
    [InlineData("corals")]
    public void PerksOfAFormerClubDontComeBack(string? club)
    {
        server.Replies["clubs/perks"] = server.Replies["clubs/perks/get_or_create"] = new { clubId = "palms", eventId = "second", lastUpdate = "2024-03-07 12:00:00" };
        ClubsOperationManager.Inst.SyncClubPerks("second", "palms", "perk01", null, 3);
        ClubsOperationManager.Inst.GetCurrentPerk("palms", null, true);
        // The player leaves or changes clubs while both answers are under way; neither may fill
        // the cache with the old club's perks.
        ClubsCachedDataCenter.Inst.MyClubId = club;
        server.Step(3);
        Assert.Null(ClubsCachedDataCenter.Inst.GetCurrentClubPerksModelEvenExpired());
    }

    /// <summary>The program may end before the answer.</summary>
    [Fact]
    public void WhatAQuestGivesIsNotedBeforeAnybodyIsAsked()
    {
        // No frame is stepped afterwards, so the points must be on record when the call returns.
        new GoalWinGamesSyncData().ApplyClubPointReward(40, "", "", "");
        Assert.Equal(40, Assert.Single(ClubPerkRecovery.Inst.data[ClubHost.Me]).rawPoints);
    }

    [Fact]
    public void EveryDeviceFindsTheSameCohort()
    {
        // The club id alone decides. An enrollment weight of 50 leaves some clubs out, such as
        // sunset, and the rest are shared 1 to 3 between the cohorts.
        var test = new ClubABTest { name = "race", enrollmentWeight = 50, cohorts = [new() { name = "usual", weight = 1 }, new() { name = "enabled", weight = 3 }] };
        Assert.Equal(["palms enabled", "corals enabled", "lagoon usual", "tide enabled", "sunset ", "reef enabled"],
            new[] { "palms", "corals", "lagoon", "tide", "sunset", "reef" }.Select(club => $"{club} {test.GetCohortByClubId(club)?.name}"));
        // A precondition on a test that doesn't exist isn't met, so even palms, enabled above,
        // gets no cohort.
        test.AndPre = [new() { abName = "missing", cohortName = "enabled" }];
        Assert.Null(test.GetCohortByClubId("palms"));
    }
}
