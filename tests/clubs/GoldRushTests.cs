/*
 * Tests the gold rush data service through its real network service, with a host that replies by
 * path. The constructor sets the replies, loads an active event and checks that it arrived, so
 * each test starts from there. A path without a reply plays a lost connection, and adding or
 * removing one between calls changes the line. Requests need steps of the host before their
 * outcome can be checked.
 */
namespace Tests.Clubs;

/// <summary>Clubs dig for gold.</summary>
public sealed class GoldRushTests : IDisposable
{
    private readonly ClubHost server = new();
    private readonly ClubCompetitionDataService data;

    public GoldRushTests()
    {
        LorvaneGlobals.Inst!.clubCompetition_CfgDB = new ClubCompetition_CfgDB { featureEnabled = true, cacheShovelsEnabled = true };
        server.Replies["clubs"] = new { clubId = "palms" };
        server.Replies["clubs/member"] = new { userId = ClubHost.Me, joinTime = "2026-01-01 00:00:00" };
        server.Replies["club_competition/club_competition"] = new
        {
            currentEvent = new
            {
                clubCompetitionEventConfig = new { eventId = "rush", signUpStartTime = "2026-01-05 18:00:00", eventActiveStartTime = "2026-01-06 18:00:00", eventActiveEndTime = "2026-01-08 17:00:00" },
                clubCompetitionStatus = "ACTIVE", clubCompetitionParticipants = new[] { new { tuid = ClubHost.Me, totalShovelsEarned = 1 } },
            },
        };
        data = Make();
        data.RefreshData();
        server.Step(4);
        Assert.Equal(ClubCompetitionStatus.ACTIVE, data.GetClubCompetition()?.GetStatus());
    }

    public void Dispose()
    {
        // The service goes before the host it was built on.
        data.Dispose();
        server.Dispose();
    }

    /// <summary>Also a game without a star counts, and the program may have been closed in between.</summary>
    [Theory]
    [InlineData(2)]
    [InlineData(0)]
    public void ShovelsWithoutAnAnswerAreSentAgainBeforeTheNextLook(int shovels)
    {
        data.PostPlayResult(shovels);
        server.Step(4);
        Assert.Equal(shovels, data.CachedPendingShovelsEarned());
        // The server's 1 shovel stays as it was; unsent ones are kept apart and not added to it.
        Assert.Equal(1, data.GetClubCompetition()!.currentEvent!.clubCompetitionParticipants[0].ShovelsLeft());

        server.Replies["club_competition/play_result"] = new { participantModels = Array.Empty<object>() };
        // The second service shares no service object with the first except the operation manager,
        // so it learns of the shovels from the stored preferences.
        using var later = Make();
        server.Sent.Clear();
        later.RefreshData();
        server.Step(6);
        Assert.Equal(["club_competition/play_result", "club_competition/club_competition"],
            server.Sent.Select(static one => one.Split('?', ' ')[0]).Where(static one => one.StartsWith("club_competition", StringComparison.Ordinal)));
        // With 0 shovels the amount alone could not tell a waiting result from none, so this asks
        // whether there is one.
        Assert.False(later.HasPendingShovelsEarned());
    }

    /// <summary>A game tells the server that it begins, and over a slow line that answer comes after its end.</summary>
    [Fact]
    public void ALateAnswerToTheBeginningKeepsTheShovelsOfTheEnd()
    {
        server.Replies["club_competition/qualify"] = new { };
        data.PostQualificationResult(0, true);
        // The reply is there only for the first post. No step is taken between the two, so the
        // outcome of the first is handled when the 3 shovels are already kept, and must not clear
        // them.
        server.Replies.Remove("club_competition/qualify");
        data.PostQualificationResult(3, false);
        server.Step(4);
        Assert.Equal(3, data.CachedPendingShovelsEarned());
    }

    [Fact]
    public void ARefusedDigStillShowsWhatTheOthersDid()
    {
        var heard = "";
        // The refusal carries a club model along with the error. The caller hears False with the
        // reason, and the 7 gold bars are taken over all the same.
        server.Replies["club_competition/dig"] = new { error = "ERROR_CELL_ALREADY_AWARDED", clubCompetitionClubModel = new { clubId = "palms", numGoldBars = 7, clubCompetitionClubStatus = "QUALIFIED" } };
        data.PostDig(1, 1, (isDug, reason) => heard = $"{isDug} {reason}");
        server.Step(4);
        Assert.Equal(("False SERVER_SIDE_ERROR:ERROR_CELL_ALREADY_AWARDED", 7), (heard, data.GetClubCompetition()!.currentEvent!.clubCompetitionClubModel.numGoldBars));
    }

    /// <summary>
    /// The picture depends on the share dug, not on the number of digs: 3 of 6 and 2 of 3 both give
    /// 1. A hole dug to the end stays at 2.
    /// </summary>
    [Theory]
    [InlineData(6, 1, 0)]
    [InlineData(6, 3, 1)]
    [InlineData(6, 5, 2)]
    [InlineData(3, 2, 1)]
    [InlineData(12, 12, 2)]
    public void HolesLookAsDeepAsTheyAre(int depth, int digs, int picture) =>
        Assert.Equal(picture, ClubCompetitionTileView.HoleIndexOf(new ClubCompetitionCellModel { numDigsRequired = depth, currentDigs = digs }));

    private static ClubCompetitionDataService Make() => Services.Make<ClubCompetitionDataService>(
        ClubsOperationManager.Inst, Services.Make<ClubCompetitionNetworkService>(), new ClubCompetition_CfgDB_Wrapper(), new OwnPrefsService());
}
