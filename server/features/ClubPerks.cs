using System.Text.Json.Nodes;

namespace Server;

/// <summary>What players give to their club's perks, and what the perks bring them. Points follow from what was won, by the backend's own rates.</summary>
internal sealed class ClubPerks : Feature
{
    /// <summary>Nobody can win or find more at once.</summary>
    private const int MostCoins = 200_000, MostTributes = 12, MostPoints = 5000;

    private const int MostBoosterMinutes = 60;
    private const double MostBoosterEffect = 1;

    /// <summary>So many games in one sitting are worth a word.</summary>
    private const string Games = "games of ", LastGame = "last game of ";

    private const string BoosterStart = "booster start", BoosterEnd = "booster end", BoosterEffect = "booster effect";

    private static readonly int[] Noticed = [5, 12, 25];

    /// <summary>What is repeated later belongs to a week that is over.</summary>
    private static readonly TimeSpan Memory = TimeSpan.FromDays(7);

    private static readonly TimeSpan Sitting = TimeSpan.FromMinutes(30);

    private ClubBook book = null!;
    private RewardRecords rewards = null!;
    private Lazy<int> dailyCoins = null!;

    public override IReadOnlyList<string> Schema =>
    [
        """
        create table club_contribution (owner text primary key, digest blob not null, time integer not null) without rowid;
        create table club_daily_claim (owner text, day text, primary key (owner, day)) without rowid;
        """,
        """
        drop table club_contribution;
        create table club_contribution (owner text, id text, time integer not null, primary key (owner, id)) without rowid;
        """,
        "alter table club_daily_claim add column request text not null default ''",
    ];

    public override void Map(Routes routes, Backend backend)
    {
        (book, rewards) = (ClubBook.Of(backend), new RewardRecords(backend.Options.TablesFolder));
        dailyCoins = new(() => ReadDailyCoins(backend.Options.TablesFolder));
        routes.Get("clubs/perks", call => ClubBook.Find(call.Store, call["clubId"]) is { } club ? book.TellPerks(call, club) : Reply.Refusal("not found"));
        routes.Post("clubs/perks/get_or_create", call => ClubBook.Find(call.Store, call.Text("clubId")) is { } club ? book.TellPerks(call, club)
            : Reply.Refusal("not found"));
        routes.Post("clubs/perks", call => ForMember(call, Contribute));
        routes.Post("clubs/perks/help_perk_id", call => ForMember(call, ChooseHelp));
        routes.Post("clubs/perks/update_display_order", call => ForMember(call, Arrange));
        routes.Post("clubs/perks/daily_claim", call => ForMember(call, ClaimDaily));
        routes.Get("clubs/perks/event_reward", call => call.IsFrom(call["userId"]) ? DescribeResult(call, call["eventId"]) : Reply.Refusal("auth failure"));
        // With the older request the game itself pays.
        routes.Post("clubs/perks/event_claim", call => ClaimWeek(call, static _ => { }));
        routes.Post("clubs/perks/event_claim/v2", call => ClaimWeek(call, result => Pay(call, result)));
        routes.Get("clubs/booster", call => ClubBook.OfMember(call.Store, call.Caller) is { } club && club.Id == call["clubId"]
            ? book.Visit(call, club, TellBooster) : Reply.Refusal("not found"));
        routes.Post("clubs/booster", call => ForMember(call, StartBooster));
    }

    /// <summary>Only members get one.</summary>
    public static bool HasDailyGift(Call call) => ClubBook.OfMember(call.Store, call.Caller) != null
        && call.Store.One<long>($"select count(*) from club_daily_claim where owner = {call.Caller} and day = {Week.Day(call.Now)}") == 0;

    private Reply ForMember(Call call, Func<Call, Club, Member, Reply> work) =>
        book.AsMember(call, call.Text("userId"), call.Text("clubId"), (club, who) => work(call, club, who));

