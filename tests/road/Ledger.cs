using System.Text.Json.Nodes;
using Server;

namespace Tests.Road;

/// <summary>
/// Adds up the coins and goods of all visits of one player: those of which the game tells the backend, some only in the next visit, and those that the backend pays.
/// </summary>
internal sealed class Ledger : IDisposable
{
    private const string Money = "coins";

    /// <summary>Several guests of the beach bar leave the same coins.</summary>
    private const string PaysAlike = "moku_bar";

    /// <summary>By these the game tells of coins that the backend has paid.</summary>
    private static readonly string[] ToldTwice = [SeasonalEventRewardClaimer.SOURCE, "friend_center_coin_collect", "club_league", "club_gift_thanks"];

    /// <summary>A new season of the club takes back what was left of the last one's free games.</summary>
    private const string BeginsAnew = "reset_refresh";

    private readonly string folder;
    private readonly SortedDictionary<long, Entry> entries = [];
    private readonly Dictionary<string, long> paid = [];

    public Ledger(string folder, string player)
    {
        (this.folder, Player) = (folder, player);
        RewardRecords.Paid += Hear;
    }

    /// <summary>His id.</summary>
    public string Player { get; }

    /// <summary>What all visits together earned and spent.</summary>
    public long Coins => paid.GetValueOrDefault(Money) + Purse.Sum(static entry => entry.Change);

    public void Dispose() => RewardRecords.Paid -= Hear;

    public string Latest => string.Join("; ", Purse.TakeLast(60).Select(static entry => $"{entry.Change} {entry.Source} {entry.Id}"));

    private IEnumerable<Entry> Purse => entries.Values.Where(static entry => entry.Left == null && !ToldTwice.Contains(entry.Source));

    /// <summary>Writes down what is new. The backend forgets old events.</summary>
    public void Read()
    {
        using var backend = new Backend(new BackendOptions { DataFolder = Path.Combine(folder, "backend") });
        foreach (var told in backend.Transact(static store => AnalyticEvents.Find(store)))
            if (told["tuid"]?.ToString() == Player && Entry.Of(told) is { } entry)
                entries[Entry.Number(told, "device_event_num")] = entry;
    }

    /// <summary>Goods that came or went unseen, and prizes of an event that were paid twice.</summary>
    public IEnumerable<string> Faults()
    {
        foreach (var item in entries.Values.Where(static entry => entry.Left != null).GroupBy(static entry => entry.Item))
        {
            var unseen = item.Zip(item.Skip(1), static (before, after) => after.Source == BeginsAnew ? 0 : after.Left - before.Left - after.Change).Sum();
            if (unseen < 0 || unseen > paid.GetValueOrDefault(item.Key))
                yield return $"{unseen} {item.Key} came unseen: {string.Join("; ", item)}";
        }
        foreach (var prize in entries.Values.Where(static entry => entry.Change > 0 && entry.Source != PaysAlike && EventCalendar.Find(entry.Id) != null).GroupBy(static entry => entry with { Left = 0 }))
            if (prize.Count() > 1)
                yield return $"{prize.Key} was paid {prize.Count()} times";
    }

    private void Hear(string player, Server.RewardItem reward)
    {
        if (player != Player)
            return;
        var item = reward.Kind switch
        {
            "COIN" => Money,
            "CHEST" => $"giftbox {reward.Subtype}",
            "VOLCANO_CARD" => "volcano ",
            var kind => $"{kind.ToLowerInvariant()} {reward.Subtype}",
        };
        paid[item] = paid.GetValueOrDefault(item) + reward.Amount;
    }

    /// <param name="Left">How many there are now; of coins it isn't told.</param>
    private sealed record Entry(string Item, long Change, long? Left, string Source, string Id)
    {
        public static Entry? Of(JsonObject told) => Text(told, "event_name") switch
        {
            "token_adjust" => new(Money, Number(told, "value_int"), null, Text(told, "action"), Text(told, "value_varchar3")),
            "inventory" => new($"{Text(told, "action")} {Text(told, "attr38")}", Number(told, "value_int"), Number(told, "attr36"), Text(told, "value_varchar2"), Text(told, "attr37")),
            _ => null,
        };

        public static long Number(JsonObject told, string key) => long.TryParse(Text(told, key), out var number) ? number : 0;

        private static string Text(JsonObject told, string key) => told[key]?.ToString() ?? "";
    }
}
