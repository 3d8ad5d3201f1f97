namespace Server;

/// <summary>Friends send each other coins, which cost the giver nothing.</summary>
internal sealed class FriendCoins : Feature
{
    private const int MostInNeed = 3;

    /// <summary>Somebody asks once in such a time, at any moment of its first part.</summary>
    private static readonly TimeSpan BetweenAsking = TimeSpan.FromHours(12), AskingWithin = TimeSpan.FromHours(4);

    public override void Map(Routes routes, Backend backend)
    {
        var rules = FriendRules.From(backend.Options.TablesFolder);
        Add("request_coin_help", Ask);
        Add("send_coin_help", Send);
        Add("collect_coin_help", Collect);

        void Add(string name, Func<Call, FriendCircle, FriendRules, string> act) => routes.Post($"friend_center/{name}", call => Friends.ForOwner(call, (string?)call.Body["selfTuid"],
            call => Friends.Answer(act(call, FriendCircle.Load(call, call.Caller, rules.Value), rules.Value))));
    }

    public static bool MayAsk(FriendCircle circle, FriendRules rules) => circle.Time >= circle.Asked + rules.CoolDown && circle.Friends.Any();

    /// <summary>How many friends' coins the player can take.</summary>
    public static int Waiting(FriendCircle circle, FriendRules rules) =>
        Math.Min(rules.MostHelps, circle.Friends.Count(one => one.HelpFrom(one.OtherThan(circle.Owner)) > circle.Claimed));

    /// <summary>Who asked first is listed, until he asks anew. Who was helped makes no room for another.</summary>
    public static HashSet<Friendship> InNeed(Call call, FriendCircle circle, FriendRules rules) =>
    [
        .. circle.Friends.Select(one => (Friend: one, Asked: LastAsked(call, one.OtherThan(circle.Owner), circle.Now, rules))).Where(static one => one.Asked > 0)
            .OrderBy(static one => one.Asked).Take(MostInNeed).Where(one => one.Friend.HelpFrom(circle.Owner) < one.Asked).Select(static one => one.Friend),
    ];

    /// <summary>How often the friend has helped others since Monday.</summary>
    public static int OfThisWeek(Friendship friendship, FriendCircle circle)
    {
        if (People.Get(friendship.OtherThan(circle.Owner)) is not { } person) return 0;
        var monday = circle.Now.UtcDateTime.Date.AddDays(-((int)circle.Now.UtcDateTime.DayOfWeek + 6) % 7);
        return (int)(person.Trait("warmth") * 3 * (circle.Now.UtcDateTime - monday).TotalDays);
    }

    private static long LastAsked(Call call, string friend, DateTimeOffset now, FriendRules rules)
    {
        if (People.Get(friend) is not { } person)
        {
            var asked = call.Store.One<long>($"select asked from friend_circle where owner = {friend}");
            return now.ToUnixTimeMilliseconds() < asked + rules.CoolDown ? asked : 0;
        }
        var shift = BetweenAsking * person.Trait("asks for coins");
        var round = (now.UtcTicks + shift.Ticks) / BetweenAsking.Ticks;
        var time = new DateTimeOffset(round * BetweenAsking.Ticks - shift.Ticks, TimeSpan.Zero) + AskingWithin * Dice.Roll("asks for coins", person.Number, round);
        return time <= now ? time.ToUnixTimeMilliseconds() : 0;
    }

    /// <summary>Somebody helps within three minutes, others within hours.</summary>
    private static string Ask(Call call, FriendCircle circle, FriendRules rules)
    {
        if (!MayAsk(circle, rules)) return "too_early";
        circle.Asked = circle.Time;
        circle.SaveTimes();
        var isFirst = true;
        foreach (var friend in circle.Friends.Where(one => People.Get(one.OtherThan(circle.Owner)) != null).OrderBy(one => Dice.Number(one.OtherThan(circle.Owner), circle.Time)))
        {
            if (!isFirst && Dice.Roll(friend.OtherThan(circle.Owner), circle.Time, 1) > 0.6) continue;
            var seconds = Dice.Between(isFirst ? 40 : 300, isFirst ? 170 : 14_400, friend.OtherThan(circle.Owner), circle.Time, 2);
            friend.HelpsAt = circle.Time + (long)(seconds * 1000);
            circle.Save(friend);
            isFirst = false;
        }
        return "";
    }

    private static string Send(Call call, FriendCircle circle, FriendRules rules)
    {
        if (circle.With((string?)call.Body["targetTuid"] ?? "") is not { IsConfirmed: true } friend) return "no_friend";
        friend.NoteHelp(circle.Owner, circle.Time);
        circle.Save(friend);
        return "";
    }

    private static string Collect(Call call, FriendCircle circle, FriendRules rules)
    {
        var helps = Waiting(circle, rules);
        if (helps == 0) return "nothing_to_collect";
        RewardRecords.Pay(call, circle.Owner, new RewardItem("COIN", "", helps * rules.CoinsPerHelp));
        circle.Claimed = circle.Time;
        circle.SaveTimes();
        return "";
    }
}
