using System.Globalization;
using System.Text.Json.Nodes;

namespace Server;

/// <summary>The box that opens when enough members tap it, gifts that one buys for all, and thanks for them. Each pays once, also when an answer was lost.</summary>
internal sealed class ClubGifts : Feature
{
    private const string FreeBox = "club_free_gift", Gift = "gift", Thanks = "gift_thank";
    private const string Purchases = "LorvaneIAPSyncNamespace", InTheBox = "undo";

    /// <summary>In the order of their sizes, then those of the weekends on which gifts hold more. The diary knows them by their place.</summary>
    private static readonly (string Bundle, string Product, string Box, int Thanks)[] Sizes = [("bundle-2-shell", "clubgift1", "GiftShell", 50),
        ("bundle-3-coral", "clubgift2", "GiftCoral", 120), ("bundle-4-pearl", "clubgift3", "GiftPearl", 250),
        ("bundle-2-shell" + Giving.Twice, "clubgift1", "GiftShellTwice", 50), ("bundle-3-coral" + Giving.Twice, "clubgift2", "GiftCoralTwice", 120),
        ("bundle-4-pearl" + Giving.Twice, "clubgift3", "GiftPearlTwice", 250),
        ("bundle-2-shell" + Giving.Points, "clubgift1", "GiftShellPoints", 50), ("bundle-3-coral" + Giving.Points, "clubgift2", "GiftCoralPoints", 120),
        ("bundle-4-pearl" + Giving.Points, "clubgift3", "GiftPearlPoints", 250),
        ("bundle-2-shell" + Giving.Tributes, "clubgift1", "GiftShellTributes", 50), ("bundle-3-coral" + Giving.Tributes, "clubgift2", "GiftCoralTributes", 120),
        ("bundle-4-pearl" + Giving.Tributes, "clubgift3", "GiftPearlTributes", 250)];

    private static readonly TimeSpan Memory = TimeSpan.FromDays(30);

    private ClubBook book = null!;
    private RewardRecords rewards = null!;

    public override IReadOnlyList<string> Schema =>
    [
        """
        create table club_gift (receipt text primary key, owner text not null) without rowid;
        create table club_thanks (owner text, gift integer, primary key (owner, gift)) without rowid;
        """,
    ];

    public override void Map(Routes routes, Backend backend)
    {
        (book, rewards) = (ClubBook.Of(backend), new RewardRecords(backend.Options.TablesFolder));
        routes.Get("clubs/gifts/free_gift", call => book.AsMember(call, call["userId"], call["clubId"], static (club, _) => TellBox(club)));
        routes.Post("clubs/gifts/free_gift", call => book.AsMember(call, call.Text("userId"), call.Text("clubId"), static (club, who) =>
        {
            FreeGift.Tap(club, who);
            return TellBox(club);
        }));
        routes.Post("clubs/gifts/free_gift/claim", OpenBox);
        routes.Post("clubs/gifts", Give);
        routes.Get("clubs/gifts/thanks", call => book.AsMember(call, call["userId"], call["clubId"], (club, who) => ListGifts(call, club, who)));
        routes.Post("clubs/gifts/thanks", Thank);
        routes.Post("clubs/gifts/claim_award_from_gift_box_thanks", ClaimThanks);
    }

    /// <summary>What the club has brought somebody since the last look.</summary>
    public override void SendLetters(Call call, string owner)
    {
        if (ClubBook.OfMember(call.Store, owner) is not { } record) return;
        book.Visit(call, record, club =>
        {
            var since = club.Find(owner)!.Since;
            foreach (var deed in club.Diary.Since(since > club.Now - Memory ? since : club.Now - Memory))
            {
                var about = deed.Kind switch
                {
                    FreeGift.Opened => (FreeBox, new JsonObject { ["clubId"] = club.Id }),
                    Gifts.Gave when deed.Who != owner => (Gift, About(club, deed, deed.Who)),
                    Gifts.Thanked when deed.Whom == owner => (Thanks, About(club, deed, deed.Who)),
                    _ => default,
                };
                if (about.Item1 != null) Inbox.SendOnce(call, owner, $"club deed {deed.Id}", about.Item1, about.Item2);
            }
            return 0;
        });
    }

    /// <summary>What a letter with a gift brings; null for any other letter.</summary>
    public static JsonObject? Contents(string type, JsonObject letter) =>
        type == Gift && Array.Find(Sizes, one => one.Bundle == (string?)letter["iapId"]).Box is { } box ? new JsonObject { [box] = 1 } : null;

    private static JsonObject About(Club club, Deed deed, string who)
    {
        var writer = ClubChat.Writer(club.Store, club, who);
        return new JsonObject
        {
            ["userId"] = who, ["userName"] = (string?)writer["username"], ["picId"] = (string?)writer["picId"], ["facebookId"] = (string?)writer["facebookId"] ?? "",
            ["iapId"] = Sizes[Math.Clamp(deed.Number, 1, Sizes.Length) - 1].Bundle, ["thankId"] = deed.Id.ToString(CultureInfo.InvariantCulture), ["receiptId"] = "",
        };
    }

    private static Reply TellBox(Club club)
    {
        if (FreeGift.Of(club) is not { } box) return Reply.Refusal("not found");
        return new JsonObject
        {
            ["sessionId"] = Dice.Id(club.Id, box.Start.ToUnixTimeSeconds()), ["clubId"] = club.Id, ["count"] = FreeGift.Needed,
            ["startDate"] = ClubRecord.DateText(box.Start), ["endDate"] = ClubRecord.DateText(box.End), ["claimedUserIds"] = new JsonArray(),
            ["clickedUserIds"] = new JsonArray([.. box.Tappers.Select(static one => (JsonNode)one)]),
        };
    }

