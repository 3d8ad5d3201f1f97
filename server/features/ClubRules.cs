using System.Text.Json.Nodes;

namespace Server;

/// <summary>Founding a club, its rules, and the notes that its leaders pin up.</summary>
internal sealed class ClubRules : Feature
{
    private const int LongestName = 18, LongestMotto = 60, LongestNote = 500, MostTests = 20;

    private static readonly (string Field, string Deed)[] Changes = [("motto", ClubNews.Motto), ("iconId", ClubNews.Icon), ("requiredIslandId", ClubNews.Island)];

    private ClubBook book = null!;
    private PlainWords words = null!;

    public override void Map(Routes routes, Backend backend)
    {
        (book, words) = (ClubBook.Of(backend), PlainWords.Of(backend));
        routes.Post("clubs", Found);
        routes.Post("clubs/manage", call => Lead(call, club => ChangeRules(call, club)));
        routes.Post("clubs/assignabtest", AssignTest);
        routes.Post("clubs/cta", CallMembers);
        routes.Post("clubs/bulletin/update_club_bulletins_and_display_order", call => Lead(call, club => PinNotes(call, club.Record)));
        routes.Post("clubs/bulletin/update_club_bulletins_display_order", call => Lead(call, club => OrderNotes(call, club.Record)));
        // Nobody but the islands' own people writes what hangs in every club.
        routes.Post("clubs/bulletin/update_admin_bulletins", static _ => Reply.Refusal("auth failure"));
    }

    private Reply Found(Call call)
    {
        var name = words.Read(call.Text("clubName"), LongestName);
        if (!call.IsFrom(call.Text("userId")) || ClubBook.OfMember(call.Store, call.Caller) != null) return Reply.Refusal("auth failure");
        if (name == "") return Reply.Refusal("missing parameter", "clubName");
        var club = ClubRecord.New(call.NewId().ToString(), call.Caller, name, call.Now);
        if (call.Text("langId") is not "" and var language) club.Fields["langId"] = words.Read(language, LongestName);
        ReadRules(call, club);
        return book.Enter(call, club);
    }

    /// <summary>Lets a leader of the named club change its record.</summary>
    private Reply Lead(Call call, Action<Club> change) =>
        ClubBook.OfMember(call.Store, call.Caller)?.IsLeader(call.Caller) == true ? Change(call, change) : Reply.Refusal("auth failure");

    /// <summary>Lets any member do it.</summary>
    private Reply Change(Call call, Action<Club> change)
    {
        if (!call.IsFrom(call.Text("userId")) || ClubBook.OfMember(call.Store, call.Caller) is not { } club || club.Id != call.Text("clubId"))
            return Reply.Refusal("auth failure");
        return book.Visit(call, club, inside =>
        {
            change(inside);
            ClubBook.Keep(call.Store, club);
            return book.Tell(call, club, inside.Members.Count);
        });
    }

    private void ChangeRules(Call call, Club club)
    {
        var before = club.Record.Fields.DeepClone();
        ReadRules(call, club.Record);
        foreach (var (field, deed) in Changes)
            if (!JsonNode.DeepEquals(before[field], club.Record.Fields[field])) club.Note(deed, call.Caller, field == "requiredIslandId" ? club.Record.Island : 0);
        if (!JsonNode.DeepEquals(before["membership"], club.Record.Fields["membership"]))
            club.Note(club.Record.IsPublic ? ClubNews.Opened : ClubNews.Closed, call.Caller);
    }

    private void ReadRules(Call call, ClubRecord club)
    {
        club.Fields["motto"] = words.Read(call.Text("motto"), LongestMotto);
        club.Fields["iconId"] = words.Read(call.Text("iconId"), LongestName);
        club.Fields["requiredIslandId"] = Math.Max(1, (int?)call.Body["requiredIslandId"] ?? 1);
        if (call.Text("membership") is ClubRecord.Public or ClubRecord.ByInvitation) club.Fields["membership"] = call.Text("membership");
    }

