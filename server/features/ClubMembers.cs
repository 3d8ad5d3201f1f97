using System.Text.Json.Nodes;

namespace Server;

/// <summary>Who is in which club: looking it up, joining, leaving, and what leaders decide about others.</summary>
internal sealed class ClubMembers : Feature
{
    private const int KicksADay = 5;

    private ClubBook book = null!;

    public override void Map(Routes routes, Backend backend)
    {
        book = ClubBook.Of(backend);
        routes.Get("clubs", call => call["clubName"] != "" ? ClubSearch.ByName(call, book)
            : call["clubId"] != "" ? Tell(call, ClubBook.Find(call.Store, call["clubId"])) : TellHome(call));
        routes.Get("clubs/feature", TellHome);
        routes.Post("clubs/reactivateLapsedMember", call => Unflag(call, call.Caller));
        routes.Post("clubs/snoozeLapsedRemoval", call => ClubBook.OfMember(call.Store, call.Caller)?.IsLeader(call.Caller) == true
            ? Unflag(call, call.Text("userId")) : Reply.Refusal("auth failure"));
        routes.Get("clubs/members", ListMembers);
        routes.Get("clubs/member", DescribeMember);
        routes.Post("clubs/members", call => call.IsFrom(call.Text("userId")) ? Act(call) : Reply.Refusal("auth failure"));
    }

    internal static JsonObject Describe(Club club, Member who)
    {
        var told = Describe(club.Store, who, club.Record, club.Now);
        (told["flaggedForRemoval"], told["flaggedOn"]) = (club.FlagOf(who) != null, club.FlagOf(who) is { } time ? ClubRecord.DateText(time) : "");
        told["helpPerkId"] = PerkWeek.NameOf(club.Customs.Perks[Perks.HelpedBy(club, who.Id)].Id, PerkWeek.At(club.Now));
        return told;
    }

    internal static JsonObject Describe(Store store, Member who, ClubRecord club, DateTimeOffset now)
    {
        var record = who.Person == null ? Players.Find(store, who.Id)?.Record : null;
        var told = new JsonObject
        {
            ["userId"] = who.Id, ["clubId"] = club.Id, ["name"] = who.Person?.Name ?? (string?)record?["playerName"] ?? "",
            ["picId"] = who.Person?.Portrait(now) ?? (string?)record?["picId"] ?? "", ["facebookId"] = (string?)record?["facebookId"] ?? "",
            ["joinTime"] = ClubRecord.DateText(who.Since), ["lastUpdate"] = ClubRecord.DateText(who.LastSeen),
            ["langId"] = who.Person == null ? club.Language : ClubRecord.LanguageName(who.Person.Language),
            ["coinContribution"] = who.Points - who.Tributes * Perks.PerTribute, ["tributeContribution"] = who.Tributes * Perks.PerTribute,
            ["tributeNum"] = who.Tributes,
            ["lifetimeContribution"] = who.Lifetime(store, club.Id, now), ["eventId"] = PerkWeek.At(now).Id,
        };
        foreach (var member in new[] { "clubMVPPlayerData", "clubLeaguesPlayerData", "clubSeasonalEventMvpPlayerData" })
            if (record?[member] is { } value) told[member] = value.DeepClone();
        if (who.Person != null && ClubWeeks.HonourOf(store, club.Id, who.Id, now) is { } honour) told["clubMVPPlayerData"] = honour;
        // Players count their stars themselves.
        if (who.Person != null && ClubSeasons.StarOf(store, club.Id, who.Id) is { } star) told["clubSeasonalEventMvpPlayerData"] = star;
        return told;
    }

    private Reply Tell(Call call, ClubRecord? club) => club == null ? Reply.Refusal("not found") : book.Tell(call, club);

    /// <summary>Whoever asks for his own club is seen there.</summary>
    private Reply TellHome(Call call)
    {
        if (ClubBook.OfMember(call.Store, call["userId"]) is not { } club) return Reply.Refusal("not found");
        if (!call.IsFrom(call["userId"])) return book.Tell(call, club);
        return book.Visit(call, club, inside =>
        {
            if (inside.Greet(inside.Find(call.Caller)!)) return book.Tell(call, club, inside.Members.Count);
            Inbox.Send(call, call.Caller, "club_lapsed", new JsonObject { ["clubId"] = club.Id, ["clubName"] = club.Name });
            return Reply.Refusal("not found");
        });
    }

    /// <summary>Somebody who was away for long keeps the place after all.</summary>
    private Reply Unflag(Call call, string whom)
    {
        if (ClubBook.OfMember(call.Store, call.Caller) is not { } club) return Reply.Refusal("not found");
        return book.Visit(call, club, inside =>
        {
            if (inside.Find(whom) is not { } who || inside.FlagOf(who) == null) return Reply.Refusal("not found");
            inside.Unflag(who);
            return Describe(inside, who);
        });
    }

