/*
 * Follows club operations from the call to the cache, the listeners and the caller. Each test puts
 * replies into ClubHost, starts an operation and steps the host so that the answer arrives. The
 * list of what was heard shows the order of the callbacks, and Sent shows whether the server was
 * asked at all. The cache and the operation manager are reached through their static Inst, so the
 * host has to stand first.
 */
namespace Tests.Clubs;

public sealed class ClubOperationTests : IDisposable
{
    private readonly ClubHost server = new();
    private readonly List<string> heard = [];

    private static ClubsOperationManager Clubs => ClubsOperationManager.Inst;

    private static ClubsCachedDataCenter Cache => ClubsCachedDataCenter.Inst;

    public void Dispose() => server.Dispose();

    [Fact]
    public void ACacheKnowsFirstThenListenersThenTheCaller()
    {
        server.Replies["clubs"] = new { clubId = "palms", name = "Palm Street Crew", memberCount = 12 };
        // Who fails keeps the news from nobody else.
        Clubs.onSuccessfullyUpdatedPlayerClub += static _ => throw new InvalidOperationException("broken");
        Clubs.onSuccessfullyUpdatedPlayerClub += club => heard.Add($"event {club?.name}, known {Cache.MyClub?.name}");
        Ask();
        // The listener already finds the club in the cache, and the caller hears last.
        Assert.Equal(["event Palm Street Crew, known Palm Street Crew", "Palm Street Crew"], heard);

        heard.Clear();
        Ask();
        // Answered from the cache: no event and no second request.
        Assert.Equal(["Palm Street Crew"], heard);
        Assert.Single(server.Sent);

        // The own club stays known while it is asked for anew.
        server.Clock.Now = server.Clock.Now.AddMinutes(2);
        // After two minutes GetClub treats the entry as expired, while MyClub still gives it out.
        Assert.Equal((true, null), (Cache.MyClub != null, Cache.GetClub("palms")));
        server.Replies["clubs"] = ClubHost.Refusal(ZOZNetworkError.NOT_FOUND);
        heard.Clear();
        Ask();
        // Not found is an answer too: it clears the own club and tells listeners null before the
        // caller gets the code.
        Assert.Equal(["event , known ", ZOZNetworkError.NOT_FOUND], heard);

        void Ask()
        {
            Clubs.GetClubByUserId(ClubHost.Me, (club, error) => heard.Add(club?.name ?? error!.code!));
            server.Step();
        }
    }

    [Fact]
    public void AnswersAboutAFormerClubDontBringItBack()
    {
        Cache.MyClubId = "palms";
        server.Replies["clubs/assignabtest"] = new { clubId = "palms" };
        server.Replies["clubs/members"] = new { clubId = "palms" };
        Clubs.AssignAbTest("palms", "race", "enabled", null);
        Clubs.LeaveClub((_, _) => heard.Add("left"));
        // Both requests are still under way here. Their answers name the old club and must not set
        // it again.
        Cache.MyClubId = null;
        server.Step(3);
        Assert.Equal(["left"], heard);
        Assert.Null(Cache.MyClubId);
    }

    [Theory]
    [InlineData("server busy", ClubsText.SERVER_BUSY_MSG)]
    [InlineData("limit reached", ClubsText.UNKNOWN_ERROR_MSG)]
    public void ARefusalSaysWhy(string code, string message)
    {
        server.Replies["clubs"] = ClubHost.Refusal(code);
        Clubs.CreateClub("Coral Kings", "We share", "icon", 1, ClubType.invite_only, (_, error) => heard.Add(error!.alertMessage));
        server.Step();
        Assert.Equal([message], heard);
        // The enum's invite_only goes to the server as "invite".
        Assert.Contains("\"membership\":\"invite\"", server.Sent[0]);
    }

    [Fact]
    public void AMissingMemberMakesTheWholeListUnknown()
    {
        server.Replies["clubs/members"] = new { array = new[] { new { userId = "ana" }, new { userId = "ben" } } };
        Ask();
        Ask();
        Assert.Single(server.Sent);
        // A list with a gap isn't handed out, so the next call asks the server, which still names
        // both.
        Cache.RemoveMember("ben");
        Ask();
        Assert.Equal(["ana ben", "ana ben", "ana ben"], heard);
        Assert.Equal(2, server.Sent.Count);

        void Ask()
        {
            Clubs.GetMemberList("palms", (members, _) => heard.Add(string.Join(' ', members!.Select(static one => one.userId))));
            server.Step();
        }
    }

    [Fact]
    public void ADeletedNoteComesBackWhenTheServerRefuses()
    {
        var club = new ClubModel
        {
            clubId = "palms",
            adminBulletins = [new() { bulletinGuid = "welcome" }],
            clubBulletins = [new() { bulletinGuid = "a" }, new() { bulletinGuid = "b" }, new() { bulletinGuid = "c" }],
            clubBulletinIndexFromDisplayOrder = [2, 0, 1],
        };
        // Admin notes come first; then the order [2, 0, 1] picks c, a and b from the club's notes.
        Assert.Equal("welcome c a b", Shown());
        club.MoveBulletinPlacement(club.clubBulletins[0], true);
        Assert.Equal("welcome a c b", Shown());
        // Puts the order back, so that the deletion starts from c a b.
        club.clubBulletinIndexFromDisplayOrder = [2, 0, 1];

        server.Replies["clubs/bulletin/update_club_bulletins_and_display_order"] = ClubHost.Refusal(ZOZNetworkError.AUTH_FAIL);
        club.DeleteClubBulletin(club.clubBulletins[1], (_, error) => heard.Add(error!.code!));
        // Deleting index 1 takes it out of [2, 0, 1] and moves the higher 2 down to 1, which
        // leaves [1, 0]. This happens before the server answers.
        Assert.Equal([1, 0], club.clubBulletinIndexFromDisplayOrder);
        server.Step();
        // The refusal brings back the note and its old place in the order.
        Assert.Equal(["auth failure", "welcome c a b"], heard.Append(Shown()));
        Assert.Contains("\"clubBulletinIndexFromDisplayOrder\":[1,0]", server.Sent[0]);

        string Shown() => string.Join(' ', Enumerable.Range(0, club.GetTotalBulletinsLength()).Select(place => club.GetClubBulletinModel(place, false, false)!.bulletinGuid));
    }
}