    /// <summary>Any member's game may be the first to find out what follows from the club's id.</summary>
    private Reply AssignTest(Call call)
    {
        if (ClubBook.OfMember(call.Store, call.Caller) is not { } club || club.Id != call.Text("clubId")) return Reply.Refusal("auth failure");
        var tests = club.Fields["abTests"]!.AsObject();
        var name = words.Read(call.Text("abTestName"), LongestMotto);
        if (name != "" && (tests.ContainsKey(name) || tests.Count < MostTests)) tests[name] ??= words.Read(call.Text("cohortName"), LongestMotto);
        ClubBook.Keep(call.Store, club);
        return book.Tell(call, club);
    }

    private Reply CallMembers(Call call) => Change(call, club => Quests.Call(club, call.Caller, words.Read(call.Text("ctaId"), LongestMotto)));

    private void PinNotes(Call call, ClubRecord club)
    {
        var notes = (call.Body["clubBulletins"] as JsonArray ?? []).OfType<JsonObject>().ToList();
        if (notes.Count > ClubRecord.MostNotes) throw new FormatException("There is no room for so many notes.");
        club.Fields["clubBulletins"] = new JsonArray([.. notes.Select(note => (JsonNode)ReadNote(call, club, note, FindNote(club, note)))
            .DistinctBy(static one => (string)one["bulletinGuid"]!)]);
        OrderNotes(call, club);
    }

    /// <summary>A leader who has had the board open for long may still see the owner's last word, in whose place another one hangs.</summary>
    private static JsonObject? FindNote(ClubRecord club, JsonObject sent) => club.Notes.FirstOrDefault(one => IsSame(one, sent))
        ?? (People.Get((string?)sent["creationUserId"] ?? "") == null ? null : club.Notes.FirstOrDefault(static one => one.ContainsKey(ClubRecord.Word)));

    private static bool IsSame(JsonObject note, JsonObject other) => (string?)note["bulletinGuid"] == (string?)other["bulletinGuid"];

    /// <summary>Who wrote a note and when is not for the game to say.</summary>
    private JsonObject ReadNote(Call call, ClubRecord club, JsonObject sent, JsonObject? known)
    {
        var (title, message) = (words.Read((string?)sent["bulletinTitle"] ?? "", LongestMotto), words.Read((string?)sent["bulletinMessage"] ?? "", LongestNote));
        if (known != null && (!IsSame(known, sent)
            || book.ReadNote(call, known) is var read && (string?)read["bulletinMessage"] == message && (string?)read["bulletinTitle"] == title))
            return known.DeepClone().AsObject();
        var (writer, now) = (Players.Find(call.Store, call.Caller)?.Record, ClubRecord.DateText(call.Now));
        return new JsonObject
        {
            ["clubId"] = club.Id, ["bulletinGuid"] = Guid.Parse((string)sent["bulletinGuid"]!).ToString(), ["bulletinTitle"] = title, ["bulletinMessage"] = message,
            ["requiredViewPrivilege"] = 3, ["requiredEditPrivilege"] = 2, ["userName"] = (string?)writer?["playerName"], ["picId"] = (string?)writer?["picId"],
            ["creationUserId"] = (string?)known?["creationUserId"] ?? call.Caller, ["creationTime"] = (string?)known?["creationTime"] ?? now,
            ["editUserId"] = known == null ? "" : call.Caller, ["editTime"] = known == null ? "" : now,
        };
    }

    /// <summary>An order that leaves out a note, or names it twice, is none.</summary>
    private static void OrderNotes(Call call, ClubRecord club)
    {
        var count = club.Fields["clubBulletins"]!.AsArray().Count;
        var order = (call.Body["clubBulletinIndexFromDisplayOrder"] as JsonArray ?? []).Select(static one => (int)one!).ToList();
        if (!order.Order().SequenceEqual(Enumerable.Range(0, count))) order = [.. Enumerable.Range(0, count)];
        club.Fields["clubBulletinIndexFromDisplayOrder"] = new JsonArray([.. order.Select(static one => (JsonNode)one)]);
    }
}
