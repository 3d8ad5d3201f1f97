using System.Text.Json.Nodes;

namespace Server;

/// <summary>Invitations into clubs and requests to join them. A letter that lets somebody into a club does so once, and him alone.</summary>
internal sealed class ClubInvitations : Feature
{
    private const string Request = "request", Pending = "pending_request";
    private const double Accepted = 0.8;

    private const int Strangers = 40;

    private static readonly TimeSpan Courting = TimeSpan.FromDays(3);

    private ClubBook book = null!;

    public override IReadOnlyList<string> Schema =>
    [
        """
        create table club_invitation (id text primary key, player text not null, club text not null, used integer not null) without rowid;
        create table club_request (player text, club text, decided integer not null, accepted integer not null, primary key (player, club)) without rowid;
        """,
    ];

    public override void Map(Routes routes, Backend backend)
    {
        book = ClubBook.Of(backend);
        routes.Post("clubs/invite", call => Invite(call, "invite"));
        routes.Post("clubs/recclub", call => Invite(call, "recommend"));
        routes.Post("clubs/reqjoin", AskToJoin);
        routes.Post("clubs/reqresponse", AnswerRequest);
    }

    /// <summary>What keeps a player out of a club that lets in only whom it has invited; null for nothing.</summary>
    public static string? Obstacle(Store store, string player, string club, string invitation) =>
        store.One<long>($"select count(*) from club_invitation where club = {club} and player = {player} and used = 0") > 0 ? null
            : invitation == "" ? "invalid target" : "invite not authorized";

    /// <summary>A player comes into a club. People then have no reason left to ask him into theirs; what other players have written stays.</summary>
    public static void Use(Store store, string player, string club)
    {
        store.Run($"update club_invitation set used = 1 where club = {club} and player = {player}");
        foreach (var (letter, sender) in store.All($"select id, coalesce(json_extract(data, '$.senderId'), '') from inbox where owner = {player} and type in ('invite', 'recommend')",
            static row => (row.GetString(0), row.GetString(1))))
            if (People.Get(sender) != null) store.Run($"delete from inbox where id = {letter}");
    }

    public override void SetBack(Call call, TimeSpan by) =>
        call.Store.Run($"update club_request set decided = decided - {(long)by.TotalSeconds} where decided > {call.Now.ToUnixTimeSeconds()}");

    /// <summary>What other clubs have decided about the player, and who wants to come into his.</summary>
    public override void SendLetters(Call call, string owner)
    {
        var now = WorldClock.Now(call).ToUnixTimeSeconds();
        foreach (var (id, isAccepted) in call.Store.All($"select club, accepted from club_request where player = {owner} and decided <= {now}",
            static row => (row.GetString(0), row.GetInt64(1) != 0)))
        {
            call.Store.Run($"delete from club_request where player = {owner} and club = {id}");
            if (ClubBook.Find(call.Store, id) is not { } club) continue;
            Answer(call, club, owner, isAccepted);
        }
        if (owner == call.Caller) Court(call);
        if (ClubBook.OfMember(call.Store, call.Caller) is not { } home || !home.IsLeader(call.Caller)) return;
        if (owner != ClubBook.InboxPrefix + home.Id) return;
        Inbox.SendOnce(call, owner, "leads", "club_managing_info", new JsonObject { ["clubId"] = home.Id });
        foreach (var (occasion, type, data) in book.Visit(call, home, static club => Lapsing.Letters(club).ToList())) Inbox.SendOnce(call, owner, occasion, type, data);
        foreach (var person in book.Visit(call, home, static club => Comings.AtTheDoor(club).ToList()))
            Inbox.SendOnce(call, owner, $"knock {person.Id}", Request, new JsonObject
            {
                ["clubId"] = home.Id, ["requesterId"] = person.Id, ["requesterName"] = person.Name, ["userId"] = person.Id,
                ["picId"] = person.Portrait(call.Now), ["facebookId"] = "",
            });
    }