    private static Reply Contribute(Call call, Club club, Member who)
    {
        // After a clock that was ahead the club is still in a later week than its members.
        if (call.Text("eventId") is var week && week != PerkWeek.At(club.Now).Id && week != PerkWeek.At(call.Now).Id) return Reply.Refusal("CLUB_NO_EVENT_ERROR");
        var (coins, tributes, raw) = (Amount("coinNum", MostCoins), (int)Amount("tributeNum", MostTributes), (int)Amount("rawPoints", MostPoints));
        if (TryNote(call))
        {
            if (call.Text("helpPerkId") is not "" and var perk) Perks.Help(club, who.Id, perk);
            who.Tributes += tributes;
            EventScores.Keep(call.Store, who.Id, PerkWeek.At(club.Now).Id, who.Tributes);
            var points = (int)(coins * PerkWeek.PointsPerCoin) + tributes * Perks.PerTribute + raw;
            Perks.Give(club, who, club[BoosterEnd] > club.Now.ToUnixTimeSeconds() ? (int)(points * (1 + club[BoosterEffect] / 1000.0)) : points);
            Volcano.Feed(club, who, tributes);
            if (coins > 1) NoticeGame(club, who);
        }
        return PerkDocument.Tell(club, who.Id);

        long Amount(string name, long most)
        {
            var sent = (long?)call.Body[name] ?? 0;
            return sent >= 0 ? Math.Min(sent, most) : throw new FormatException($"{name} is below 0.");
        }
    }

    /// <summary>When an answer was lost the game sends the same number again, however much later. Two like games have two numbers.</summary>
    private static bool TryNote(Call call)
    {
        call.Store.Run($"delete from club_contribution where owner = {call.Caller} and time < {(call.Now - Memory).ToUnixTimeSeconds()}");
        return call.Text("requestId") is not { Length: > 0 } id
            || call.Store.Run($"insert or ignore into club_contribution values ({call.Caller}, {id}, {call.Now.ToUnixTimeSeconds()})") > 0;
    }

    private static void NoticeGame(Club club, Member who)
    {
        var now = club.Now.ToUnixTimeSeconds();
        club[Games + who.Id] = club[LastGame + who.Id] > now - Sitting.TotalSeconds ? club[Games + who.Id] + 1 : 1;
        club[LastGame + who.Id] = now;
        if (Noticed.Contains((int)club[Games + who.Id])) club.Note(Perks.Played, who.Id, (int)club[Games + who.Id]);
    }

    private static Reply ChooseHelp(Call call, Club club, Member who)
    {
        Perks.Help(club, who.Id, call.Text("helpPerkId"));
        return ClubMembers.Describe(club, who);
    }

    /// <summary>Leaders order the perks, and with it say what all work on first.</summary>
    private static Reply Arrange(Call call, Club club, Member who)
    {
        var order = call.Body["perkIndexFromDisplayOrder"]!.AsArray().Select(static one => (int)one!).ToList();
        if (!club.Record.IsLeader(who.Id)) return Reply.Refusal("auth failure");
        if (!order.Order().SequenceEqual(Enumerable.Range(0, club.Customs.Perks.Length))) return Reply.Refusal("missing parameter");
        Perks.Arrange(club, order);
        foreach (var member in club.Members.Where(static one => one.Person == null)) Perks.Help(club, member.Id, call.Text("helpPerkId"));
        club.Note(ClubNews.Order, who.Id, order[0] + 1);
        return PerkDocument.Tell(club, who.Id);
    }

    /// <summary>The game gives what isn't coins, so who asks again under the same number hears the same.</summary>
    private Reply ClaimDaily(Call call, Club club, Member who)
    {
        var request = call.Text("requestId");
        if (request != "" && call.Store.One<long>($"select count(*) from club_daily_claim where owner = {who.Id} and request = {request}") > 0)
            return PerkDocument.Tell(club, who.Id);
        if (Volcano.IsErupting(club)) return Reply.Refusal("invalid target");
        if (call.Store.Run($"insert or ignore into club_daily_claim values ({who.Id}, {Week.Day(call.Now)}, {request})") == 0)
            return Reply.Refusal("not qualified");
        RewardRecords.Pay(call, who.Id, new RewardItem("COIN", "", dailyCoins.Value));
        return PerkDocument.Tell(club, who.Id);
    }

    /// <summary>What every member gets, by the game's own tables.</summary>
    private static int ReadDailyCoins(string? tables)
    {
        if (tables == null) return 0;
        var given = ConfigurationFiles.ReadTable(tables, "clubsCfg")["activeBenefitIds"]!.AsArray().Select(static id => (string?)id).ToHashSet();
        return ConfigurationFiles.ReadTable(tables, "benefitsDBCfg")["benefits"]!.AsArray()
            .Where(one => given.Contains((string?)one!["benefitId"]) && (string?)one["benefitType"] == "DAILY_CLUB_COINS").Sum(static one => (int)one!["countVal"]!);
    }