    private Reply OpenBox(Call call)
    {
        var letter = call.Text("messageId");
        if (!call.IsFrom(call.Text("tuid")) || Inbox.Read(call.Store, letter, call.Caller, FreeBox) == null) return Reply.Refusal("not found");
        var reward = rewards.Find(InTheBox);
        if (call.Store.Run($"update inbox set rewarded = 1 where id = {letter} and rewarded = 0") > 0) RewardRecords.Pay(call, call.Caller, reward);
        return new JsonObject
        {
            ["tuid"] = call.Caller, ["messageId"] = letter, ["rewardId"] = InTheBox, ["error"] = "",
            ["rewardsToDisplay"] = new JsonArray(new JsonObject { ["rewardType"] = reward.Kind, ["rewardSubtype"] = reward.Subtype, ["rewardNum"] = reward.Amount }),
        };
    }

    /// <summary>
    /// The game asks until it hears that the gift has gone out. It goes out once, and only when the backend has seen that it was paid. Whoever has left
    /// the club since then has given it all the same.
    /// </summary>
    private Reply Give(Call call)
    {
        if (!call.IsFrom(call.Text("userId"))) return Reply.Refusal("auth failure");
        var (receipt, size) = (call.Text("receiptId"), Array.FindIndex(Sizes, one => one.Bundle == call.Text("iapId")) + 1);
        if (size == 0 || receipt == "" || ClubBook.Find(call.Store, call.Text("clubId")) is not { } club) return Reply.Refusal("invalid target");
        if (call.Store.One<string>($"select owner from club_gift where receipt = {receipt}") is { } owner)
            return owner == call.Caller ? new JsonObject() : Reply.Refusal("invalid target");
        if (Documents.Load(call.Store, call.Caller, Purchases) is not { } paid
            || !PurchaseRecord.Paid(paid, Sizes[size - 1].Product).Contains(receipt)) return Reply.Refusal("server busy");
        call.Store.Run($"insert into club_gift values ({receipt}, {call.Caller})");
        book.Visit(call, club, inside =>
        {
            Gifts.Give(inside, call.Caller, size);
            return 0;
        });
        return new JsonObject();
    }

    private static Reply ListGifts(Call call, Club club, Member who)
    {
        var list = new JsonArray();
        var deeds = club.Diary.Since(who.Since > club.Now - Memory ? who.Since : club.Now - Memory).ToList();
        foreach (var gift in deeds.Where(static one => one.Kind == Gifts.Gave))
        {
            var thanked = call.Store.One<long>($"select 1 from club_thanks where owner = {who.Id} and gift = {gift.Id}") == 1;
            var (told, date) = (About(club, gift, gift.Who), ClubRecord.DateText(gift.Time));
            (told["id"], told["clubId"], told["createDate"], told["lastUpdate"]) = (gift.Id.ToString(CultureInfo.InvariantCulture), club.Id, date, date);
            (told["canThankUserIds"], told["ignoreUserIds"]) = (gift.Who == who.Id ? new JsonArray() : new JsonArray(who.Id), new JsonArray());
            told["alreadyThankUserIds"] = new JsonArray([.. Thankers(deeds, gift).Concat(thanked ? [who.Id] : []).Distinct().Select(static one => (JsonNode)one)]);
            list.Add(told);
        }
        return new JsonObject { ["array"] = list };
    }

    /// <summary>Thanks go to the last gift that somebody has given.</summary>
    private static IEnumerable<string> Thankers(List<Deed> deeds, Deed gift) => deeds.SkipWhile(one => one != gift).Skip(1)
        .TakeWhile(one => one.Kind != Gifts.Gave || one.Who != gift.Who).Where(one => one.Kind == Gifts.Thanked && one.Whom == gift.Who).Select(static one => one.Who);

    private Reply Thank(Call call)
    {
        if (!call.IsFrom(call.Text("userId")) || ClubBook.OfMember(call.Store, call.Caller) is not { } record) return Reply.Refusal("auth failure");
        return book.Visit(call, record, club =>
        {
            var gift = club.Diary.Since(club.Now - Memory)
                .FirstOrDefault(one => one.Kind == Gifts.Gave && one.Id.ToString(CultureInfo.InvariantCulture) == call.Text("thankId"));
            if (gift == null || gift.Who == call.Caller) return Reply.Refusal("not found");
            var isNew = call.Store.Run($"insert or ignore into club_thanks values ({call.Caller}, {gift.Id})") > 0;
            if (isNew && (bool?)call.Body["ignore"] != true) club.Note(Gifts.Thanked, call.Caller, gift.Number, gift.Who);
            return new JsonObject();
        });
    }

    private static Reply ClaimThanks(Call call)
    {
        if (!call.IsFrom(call.Text("userId"))) return Reply.Refusal("auth failure");
        var coins = 0;
        foreach (var id in call.Text("msgIds").Split('_', StringSplitOptions.RemoveEmptyEntries).Distinct())
        {
            if (Inbox.Read(call.Store, id, call.Caller, Thanks) is not { } letter) continue;
            coins += Array.Find(Sizes, one => one.Bundle == (string?)letter["iapId"]).Thanks;
            call.Store.Run($"delete from inbox where id = {id}");
        }
        if (coins == 0) return Reply.Refusal("invalid target", "The award was zero.");
        RewardRecords.Pay(call, call.Caller, new RewardItem("COIN", "", coins));
        return new JsonObject();
    }
}