    private Reply ListMembers(Call call)
    {
        if (ClubBook.Find(call.Store, call["clubId"]) is not { } club) return Reply.Refusal("not found");
        var most = int.TryParse(call["limit"], out var limit) && limit > 0 ? limit : ClubRecord.MostMembers;
        if (ClubBook.OfMember(call.Store, call.Caller)?.Id == club.Id)
            return book.Visit(call, club, inside => new JsonObject { ["array"] = new JsonArray([.. Best(inside.Members).Select(one => (JsonNode)Describe(inside, one))]) });
        return List(call, club, Best(book.MembersOf(call, club)));

        IEnumerable<Member> Best(IEnumerable<Member> members) => members.OrderByDescending(static one => one.Points).Take(most);
    }

    private static JsonObject List(Call call, ClubRecord club, IEnumerable<Member> members)
    {
        var now = WorldClock.Now(call);
        return new JsonObject { ["array"] = new JsonArray([.. members.Select(one => (JsonNode)Describe(call.Store, one, club, now))]) };
    }

    private Reply DescribeMember(Call call)
    {
        if (ClubBook.OfMember(call.Store, call["userId"]) is not { } club) return Reply.Refusal("not found");
        if (call.IsFrom(call["userId"])) return book.Visit(call, club, inside => Describe(inside, inside.Find(call.Caller)!));
        var who = book.MembersOf(call, club).FirstOrDefault(one => one.Id == call["userId"]);
        return who == null ? Reply.Refusal("not found") : Describe(call.Store, who, club, WorldClock.Now(call));
    }

    private Reply Act(Call call)
    {
        var home = ClubBook.OfMember(call.Store, call.Caller);
        switch (call.Text("action"))
        {
            case "join": return Join(call, home);
            case "leave": return home == null ? Reply.Refusal("not found") : book.Leave(call, home);
            case "kick": return Kick(call, home, call.Text("kickId"));
            case "promote": return Appoint(call, home, call.Text("promoteId"), ClubNews.Promoted, static (club, who) => club.HandTo(who));
            case "promoteCo": return Appoint(call, home, call.Text("promoteId"), ClubNews.MadeCoordinator, static (club, who) => club.MakeCoordinator(who), isForOwner: false);
            case "revokeCo": return Appoint(call, home, call.Text("revokeId"), ClubNews.RevokedCoordinator, static (club, who) => club.RevokeCoordinator(who));
            default: return Reply.Refusal("missing parameter", "action");
        }
    }

    private Reply Join(Call call, ClubRecord? home)
    {
        if (ClubBook.Find(call.Store, call.Text("clubId")) is not { } club) return Reply.Refusal("not found");
        if (Obstacle(call, club, home, call.Text("invitationId")) is { } obstacle) return Reply.Refusal(obstacle);
        return book.Enter(call, club);
    }

    private string? Obstacle(Call call, ClubRecord club, ClubRecord? home, string invitation)
    {
        if (home?.Id == club.Id) return "auth failure";
        var members = book.MembersOf(call, club).Count;
        if (members == 0) return "not found";
        if (members >= ClubRecord.MostMembers) return "club full";
        if (Players.Find(call.Store, call.Caller)?.Island < club.Island) return "not qualified";
        return club.IsPublic ? null : ClubInvitations.Obstacle(call.Store, call.Caller, club.Id, invitation);
    }

    private Reply Kick(Call call, ClubRecord? club, string whom)
    {
        if (club?.IsAbove(call.Caller, whom) != true) return Reply.Refusal("auth failure");
        return book.Visit(call, club, inside =>
        {
            if (inside.Find(whom) is not { } who) return Reply.Refusal("not found");
            if (inside.Diary.Latest.TakeWhile(one => one.Time > inside.Now.AddDays(-1))
                .Count(static one => one.Kind == Comings.Sent) >= KicksADay) return Reply.Refusal("limit reached");
            inside.Part(who, call.Caller);
            if (who.Person == null) Inbox.Send(call, whom, "club_kicked", new JsonObject { ["clubId"] = club.Id, ["clubName"] = club.Name });
            return List(call, club, inside.Members);
        });
    }

    private Reply Appoint(Call call, ClubRecord? club, string whom, string deed, Action<ClubRecord, string> appoint, bool isForOwner = true)
    {
        if (club?.IsAbove(call.Caller, whom) != true || isForOwner && club.Owner != call.Caller) return Reply.Refusal("auth failure");
        return book.Visit(call, club, inside =>
        {
            if (inside.Find(whom) == null) return Reply.Refusal("not found");
            appoint(club, whom);
            inside.Note(deed, call.Caller, 0, whom);
            return book.Tell(call, club, inside.Members.Count);
        });
    }
}