    private WeekResult? ResultOf(Call call, string week)
    {
        // The week may have ended since anybody looked.
        if (ClubBook.OfMember(call.Store, call.Caller) is { } club) book.Visit(call, club, static _ => 0);
        return ClubWeeks.Of(call.Store, call.Caller, week);
    }

    private Reply DescribeResult(Call call, string week)
    {
        if (ResultOf(call, week) is not { IsPaid: false } result || ClubBook.Find(call.Store, result.Club) is not { } club
            || EventCalendar.Find(week) is not { } occasion)
            return Reply.Refusal("not found");
        var told = PerkDocument.Tell(club, book.Customs, occasion, occasion.End, result.Total,
            ClubLeague.GroupOf(call.Store, club, occasion, result.Total), result.Progress);
        told["crownPlayerRank"] = result.Place;
        return told;
    }

    private Reply ClaimWeek(Call call, Action<WeekResult> pay)
    {
        if (!call.IsFrom(call.Text("userId"))) return Reply.Refusal("auth failure");
        var week = call.Text("eventId");
        var reply = DescribeResult(call, week);
        if (ResultOf(call, week) is not { IsPaid: false } result) return Reply.Refusal("invalid target");
        pay(result);
        ClubWeeks.MarkPaid(call.Store, call.Caller, week);
        return reply;
    }

    private void Pay(Call call, WeekResult result)
    {
        rewards.Pay(call, call.Caller, ChestsFor(call.Store, book.Customs, result, call.Text("eventId")));
        if (result.IsMvp) NameMvp(call.Store, call.Caller, call.Text("eventId"), result);
    }

    /// <summary>One for each full perk, and one for the best.</summary>
    public static JsonObject ChestsFor(Store store, Customs customs, WeekResult result, string week)
    {
        var league = (int)store.One<long>($"select league from club_league_week where club = {result.Club} and week = {week}");
        var full = customs.Perks.Where((perk, place) => result.Progress[place] >= perk.Max).Select(static perk => perk.Box);
        return new JsonObject(full.Concat(result.IsMvp && customs.ChestsOfTheBest.TryGetValue(league, out var chest) ? [chest] : [])
            .CountBy(static box => box).Select(static box => KeyValuePair.Create(box.Key, (JsonNode?)box.Value)));
    }

    public static void NameMvp(Store store, string who, string week, WeekResult result)
    {
        if (Players.Find(store, who) is not { } player) return;
        player.Record["clubMVPPlayerData"] = new JsonObject
        {
            ["lifetimeClubMVPCount"] = ((int?)player.Record["clubMVPPlayerData"]?["lifetimeClubMVPCount"] ?? 0) + 1,
            ["lastClubPerkEventRank"] = result.Place, ["lastClubPerkEventId"] = week,
        };
        Players.Save(store, player);
    }

    /// <summary>Minutes add up, effects too, as far as the backend allows.</summary>
    private static Reply StartBooster(Call call, Club club, Member who)
    {
        var now = club.Now.ToUnixTimeSeconds();
        var isRunning = club[BoosterEnd] > now;
        if (!isRunning) (club[BoosterStart], club[BoosterEffect], club[BoosterEnd]) = (now, 0, now);
        club[BoosterEnd] = Math.Min(now + MostBoosterMinutes * 60, club[BoosterEnd] + Math.Clamp((int?)call.Body["duration"] ?? 0, 0, MostBoosterMinutes) * 60);
        club[BoosterEffect] = (long)(Math.Min(MostBoosterEffect,
            club[BoosterEffect] / 1000.0 + Math.Clamp((double?)call.Body["effect"] ?? 0, 0, MostBoosterEffect)) * 1000);
        return TellBooster(club);
    }

    private static Reply TellBooster(Club club) => club[BoosterEnd] <= club.Now.ToUnixTimeSeconds() ? Reply.Refusal("not found") : new JsonObject
    {
        ["clubId"] = club.Id, ["startTime"] = ClubRecord.DateText(Club.Time(club[BoosterStart])), ["endTime"] = ClubRecord.DateText(Club.Time(club[BoosterEnd])),
        ["maxDuration"] = MostBoosterMinutes, ["effect"] = club[BoosterEffect] / 1000.0, ["maxEffect"] = MostBoosterEffect,
    };
}