    /// <summary>
    /// Who is in no club hears every few days of one: a friend invites him into his own, or else somebody who seeks company recommends a club that is open
    /// to all and speaks his language.
    /// </summary>
    private void Court(Call call)
    {
        if (ClubBook.OfMember(call.Store, call.Caller) != null || Players.Find(call.Store, call.Caller) is not { } player || player.OpenLevel <= ClubRecord.FirstLevel) return;
        var (turn, language) = (WorldClock.Now(call).UtcTicks / Courting.Ticks, ClubRecord.LanguageName(call.Request.Header("X-VEXO-LangId")));
        // One at a time, and whoever puts it away has peace for the rest of these days.
        if (call.Store.One<long>($"select count(*) from inbox where owner = {call.Caller} and type in ('invite', 'recommend')") > 0)
        {
            Inbox.TryNote(call, call.Caller, $"courted {turn}");
            return;
        }
        var friends = Friendship.Of(call.Store, call.Caller).Where(static one => one.IsConfirmed).Select(one => People.Get(one.OtherThan(call.Caller))).OfType<Person>();
        var strangers = Enumerable.Range(0, Strangers).Select(one => People.All[(int)(Dice.Number(call.Caller, one, turn) % (ulong)People.All.Count)]);
        foreach (var (host, isFriend) in friends.Select(static one => (one, true)).Concat(strangers.Select(static one => (one, false))))
        {
            if (ClubBook.OfMember(call.Store, host.Id) is not { } club || !isFriend && !(club.IsPublic && club.Language == language) || player.Island < club.Island
                || ClubBook.CountMembers(call.Store, club) >= ClubRecord.MostMembers) continue;
            if (!Inbox.TryNote(call, call.Caller, $"courted {turn}")) return;
            var letter = Inbox.Send(call, call.Caller, isFriend ? "invite" : "recommend", new JsonObject
            {
                ["senderId"] = host.Id, ["senderName"] = host.Name, ["userId"] = host.Id, ["picId"] = host.Portrait(call.Now), ["facebookId"] = "",
                ["clubId"] = club.Id, ["clubName"] = club.Name,
            });
            Allow(call.Store, letter, call.Caller, club.Id);
            return;
        }
    }

    /// <summary>Players hear of it by letter, and come when they like.</summary>
    private static void Answer(Call call, ClubRecord club, string player, bool isAccepted)
    {
        EndWait(call.Store, player, club.Id);
        var letter = Inbox.Send(call, player, isAccepted ? "request_confirm" : "reject", About(club, player));
        if (isAccepted) Allow(call.Store, letter, player, club.Id);
    }

    /// <summary>Nobody has to read that the club still thinks about it.</summary>
    private static void EndWait(Store store, string player, string club) =>
        store.Run($"delete from inbox where owner = {player} and type = {Pending} and json_extract(data, '$.clubId') = {club}");

    private static void Allow(Store store, string letter, string player, string club) =>
        store.Run($"insert into club_invitation values ({letter}, {player}, {club}, 0)");

    private static JsonObject About(ClubRecord club, string player) => new() { ["clubId"] = club.Id, ["clubName"] = club.Name, ["userId"] = player, ["picId"] = "" };

    private Reply Invite(Call call, string type)
    {
        if (!call.IsFrom(call.Text("userId")) || ClubBook.OfMember(call.Store, call.Caller) is not { } club
            || club.Id != call.Text("clubId")) return Reply.Refusal("auth failure");
        var sender = Players.Find(call.Store, call.Caller)?.Record;
        return book.Visit(call, club, inside =>
        {
            foreach (var id in call.Text("inviteeIds").Split('_', StringSplitOptions.RemoveEmptyEntries).Distinct().Take(ClubRecord.MostMembers))
                if (People.Get(id) is { } person) inside.Invite(person, call.Caller);
                else if (Players.Find(call.Store, id) != null)
                    Allow(call.Store, Inbox.Send(call, id, type, new JsonObject
                    {
                        ["senderId"] = call.Caller, ["senderName"] = (string?)sender?["playerName"] ?? "", ["userId"] = call.Caller,
                        ["picId"] = (string?)sender?["picId"] ?? "",
                        ["facebookId"] = (string?)sender?["facebookId"] ?? "", ["clubId"] = club.Id, ["clubName"] = club.Name,
                    }), id, club.Id);
            return new JsonObject { ["array"] = new JsonArray() };
        });
    }

    /// <summary>Open clubs let everybody in at once; the others talk about it for some minutes.</summary>
    private Reply AskToJoin(Call call)
    {
        if (!call.IsFrom(call.Text("userId"))) return Reply.Refusal("auth failure");
        if (ClubBook.Find(call.Store, call.Text("clubId")) is not { } club) return Reply.Refusal("not found");
        if (ClubBook.OfMember(call.Store, call.Caller)?.Id == club.Id) return Reply.Refusal("auth failure");
        if (Players.Find(call.Store, call.Caller)?.Island < club.Island) return Reply.Refusal("not qualified");
        if (club.IsPublic)
        {
            if (book.MembersOf(call, club).Count >= ClubRecord.MostMembers) return Reply.Refusal("club full");
            book.Enter(call, club);
            return Message("request_confirm");
        }
        if (book.MembersOf(call, club).Any(one => one.Person == null && one.Id == club.Owner))
        {
            Knock(call, club);
            return Wait();
        }
        var now = WorldClock.Now(call).ToUnixTimeSeconds();
        var decided = now + (long)Dice.Between(120, 600, call.Caller + club.Id, 0, now);
        call.Store.Run($"insert or ignore into club_request values ({call.Caller}, {club.Id}, {decided}, {Dice.Roll(call.Caller + club.Id, 1, now) < Accepted})");
        return Wait();

        JsonObject Wait()
        {
            EndWait(call.Store, call.Caller, club.Id);
            Inbox.Send(call, call.Caller, Pending, About(club, call.Caller));
            return Message(Pending);
        }

        JsonObject Message(string type) => new() { ["msgId"] = "", ["userId"] = call.Caller, ["type"] = type, ["data"] = Reply.Write(About(club, call.Caller)) };
    }

    /// <summary>Players who own a club decide themselves. Whoever asks again while they think about it has one letter there.</summary>
    private static void Knock(Call call, ClubRecord club)
    {
        var door = ClubBook.InboxPrefix + club.Id;
        if (call.Store.One<long>($"""
            select count(*) from inbox where owner = {door} and type = {Request} and json_extract(data, '$.requesterId') = {call.Caller}
            """) > 0) return;
        var record = Players.Find(call.Store, call.Caller)?.Record;
        Inbox.Send(call, door, Request, new JsonObject
        {
            ["clubId"] = club.Id, ["requesterId"] = call.Caller, ["requesterName"] = (string?)record?["playerName"] ?? "", ["userId"] = call.Caller,
            ["picId"] = (string?)record?["picId"] ?? "", ["facebookId"] = (string?)record?["facebookId"] ?? "",
        });
    }

    /// <summary>A leader lets somebody in, or not.</summary>
    private Reply AnswerRequest(Call call)
    {
        if (!call.IsFrom(call.Text("userId")) || ClubBook.OfMember(call.Store, call.Caller) is not { } club || club.Id != call.Text("clubId")
            || !club.IsLeader(call.Caller))
            return Reply.Refusal("auth failure");
        var letter = Inbox.Read(call.Store, call.Text("reqMsgId"), call.Caller, Request)
            ?? Inbox.Read(call.Store, call.Text("reqMsgId"), ClubBook.InboxPrefix + club.Id, Request);
        if ((string?)letter?["requesterId"] is not { } requester) return Reply.Refusal("not found");
        return book.Visit(call, club, inside =>
        {
            // Whoever has come in on another way meanwhile needs no answer.
            if (inside.Find(requester) == null)
            {
                var isWelcome = call.Text("res") == "yes";
                if (isWelcome && inside.Members.Count >= ClubRecord.MostMembers) return Reply.Refusal("club full");
                if (Players.Find(call.Store, requester) != null) Answer(call, club, requester, isWelcome);
                else if (isWelcome && People.Get(requester) != null) inside.Welcome(requester);
            }
            EndWait(call.Store, requester, club.Id);
            // The club's other leaders had the same letter.
            call.Store.Run($"delete from inbox where type = {Request} and json_extract(data, '$.clubId') = {club.Id} and json_extract(data, '$.requesterId') = {requester}");
            return book.Tell(call, club, inside.Members.Count);
        });
    }
}
